/*
 * Shows the details of one skill in a panel that Initialize hides at the start. Open switches the
 * panel on, looks up its texts by the skill id and plays the opening motion; Close, called by code
 * or by a touch on the content, switches it off. Initialize has to run first, or a touch does
 * nothing.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.DefineSpirit;

namespace Quorel;

/// <summary>What a spirit's skill does and how far it reaches, while the player looks for its target. A touch puts it away.</summary>
[Template(DefineResource.PATH_PREFAB_UI_FIELD + "UI_Field_Description")]
[Child("Content/SkillRange/Text_SkillRange", Text = UI_TEXT_SPIRIT_SKILL_RANGE)]
[Child("Content/SkillArea/Text_SkillArea", Text = UI_TEXT_SPIRIT_SKILL_EXTENT)]
public sealed class UIFieldDescriptionController : UIWindowController
{
    [Child] private readonly UIAnimator mAnimator = null!;
    [Child("Content")] private readonly UIButtonController mButtonController = null!;
    [Child("Content/SkillName/Text_SkillName")] private readonly Text mTextName = null!;
    [Child("Content/SkillName/Sprite_NameBase")] private readonly Image mImageNameBase = null!;
    [Child("Content/SkillRange/Text_SkillRangeNum")] private readonly Text mTextRangeNum = null!;
    [Child("Content/SkillArea/Text_SkillAreaNum")] private readonly Text mTextAreaNum = null!;
    [Child("Content/Text_Description")] private readonly Text mTextDescription = null!;

    public override void Initialize()
    {
        base.Initialize();
        mButtonController.SetListenerOnClick(Close);
        // Hidden until the first Open.
        Close();
    }

    public void Open(int skill_id, SPIRIT_SET_TYPE spirit_type)
    {
        // Each call replaces every text and the colour, so Open may follow Open without a Close
        // between.
        Object.IsActive = true;
        var skill = CActiveSkillData.GetData(skill_id);
        mTextName.Value = CActiveSkillNameText.GetData(skill.mSkillNameId).mSkillName ?? "";
        mTextRangeNum.Value = SpiritFunctions.GetSkillRange(skill_id);
        // The name of the area takes two steps: the skill's extent type gives the name id, and
        // that gives the text.
        mTextAreaNum.Value = CSkillExtentNameText.GetData(
            CSkillExtentTypeData.GetData(skill.mSkillExtentType).mSkillExtentNameId).mExtentName ?? "";
        mTextDescription.Value = CActiveSkillDescriptionText.GetData(skill.mSkillDescriptionId).mSkillDescription ?? "";
        // Only SUPPORT has its own colour; any other type gets the assault colour.
        mImageNameBase.Colour = spirit_type == SPIRIT_SET_TYPE.SUPPORT
            ? DefineColor.SPIRIT_SKILL_SUPPORT : DefineColor.SPIRIT_SKILL_ASSAULT;
        mAnimator.Play("UI_Field_Description_Controller_In", 0, 0);
    }

    /// <summary>
    /// Vanishes at once, without a closing motion.
    /// </summary>
    public void Close() => Object.IsActive = false;
}
