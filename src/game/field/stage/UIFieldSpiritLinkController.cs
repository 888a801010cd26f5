/*
 * Fills a sign with a skill name, found by going from the link to its passive skill and from there
 * to the text.
 */
namespace Quorel;

/// <summary>The name of the skill that the player's spirits have in common.</summary>
[Template(DefineResource.PATH_PREFAB_UI_FIELD + "UI_Field_SpiritLink")]
public sealed class UIFieldSpiritLinkController : UIWindowController
{
    [Child] private readonly UIAnimator mAnimator = null!;
    [Child("Text_Name")] private readonly Text mTextSkillName = null!;

    public void SetStatus(int link_id)
    {
        int skill = CPassiveSkillData.GetData(CSpiritLinkData.GetData(link_id).mPassiveSkill).mSkillNameId;
        mTextSkillName.Value = CPassiveSkillNameText.GetData(skill).mSkillName ?? "";
    }

    /// <summary>
    /// Only starts the closing motion; the object is not switched off here.
    /// </summary>
    public void Close() => mAnimator.Play("UI_Field_SpiritLink_Controller_Out");
}
