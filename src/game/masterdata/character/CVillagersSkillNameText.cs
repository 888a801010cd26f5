/*
 * Pairs the ID of a villager's skill with its name and offers the inherited rows under the table's
 * own property.
 */
namespace Quorel;

/// <summary>What the villagers' skills are called.</summary>
public abstract class CVillagersSkillNameText : Table<CVillagersSkillNameText.SVillagersSkillNameText>
{
    public static TableRows<SVillagersSkillNameText> mVillagersSkillNameTextStructDic => Rows;

    public struct SVillagersSkillNameText
    {
        public int mVILLAGERS_SKILL_NAME_ID;
        public string? mCharacterSKillName;
    }
}
