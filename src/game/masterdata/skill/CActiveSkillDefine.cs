/*
 * Maps each kind of blow to six skills of CActiveSkillData. The enum splits into blows at enemies
 * and blows at trees, and Faults uses that split to check that the skills in a row can hit what
 * the row is for.
 */
using static Quorel.CActiveSkillData;
using static Quorel.CSkillTargetData;

namespace Quorel;

/// <summary>The hero's blows, by what they hit, the status of the weapon, and how many steps the hero has left.</summary>
public abstract class CActiveSkillDefine : Table<CActiveSkillDefine.SActiveSkillDefine>
{
    public static TableRows<SActiveSkillDefine> mActiveSkillDefineStructDic => Rows;

    /// <summary>
    /// The order carries meaning: Faults takes everything before TREE_NORMAL for a blow at enemies
    /// and the rest for blows at trees. A new member has to go into its own half, and moving one
    /// changes the number its row must bear.
    /// </summary>
    public enum ACTIVE_SKILL_ENUM
    {
        ENEMY_NORMAL,
        ENEMY_POWER,
        ENEMY_FIRE,
        ENEMY_WATER,
        ENEMY_WIND,
        ENEMY_LIGHT,
        ENEMY_DARK,
        TREE_NORMAL,
        TREE_POWER,
        TREE_FIRE,
        TREE_WATER,
        TREE_WIND,
        TREE_LIGHT,
        TREE_DARK,
        MAX,
    }

    public struct SActiveSkillDefine : ICheckedRow
    {
        [Named] public int mACTIVE_SKILL_ENUM;
        [RefersTo<CActiveSkillData>] public int mSkillId01;
        [RefersTo<CActiveSkillData>] public int mSkillId02;
        [RefersTo<CActiveSkillData>] public int mSkillId03;
        [RefersTo<CActiveSkillData>] public int mSkillId04;
        [RefersTo<CActiveSkillData>] public int mSkillId05;
        [RefersTo<CActiveSkillData>] public int mSkillId06;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            var skills = tables.Rows<SActiveSkillData>();
            // TREE_NORMAL is 7, so ENEMY_DARK with 6 demands skills for enemies, and TREE_FIRE
            // with 9 demands skills for trees.
            var target = mACTIVE_SKILL_ENUM < (int)ACTIVE_SKILL_ENUM.TREE_NORMAL ? SKILL_TARGET.ENEMY : SKILL_TARGET.TREE;
            int[] ids = [mSkillId01, mSkillId02, mSkillId03, mSkillId04, mSkillId05, mSkillId06];
            for (int i = 0; i < ids.Length; i++)
            {
                // An id without a row leaves the skill at its default, so the next test then
                // compares a target of 0.
                skills.TryGetValue(ids[i], out var skill);
                // A skill that hits both enemies and trees fits either half.
                if ((SKILL_TARGET)skill.mSkillTarget != target && (SKILL_TARGET)skill.mSkillTarget != SKILL_TARGET.ENEMY_AND_TREE)
                {
                    // Rebuilds the column's name from the index: 2 gives mSkillId03. The fixed 0
                    // before the digit holds for up to nine columns, and renaming the fields would
                    // not change this text.
                    yield return ($"mSkillId0{i + 1}", $"the skill is not for {target}");
                }
            }
        }
    }
}
