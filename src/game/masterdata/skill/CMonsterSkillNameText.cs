/*
 * Pairs an id with the name of a monster's skill; CMonsterSkillData points here through
 * mSkillNameId, and its ids are separate from those of CActiveSkillNameText.
 */
namespace Quorel;

/// <summary>The names of monsters' skills.</summary>
public abstract class CMonsterSkillNameText : Table<CMonsterSkillNameText.SMonsterSkillNameText>
{
    public static TableRows<SMonsterSkillNameText> mMonsterSkillNameTextStructDic => Rows;

    public struct SMonsterSkillNameText
    {
        public int mMONSTER_SKILL_NAME_ID;
        public string? mSkillName;
    }
}
