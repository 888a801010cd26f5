/*
 * Shows a skill at two levels at once, the present one and the one it is going to have. The long
 * Show looks up a row of skill data for each level: name, range and mana come from the present
 * one, extent and description from the grown one. ShowPost writes the second numbers and colours
 * those that improve. Initialize has to run first, because it stores the colour for those that
 * don't.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.DefineResource;
using static Quorel.DefineSpirit;

namespace Quorel;

/// <summary>What a spirit does in one kind of slot, and maybe what it is going to do after growing.</summary>
[Template(PATH_PREFAB_UI_SPIRIT + "Parts/skill")]
[Child("SkillRange/Text_SkillRange", Text = UI_TEXT_SPIRIT_SKILL_RANGE)]
[Child("SkillArea/Text_SkillArea", Text = UI_TEXT_SPIRIT_SKILL_EXTENT)]
[Child("SkillPoint/Text_SkillPoint", Text = UI_TEXT_SPIRIT_SKILL_MANA)]
public sealed class UISpiritSkillController : UIWindowController
{
    [Child("SkillName/Text_SkillName")] private readonly Text mTextSkillName = null!;
    [Child("SkillName/Text_SkillName_Post")] private readonly Text mTextSkillNamePost = null!;
    [Child("SkillRange/Text_SkillRangeNum")] private readonly Text mTextSkillRange = null!;
    [Child("SkillArea/Text_SkillAreaNum")] private readonly Text mTextSkillExtent = null!;
    [Child("SkillPoint/Text_SkillPointNum")] private readonly Text mTextSkillPoint = null!;
    [Child("SkillPoint/Text_SkillPoint_Post")] private readonly Text mTextSkillPointPost = null!;
    [Child("Text_Explain")] private readonly Text mTextSkillExplanation = null!;
    private Colour mDefaultColor;

    public override void Initialize()
    {
        base.Initialize();
        // Read from the name's second number, but used for the mana's as well.
        mDefaultColor = mTextSkillNamePost.Colour;
    }

    /// <summary>
    /// With equal levels neither comparison for the colour holds, so the second numbers repeat the
    /// first in the default colour.
    /// </summary>
    public void Show(int spirit_id, SPIRIT_SET_TYPE spirit_type, int skill_level) =>
        Show(spirit_id, spirit_type, skill_level, skill_level);

    /// <param name="grown_level">The level that the skill is going to have. Less mana is what rises then.</param>
    public void Show(int spirit_id, SPIRIT_SET_TYPE spirit_type, int skill_level, int grown_level)
    {
        int id = SpiritFunctions.GetSkillId(spirit_id, spirit_type, skill_level);
        var skill = CActiveSkillData.GetData(id);
        var grown = CActiveSkillData.GetData(SpiritFunctions.GetSkillId(spirit_id, spirit_type, grown_level));
        mTextSkillName.Value = SpiritTexts.Skill(spirit_id, spirit_type, skill_level);
        mTextSkillRange.Value = SpiritFunctions.GetSkillRange(id);
        mTextSkillExtent.Value =
            CSkillExtentNameText.GetData(CSkillExtentTypeData.GetData(grown.mSkillExtentType).mSkillExtentNameId).mExtentName ?? "";
        mTextSkillPoint.Value = skill.mUseMana.ToString();
        mTextSkillExplanation.Value = CActiveSkillDescriptionText.GetData(grown.mSkillDescriptionId).mSkillDescription ?? "";
        ShowPost(mTextSkillNamePost, grown_level, grown_level > skill_level);
        // Mana improves downwards: from 30 to 25 is marked, from 30 to 30 isn't, even if the level
        // beside it rises.
        ShowPost(mTextSkillPointPost, grown.mUseMana, grown.mUseMana < skill.mUseMana);
    }

    private void ShowPost(Text text, int num, bool isUp)
    {
        text.Value = num.ToString();
        // Set on each call, so that a mark from an earlier spirit doesn't stay.
        text.Colour = isUp ? DefineColor.SPIRIT_PARAM_UP : mDefaultColor;
    }
}
