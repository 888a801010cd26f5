namespace Quorel;

/// <summary>
/// Up to four things that can be done in a shop, and the way out. The shops share it: each lays it out for itself and sets its
/// buttons anew whenever the player comes back to the counter.
/// </summary>
public sealed class UIShopFrontController : UIWindowController
{
    [Child] private readonly UIAnimator mAnimator = null!;
    [Child("Button_A")] private readonly UIButtonController mButtonControllerA = null!;
    [Child("Button_B")] private readonly UIButtonController mButtonControllerB = null!;
    [Child("Button_C")] private readonly UIButtonController mButtonControllerC = null!;
    [Child("Button_D")] private readonly UIButtonController mButtonControllerD = null!;
    [Child("Button")] private readonly UIButtonControllerAndroidReturn mButtonControllerReturn = null!;
    [Child("Button/Text_Button")] private readonly Text mTextReturn = null!;
    [Child("Need/Text_Num")] private readonly Text mTextDwarf = null!;
    [Child("ticket/Text_Num")] private readonly Text mTextTicket = null!;

    public delegate void ButtonDelegate();

    public enum BUTTON_LAYOUT
    {
        /// <summary>Two buttons.</summary>
        FURNITURE = 0,

        /// <summary>Two buttons, and how many dwarves are free.</summary>
        CARPENTER1 = 1,

        /// <summary>Four buttons, and how many dwarves are free.</summary>
        CARPENTER2 = 2,

        /// <summary>Four buttons, and the player's tickets.</summary>
        LOT = 3,

        /// <summary>One button.</summary>
        COLOR = 4,
    }

    public void SetButtonLayout(BUTTON_LAYOUT layout)
    {
        string? state = layout switch
        {
            BUTTON_LAYOUT.FURNITURE => "Furniture",
            BUTTON_LAYOUT.CARPENTER1 => "Carpenter_Two",
            BUTTON_LAYOUT.CARPENTER2 => "Carpenter",
            BUTTON_LAYOUT.LOT => "Lot",
            BUTTON_LAYOUT.COLOR => "Color",
            _ => null,
        };
        if (state is not null) mAnimator.Play("UI_ShopFront_Controller_" + state);
    }

    public void SetButtonA(ButtonDelegate button_func, string text) => Set(mButtonControllerA, button_func, text);

    public void SetButtonB(ButtonDelegate button_func, string text) => Set(mButtonControllerB, button_func, text);

    public void SetButtonC(ButtonDelegate button_func, string text) => Set(mButtonControllerC, button_func, text);

    public void SetButtonD(ButtonDelegate button_func, string text) => Set(mButtonControllerD, button_func, text);

    public void SetButtonReturn(ButtonDelegate button_func, string text)
    {
        mButtonControllerReturn.SetListenerOnClick(button_func.Invoke);
        mButtonControllerReturn.Renew();
        mTextReturn.Value = text;
    }

    /// <summary>Shows a padlock in place of the words, until the button is set and allowed again.</summary>
    public void SetIconLockA() => Lock(mButtonControllerA);

    /// <inheritdoc cref="SetIconLockA"/>
    public void SetIconLockB() => Lock(mButtonControllerB);

    /// <inheritdoc cref="SetIconLockA"/>
    public void SetIconLockC() => Lock(mButtonControllerC);

    /// <inheritdoc cref="SetIconLockA"/>
    public void SetIconLockD() => Lock(mButtonControllerD);

    public void SetInteractableButtonA(bool value) => mButtonControllerA.SetInteractable(value);

    public void SetInteractableButtonB(bool value) => mButtonControllerB.SetInteractable(value);

    public void SetInteractableButtonC(bool value) => mButtonControllerC.SetInteractable(value);

    public void SetInteractableButtonD(bool value) => mButtonControllerD.SetInteractable(value);

    public void SetInteractableButtonReturn(bool value) => mButtonControllerReturn.SetInteractable(value);

    public void SetDwarfText(string text) => mTextDwarf.Value = text;

    public void SetTicketText(string text) => mTextTicket.Value = text;

    private static void Set(UIButtonController button, ButtonDelegate action, string text)
    {
        button.SetListenerOnClick(action.Invoke);
        Show(button, text, isLocked: false);
    }

    private static void Lock(UIButtonController button)
    {
        button.SetInteractable(false);
        Show(button, "", isLocked: true);
    }

    private static void Show(UIButtonController button, string text, bool isLocked)
    {
        if (button.Object.Get<Text>("Text_Content") is { } label) label.Value = text;
        if (button.Object.Find("Sprite_Lock") is { } padlock) padlock.IsActive = isLocked;
    }
}
