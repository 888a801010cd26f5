/*
 * Holds the wording that rows of CPassiveSkillData point to through mSkillDescriptionId; a row is
 * an id and a string that may be null.
 */
namespace Quorel;

/// <summary>What spirits do together, in words.</summary>
public abstract class CPassiveSkillDescriptionText : Table<CPassiveSkillDescriptionText.SPassiveSkillDescriptionText>
{
    public static TableRows<SPassiveSkillDescriptionText> mPassiveSkillDescriptionTextStructDic => Rows;

    public struct SPassiveSkillDescriptionText
    {
        public int mPASSIVE_SKILL_DESCRIPTION_ID;
        public string? mSkillDescription;
    }
}
