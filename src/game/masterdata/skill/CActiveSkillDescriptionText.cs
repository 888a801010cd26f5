/*
 * Pairs an id with the words that describe a skill; CActiveSkillData points here through
 * mSkillDescriptionId, separately from the skill's name.
 */
namespace Quorel;

/// <summary>What active skills do, in words.</summary>
public abstract class CActiveSkillDescriptionText : Table<CActiveSkillDescriptionText.SActiveSkillDescriptionText>
{
    public static TableRows<SActiveSkillDescriptionText> mActiveSkillDescriptionTextStructDic => Rows;

    public struct SActiveSkillDescriptionText
    {
        public int mACTIVE_SKILL_DESCRIPTION_ID;
        public string? mSkillDescription;
    }
}
