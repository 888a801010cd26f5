using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>What windows say about spirits.</summary>
public static class SpiritTexts
{
    /// <summary>A spirit's name with the words that go before it.</summary>
    public static string FullName(int spirit_id) =>
        CSpiritTitleText.GetData(CSpiritData.GetData(spirit_id).mSpiritTitleId).mSpiritTitle + " " + Names.Spirit(spirit_id);

    public static string Level(int level) => UIManager.GetCommonUIText(UI_TEXT_LEVEL) + level;

    /// <summary>The experience that is missing to the next level.</summary>
    public static string ExpLeft(int exp) => UIManager.GetCommonUIText(ID_UI_TEXT_0000008) + exp;

    /// <summary>Stands in its place at the last level.</summary>
    public static string LastLevel => UIManager.GetCommonUIText(ID_UI_TEXT_0004005);

    public static string None => UIManager.GetCommonUIText(ID_UI_TEXT_0001011);

    /// <summary>What a spirit does in a slot of the deck, with the level of its skill.</summary>
    public static string Skill(int spirit_id, DefineSpirit.SPIRIT_SET_TYPE spirit_type, int skill_level)
    {
        int skill = SpiritFunctions.GetSkillId(spirit_id, spirit_type, skill_level);
        return CActiveSkillNameText.GetData(CActiveSkillData.GetData(skill).mSkillNameId).mSkillName + " " + Level(skill_level);
    }

    /// <summary>Name and description of what a link does.</summary>
    public static (string? Name, string? Description) Link(int link_id)
    {
        var skill = CPassiveSkillData.GetData(CSpiritLinkData.GetData(link_id).mPassiveSkill);
        return (CPassiveSkillNameText.GetData(skill.mSkillNameId).mSkillName,
            CPassiveSkillDescriptionText.GetData(skill.mSkillDescriptionId).mSkillDescription);
    }
}
