/*
 * Handles the seven action buttons, the mode switch and the name label with which a player
 * rearranges a room. Initialize lays the buttons out in one fixed order, and SetFunctions and
 * SetButtonInteractable both walk that order by index, so Initialize has to run first. Presses go
 * straight to the handlers that SetFunctions was given; what the caller reads back is the switch,
 * the decide button and whether a button is pushed.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>The buttons with which the player changes a room.</summary>
[Template(LayoutObjectPlacement.PATH_CONTROLS)]
[Child("Toggle_State/Title/Text_Title", Text = ID_UI_TEXT_0508013)]
[Child("Button/Right/Button_Direction/Text_Button", Text = ID_UI_TEXT_0508004)]
[Child("Button/Right/Button_Put/Text_Button", Text = ID_UI_TEXT_0508002)]
[Child("Button/Right/Button_Return/Text_Button", Text = ID_UI_TEXT_0508005)]
[Child("Button/Right/Button_Clean/Text_Button", Text = ID_UI_TEXT_0508007)]
[Child("Button/Left/Button_Chest/Text_Button", Text = ID_UI_TEXT_0508003)]
[Child("Button/Left/Button_List/Text_Button", Text = ID_UI_TEXT_0508006)]
[Child("Button/Left/Button_Return/Text_Button", Text = ID_UI_TEXT_0508008)]
public sealed class UILayoutControlsController : UIWindowController
{
    [Child("Button/Right/Button_Direction", Sound = COMMON_SE_CUSTOM_ROTATION)]
    private readonly UIButtonController mButtonControllerRotate = null!;
    [Child("Button/Right/Button_Put", Sound = COMMON_SE_ENTER_03)]
    private readonly UIButtonController mButtonControllerDecide = null!;
    [Child("Button/Right/Button_Return", Sound = COMMON_SE_CANCEL)]
    private readonly UIButtonControllerAndroidReturn mButtonControllerReturn = null!;
    [Child("Button/Left/Button_Chest", Sound = COMMON_SE_CANCEL)]
    private readonly UIButtonController mButtonControllerRemove = null!;
    [Child("Button/Left/Button_List", Sound = COMMON_SE_ENTER_03)]
    private readonly UIButtonController mButtonControllerOpenUI = null!;
    [Child("Button/Right/Button_Clean", Sound = COMMON_SE_CANCEL)]
    private readonly UIButtonController mButtonControllerClean = null!;
    [Child("Button/Left/Button_Return", Sound = COMMON_SE_ENTER_03)]
    private readonly UIButtonControllerAndroidReturn mButtonControllerFinish = null!;
    [Child("Toggle_State/Toggle_Button")] private readonly UIToggleController mToggleControllerSelectMode = null!;
    [Child("Toggle_State/Toggle_Button/Text_Button")] private readonly Text mTextToggle = null!;
    [Child("Sprite_NameBase")] private readonly SceneObject mObjectName = null!;
    [Child("Sprite_NameBase/Text_Name")] private readonly Text mTextName = null!;

    /// <summary>
    /// The order is a contract: rotate 0, decide 1, return 2, remove 3, open list 4, clean 5,
    /// finish 6. Moving an entry here without moving the handlers and flags binds them to the wrong
    /// button.
    /// </summary>
    private UIButtonController[] buttons = [];
    /// <summary>
    /// Runs parallel to buttons, holding the press state found on or added to the button's own
    /// object. Until Initialize it is empty, and IsPushed answers false.
    /// </summary>
    private UIButtonState[] states = [];

    /// <summary>Whether taps add to what is lifted, instead of taking its place.</summary>
    public bool IsGroupMode => mToggleControllerSelectMode.IsOn();

    public override void Initialize()
    {
        base.Initialize();
        buttons =
        [
            mButtonControllerRotate, mButtonControllerDecide, mButtonControllerReturn, mButtonControllerRemove,
            mButtonControllerOpenUI, mButtonControllerClean, mButtonControllerFinish,
        ];
        states = Array.ConvertAll(buttons, static b => b.Object.GetOrAdd<UIButtonState>());
    }

    /// <summary>Binds the buttons, in the order of <see cref="SetInteractable"/>, and the switch.</summary>
    public void SetFunctions(Action<bool> mode, params ReadOnlySpan<Action> clicks)
    {
        mToggleControllerSelectMode.SetListenerOnClick(mode);
        // Takes one handler per button, so the caller must pass at least seven; a shorter span
        // throws midway with the earlier buttons already bound.
        for (int i = 0; i < buttons.Length; i++) buttons[i].SetListenerOnClick(clicks[i]);
        SetGroupMode(false);
    }

    public void SetButtonInteractable(
        bool is_rotate, bool is_decide, bool is_return, bool is_remove, bool is_open_ui, bool is_clear, bool is_finish)
    {
        // Has to keep the order of buttons; is_clear, for instance, sits at index 5 and lands on
        // the clean button.
        ReadOnlySpan<bool> isOn = [is_rotate, is_decide, is_return, is_remove, is_open_ui, is_clear, is_finish];
        for (int i = 0; i < buttons.Length; i++) buttons[i].SetInteractable(isOn[i]);
    }

    /// <summary>
    /// Asks the decide button itself, so there is no second flag to keep in step with is_decide.
    /// </summary>
    public bool CanPutDown => mButtonControllerDecide.IsInteractable();

    /// <summary>Whether one of the buttons was just pressed: that finger doesn't mean the room behind it.</summary>
    public bool IsPushed() => Array.Exists(states, static s => s.pushed);

    /// <summary>
    /// Moves the switch and its caption together, whereas ShowMode changes only the caption and
    /// leaves IsGroupMode as it was.
    /// </summary>
    public void SetGroupMode(bool is_on)
    {
        mToggleControllerSelectMode.SetOn(is_on);
        ShowMode(is_on);
    }

    public void ShowMode(bool is_on) =>
        mTextToggle.Value = UIManager.GetCommonUIText(is_on ? ID_UI_TEXT_0508011 : ID_UI_TEXT_0508010);

    /// <summary>Names what is lifted; without a text the label goes.</summary>
    public void ShowName(string? name)
    {
        // Only null hides the label; an empty string still shows the base, with nothing written on
        // it. The text sits below this object and disappears with it.
        mObjectName.IsActive = name is not null;
        if (name is not null) mTextName.Value = name;
    }
}
