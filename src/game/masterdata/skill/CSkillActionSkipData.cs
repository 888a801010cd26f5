/*
 * Gives each kind of common action one action time for heroes and one for monsters, either of
 * which may be none, except that Faults objects when the row for GET lacks the hero's.
 */
namespace Quorel;

/// <summary>Actions that every hero and every monster knows, whatever its model.</summary>
public abstract class CSkillActionSkipData : Table<CSkillActionSkipData.SSkillActionSkipData>
{
    public static TableRows<SSkillActionSkipData> mSkillActionSkipDataStructDic => Rows;

    public enum SKILL_ACTION_SKIP
    {
        NONE,
        ATTACK_NORMAL,
        ATTACK_FIRE,
        ATTACK_WATER,
        ATTACK_WIND,
        ATTACK_LIGHT,
        ATTACK_DARK,
        CUT,
        HEAL,
        STATUS,
        GET,
        MAX,
    }

    public struct SSkillActionSkipData : ICheckedRow
    {
        [Dense, Named] public int mSKILL_ACTION_SKIP;
        [RefersTo<CCharacterActionTimeData>, OrNone] public int mCharacterActionTimeId;
        [RefersTo<CMonsterActionTimeData>, OrNone] public int mMonsterActionTimeId;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            // OrNone allows a negative id in both columns, so this rule needs a check of its own:
            // a row with key 10, GET, and hero id -1 yields one fault, but -1 for the monster
            // yields none.
            if (mSKILL_ACTION_SKIP == (int)SKILL_ACTION_SKIP.GET && mCharacterActionTimeId < 0)
            {
                yield return (nameof(mCharacterActionTimeId), "the hero picks things up with it");
            }
        }
    }
}
