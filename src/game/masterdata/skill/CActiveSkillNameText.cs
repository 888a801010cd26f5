/*
 * Pairs an id with a skill's name; CActiveSkillData points here through mSkillNameId, so skills
 * may share a name.
 */
namespace Quorel;

/// <summary>The names of active skills.</summary>
public abstract class CActiveSkillNameText : Table<CActiveSkillNameText.SActiveSkillNameText>
{
    public static TableRows<SActiveSkillNameText> mActiveSkillNameTextStructDic => Rows;

    public struct SActiveSkillNameText
    {
        public int mACTIVE_SKILL_NAME_ID;
        public string? mSkillName;
    }
}
