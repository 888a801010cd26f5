/*
 * Pairs an id with the words that describe a monster's skill; CMonsterSkillData points here
 * through mSkillDescriptionId, not to the table for active skills.
 */
namespace Quorel;

/// <summary>What monsters' skills do, in words.</summary>
public abstract class CMonsterSkillDescriptionText : Table<CMonsterSkillDescriptionText.SMonsterSkillDescriptionText>
{
    public static TableRows<SMonsterSkillDescriptionText> mMonsterSkillDescriptionTextStructDic => Rows;

    public struct SMonsterSkillDescriptionText
    {
        public int mMONSTER_SKILL_DESCRIPTION_ID;
        public string? mSkillDESCRIPTION;
    }
}
