/*
 * Shows the player's name, battle values and element defences, and takes a new name from the
 * screen keyboard. SetStatus copies the values into the texts and has to be called again after a
 * change. ProcessNameChange opens the keyboard, and OnStep watches each frame for its end and
 * passes the name to the action from SetFuncNameCange. That action must be set before the name
 * button is used; it stores the name and refreshes the page.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>Shows the player's name and values, and lets the name be changed.</summary>
[Child("CharacterName/Button_Name/Text_Button", Text = UI_TEXT_CHANGE)]
[Child("Status_L/TotalBattlePoint/Text_Status", Text = UI_TEXT_TOTAL_BATTLE_POWER)]
[Child("Status_L/Cost/Text_Status", Text = UI_TEXT_COST_02)]
[Child("Status_L/HP/Text_Status", Text = UI_TEXT_HP)]
[Child("Status_L/ATK/Text_Status", Text = UI_TEXT_ATTACK_POWER)]
[Child("Status_L/DEF/Text_Status", Text = UI_TEXT_DEFENCE_POWER)]
[Child("Status_R/Title/Text_Title", Text = UI_TEXT_ELEMENT_DEF)]
public sealed class UIPlayerStatusController : UIWindowController
{
    /// <summary>Characters that a name keeps.</summary>
    private const int NameLength = 8;

    /// <summary>
    /// Paths start at mElements. Under each lie Text_Status for the element's name, written once in
    /// Initialize, and Text_AttributeNum for its value, written by SetStatus.
    /// </summary>
    private static readonly (CElementData.ELEMENT Element, string Path)[] elements =
    [
        (CElementData.ELEMENT.FIRE, "Attribute_01/Fire"), (CElementData.ELEMENT.WATER, "Attribute_01/Water"),
        (CElementData.ELEMENT.WIND, "Attribute_01/Wind"), (CElementData.ELEMENT.LIGHT, "Attribute_02/Light"),
        (CElementData.ELEMENT.DARK, "Attribute_02/Dark"),
    ];

    [Child("CharacterName/Text_CharacterName")] private readonly Text mPlayerName = null!;
    [Child("CharacterName/Button_Name", Sound = CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_ENTER_01)]
    private readonly UIButtonController mButtonControllerNameChange = null!;
    [Child("Status_L/TotalBattlePoint/Text_StatusNum")] private readonly Text mButtlePoint = null!;
    [Child("Status_L/Cost/Text_StatusNum")] private readonly Text mCost = null!;
    [Child("Status_L/HP/Text_StatusNum")] private readonly Text mHp = null!;
    [Child("Status_L/ATK/Text_StatusNum")] private readonly Text mAttackPower = null!;
    [Child("Status_L/DEF/Text_StatusNum")] private readonly Text mDefencePower = null!;
    [Child("Status_R/Attribute")] private readonly SceneObject mElements = null!;
    /// <summary>
    /// True from the opening of the keyboard until OnStep has dealt with its end, so that one entry
    /// is handled once.
    /// </summary>
    private bool isKeyboardOpen;
    private Action<string>? mFuncNameChange;

    /// <summary>
    /// The number must match the Frame that UIPlayerStatusManager declares, or the return button of
    /// another frame would be locked.
    /// </summary>
    private static UIWindowMenuController Frame => UIManager.GetWindowMenu(2).Get<UIWindowMenuController>()!;

    public override void Initialize()
    {
        base.Initialize();
        mButtonControllerNameChange.SetListenerOnClick(ProcessNameChange);
        foreach (var (element, path) in elements) SetText(path + "/Text_Status", Names.Element((int)element));
    }

    public void SetStatus(PlayerDataManager player_data_manager)
    {
        mPlayerName.Value = player_data_manager.GetPlayerCharacterName();
        mButtlePoint.Value = player_data_manager.GetTotalBattlePoint().ToString();
        // Shows two numbers together: the cost of the spirit deck against the player's spirit
        // power.
        mCost.Value = Figures.OutOf(player_data_manager.GetSpiritDeckCost(), player_data_manager.GetSpiritPower());
        mHp.Value = player_data_manager.GetTotalMaxHp().ToString();
        mAttackPower.Value = player_data_manager.GetTotalAttackPower().ToString();
        mDefencePower.Value = player_data_manager.GetTotalDefencePower().ToString();
        foreach (var (element, path) in elements)
            SetText(path + "/Text_AttributeNum", player_data_manager.GetTotalElementPower(element).ToString());
    }

    /// <summary>Takes the name that the player has typed.</summary>
    public void SetFuncNameCange(Action<string>? action) => mFuncNameChange = action;

    public void ProcessNameChange()
    {
        // A page that closes now would leave the typed name to nobody.
        Frame.SetReturnButtonInteractable(false);
        ScreenKeyboard.Open(mPlayerName.Value);
        isKeyboardOpen = true;
    }

    protected override void OnStep()
    {
        // Does nothing until a keyboard opened from here has closed.
        if (!isKeyboardOpen || ScreenKeyboard.IsOpen) return;
        // A keyboard closed without being confirmed skips this block, so the old name stays and
        // only the return button is freed.
        if (ScreenKeyboard.IsDone)
        {
            if (mFuncNameChange is null)
            {
                SystemLog.OutputLogError("名前変更の処理が不定です.");
                return;
            }
            string name = SystemFunctions.ReplaceText(ScreenKeyboard.Text);
            // An empty entry leaves the name unchanged. A longer one is cut after ReplaceText has
            // run, so the limit holds for the replaced text: of 11 characters the first 8 are
            // passed on.
            if (ScreenKeyboard.Text.Length > 0) mFuncNameChange(name.Length > NameLength ? name[..NameLength] : name);
        }
        isKeyboardOpen = false;
        Frame.SetReturnButtonInteractable(true);
    }

    private void SetText(string path, string? value)
    {
        // A path without an object or without a text is passed over silently, and a null value
        // empties the text.
        if (mElements.Find(path)?.Get<Text>() is { } text) text.Value = value ?? "";
    }
}
