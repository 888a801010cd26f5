/*
 * Holds a name label that its owner fills with SetSpirit and opens with SetActive, and that
 * switches itself off in the first step that finds touch 0 in the PUSH state.
 */
using static Quorel.DefineResource;

namespace Quorel;

/// <summary>Tells the name of a spirit until the next touch.</summary>
[Template(Template)]
public sealed class UISpiritPopUpNameController : UIWindowController
{
    public const string Template = PATH_PREFAB_UI_SPIRIT + "UI_PopUp_Name";

    [Child("Sprite_Base/Text_Name")] private readonly Text mTextName = null!;

    public void SetSpirit(int spirit_id) => mTextName.Value = Names.Spirit(spirit_id) ?? "";

    public void SetActive(bool b) => Object.IsActive = b;

    protected override void OnStep()
    {
        if (InputManager.GetTouchInfo(0).mState == InputManager.TOUCH_STATE.PUSH) SetActive(false);
    }
}
