/*
 * Holds the names that rows of CPassiveSkillData point to through mSkillNameId, each a nullable
 * string under its id.
 */
namespace Quorel;

/// <summary>The names of what spirits do together.</summary>
public abstract class CPassiveSkillNameText : Table<CPassiveSkillNameText.SPassiveSkillNameText>
{
    public static TableRows<SPassiveSkillNameText> mPassiveSkillNameTextStructDic => Rows;

    public struct SPassiveSkillNameText
    {
        public int mPASSIVE_SKILL_NAME_ID;
        public string? mSkillName;
    }
}
