namespace Quorel;

/// <summary></summary>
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

    public struct SSkillActionSkipData
    {
        public int mSKILL_ACTION_SKIP;
        [RefersTo<CCharacterActionTimeData>, OrNone] public int mCharacterActionTimeId;
        [RefersTo<CMonsterActionTimeData>, OrNone] public int mMonsterActionTimeId;
    }
}
