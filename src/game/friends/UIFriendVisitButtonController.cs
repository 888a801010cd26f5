/*
 * Shows a visit button in one of two looks, which the owner picks through
 * ChangeVisitButtonTextAndColor along with whether it can be pressed.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>The button that leads to a user's home: green, and golden once the player has been there today.</summary>
[Template(DefineResource.PATH_PREFAB_UI + "Friend/Parts/visit")]
public sealed class UIFriendVisitButtonController : UIWindowController
{
    /// <summary>
    /// Fill and rim belong together in pairs; the rim is the darker shade that outlines the text.
    /// </summary>
    private static readonly Colour green = new(0.8f, 0.86f, 0.19f), golden = new(0.89f, 0.63f, 0.08f),
        greenRim = new(0.49f, 0.57f, 0), goldenRim = new(0.74f, 0.53f, 0.09f);

    [Child("/")] private readonly UIButtonController mButton = null!;
    [Child("/Sprite_Base")] private readonly Image mImageBase = null!;
    [Child("/Text_Button")] private readonly Text mTextButton = null!;
    [Child("/Text_Button")] private readonly Outline mOutline = null!;

    public void SetListenerOnClick(Action action) => mButton.SetListenerOnClick(action);

    /// <summary>
    /// The look and the lock are independent: with is_visit and is_visit_interactable both true,
    /// the button is golden and still leads to the home.
    /// </summary>
    public void ChangeVisitButtonTextAndColor(bool is_visit, bool is_visit_interactable)
    {
        mTextButton.Value = UIManager.GetCommonUIText(is_visit ? ID_UI_TEXT_VISIT_ALREADY : ID_UI_TEXT_FRIEND_MENU_VISIT);
        mImageBase.Colour = is_visit ? golden : green;
        mOutline.Colour = is_visit ? goldenRim : greenRim;
        mButton.SetInteractable(is_visit_interactable);
    }
}
