/*
 * Drives a sliding menu as a chain of states. The tab leads from CLOSED through OPENING to OPENED,
 * and through CLOSING back again; OnStep completes the two moving states when their animation
 * ends. Status, missions, retiring and settings each set a state of their own, and their callbacks
 * lead back through SetStateOpened, except that a confirmed retirement closes the menu.
 * Initialize(bool) wires the buttons, and SetUp must supply the player's managers before a page is
 * opened.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>
/// The menu behind the tab at the right edge of a stage: how the player is doing, the missions, the way home and the settings.
/// The player's turn rests while it is open.
/// </summary>
[Template(DefineResource.PATH_PREFAB_UI_FIELD + "UI_Field_RightSide")]
[Template(DefineResource.PATH_PREFAB_UI_FIELD + "UI_Field_RightSide_Minigame_01")]
[Child("Button_Retire/Text_ButtonName", Text = UI_TEXT_FIELD_MENU_RETIRE)]
[Child("Button_Configuration/Text_ButtonName", Text = UI_TEXT_CONFIGURATION_TITLE)]
public sealed class UIFieldRightSideController : UIWindowController
{
    [Child] private readonly UIAnimator mAnimator = null!;
    [Child("Button_Tab")] private readonly UIButtonController mButtonControllerTab = null!;
    /// <summary>
    /// Status, mission and tutorial buttons may be null, as two templates share this class.
    /// SetUpButton passes over those that are null.
    /// </summary>
    [Child("Button_Status", Sound = COMMON_SE_ENTER_01)] private readonly UIButtonController? mButtonControllerStatus = null;
    [Child("Button_Mission", Sound = COMMON_SE_ENTER_01)] private readonly UIButtonController? mButtonControllerMission = null;
    [Child("Button_Rule")] private readonly UIButtonController? mButtonControllerTutorial = null;
    [Child("Button_Retire", Sound = COMMON_SE_ENTER_01)] private readonly UIButtonController mButtonControllerRetire = null!;
    [Child("Button_Configuration", Sound = COMMON_SE_ENTER_01)]
    private readonly UIButtonController mButtonControllerConfiguration = null!;

    private readonly TutorialManager mTutorialManager = new();
    private readonly PlayerConfigurationManager mPlayerConfigurationManager = new();
    private RIGHT_SIDE_STATE mState;
    private PlayerDataManager mPlayerDataManager = null!;
    private FieldPlayerManager mFieldPlayerManager = null!;
    /// <summary>
    /// Read only when the missions are opened, so SetFieldStageId has to be called before that.
    /// </summary>
    private int mFieldStageId = -1;
    private bool mIsMinigame01;
    private Func<bool>? mFuncOpen;
    private Action? mFuncClose, mFuncRetire;

    /// <summary>
    /// OnStep acts on OPENING and CLOSING alone. The values from STATUS on mark that something else
    /// is in front, and the menu stays where it is meanwhile.
    /// </summary>
    public enum RIGHT_SIDE_STATE
    {
        NONE = 0,
        CLOSED = 1,
        OPENING = 2,
        OPENED = 3,
        CLOSING = 4,
        STATUS = 5,
        MISSION = 6,
        RETIRE = 7,
        CONFIGURATION = 8,
        TUTORIAL = 9,
    }

    /// <param name="is_minigame_01">The menu of the dice minigame explains the game instead of telling status and missions.</param>
    public void Initialize(bool is_minigame_01)
    {
        // Needed long after this call: Enter builds the animator's state names from it, and
        // SetStateRetire picks its question by it.
        mIsMinigame01 = is_minigame_01;
        Initialize();
        // Unlike the other buttons, this one leaves mState alone, so no callback is needed to get
        // back to OPENED.
        SetUpButton(mButtonControllerTutorial, UI_TEXT_FIELD_MENU_HOW_TO_PLAY, () => mTutorialManager.Open(
            CTutorialData.TUTORIAL_TYPE.TUTORIAL_MINIGAME01_SYNTHESIS_HELP_01, null, is_able_to_close: true));
        SetUpButton(mButtonControllerStatus, UI_TEXT_FIELD_MENU_STATUS, SetStateStatus);
        SetUpButton(mButtonControllerMission, UI_TEXT_FIELD_MENU_MISSION, SetStateMission);
        mButtonControllerRetire.SetListenerOnClick(SetStateRetire);
        mButtonControllerConfiguration.SetListenerOnClick(SetStateConfiguration);
        mPlayerConfigurationManager.Initialize();
        mPlayerConfigurationManager.SetFuncClosed(SetStateOpened);
    }

    public void SetUp(PlayerDataManager player_data_manager, FieldPlayerManager field_player_manager)
    {
        mPlayerDataManager = player_data_manager;
        mFieldPlayerManager = field_player_manager;
    }

    public void SetFieldStageId(int field_stage_id) => mFieldStageId = field_stage_id;

    /// <summary>Runs when the menu is about to come out, and says whether it may.</summary>
    public void SetFuncOpen(Func<bool> func) => mFuncOpen = func;

    /// <summary>Runs when the menu is gone.</summary>
    public void SetFuncClose(Action? action) => mFuncClose = action;

    /// <summary>Runs when the player gives up the stage.</summary>
    public void SetFuncRetire(Action? action) => mFuncRetire = action;

    public void SetInteractable(bool b) => mButtonControllerTab.SetInteractable(b);

    public bool IsClosed() => mState == RIGHT_SIDE_STATE.CLOSED;

    public void SetStateClosed()
    {
        // The callback runs before the state changes, so after a closing motion IsClosed is still
        // false inside it. It also runs when this method is called directly, without any motion.
        mFuncClose?.Invoke();
        mButtonControllerTab.SetListenerOnClick(SetStateOpening);
        Enter(RIGHT_SIDE_STATE.CLOSED, "Hidden");
    }

    public void SetStateOpening()
    {
        // Only a plain false refuses. With no callback set the result is null, which doesn't equal
        // false, and the menu opens. A refusal leaves the state and the tab's listener as they
        // were, so the player can try again.
        if (mFuncOpen?.Invoke() == false) return;
        // While the menu moves the tab has no listener, so a second touch can't restart or reverse
        // the motion. SetStateOpened gives it one again.
        mButtonControllerTab.RemoveAllListenersOnClick();
        SoundManager.PlaySE(COMMON_SE_ENTER_01);
        Enter(RIGHT_SIDE_STATE.OPENING, "In");
    }

    public void SetStateOpened()
    {
        mButtonControllerTab.SetListenerOnClick(SetStateClosing);
        Enter(RIGHT_SIDE_STATE.OPENED, "Normal");
    }

    public void SetStateClosing()
    {
        mButtonControllerTab.RemoveAllListenersOnClick();
        SoundManager.PlaySE(COMMON_SE_CANCEL);
        Enter(RIGHT_SIDE_STATE.CLOSING, "Out");
    }

    public void SetStateStatus()
    {
        var window = UIManager.Open<UIFieldConfirmationManager>()!;
        window.GetFieldConfirmationController().SetStatus(mPlayerDataManager, mFieldPlayerManager);
        ReturnFrom(UI_CALL_DEFINITION.FIELD_CONFIRMATION, window.GetWindowMenuController());
        mState = RIGHT_SIDE_STATE.STATUS;
    }

    public void SetStateMission()
    {
        var window = UIManager.Open<UIFieldMissionManager>()!;
        window.GetFieldMissionController().SetStatus(mPlayerDataManager, mFieldPlayerManager.mFieldPlayerParameter, mFieldStageId);
        ReturnFrom(UI_CALL_DEFINITION.FIELD_MISSION, window.GetWindowMenuController());
        mState = RIGHT_SIDE_STATE.MISSION;
    }

    public void SetStateRetire()
    {
        // Retire and SetStateOpened are the callbacks for the two answers. The upper display stays
        // visible here, unlike with the pages that go through ReturnFrom.
        UIManager.Open<UIWindowDialog02Manager>()!.GetWindowDialog02Controller().Ask(
            UIManager.GetCommonUIText(mIsMinigame01
                ? UI_TEXT_DIALOG_01_FIELD_STAGE_MINIGAME01_RETIRE : UI_TEXT_DIALOG_01_FIELD_STAGE_RETIRE),
            Retire, SetStateOpened);
        mState = RIGHT_SIDE_STATE.RETIRE;
    }

    public void SetStateConfiguration()
    {
        // The way back was laid in Initialize, where SetStateOpened became the closed callback.
        mPlayerConfigurationManager.Open();
        mState = RIGHT_SIDE_STATE.CONFIGURATION;
    }

    protected override void OnStep()
    {
        if (mState is not (RIGHT_SIDE_STATE.OPENING or RIGHT_SIDE_STATE.CLOSING) || mAnimator.NormalisedTime < 1) return;
        if (mState == RIGHT_SIDE_STATE.OPENING) SetStateOpened();
        else SetStateClosed();
    }

    private static void SetUpButton(UIButtonController? button, CCommonUiText.COMMON_UI_TEXT label, Action action)
    {
        if (button is null) return;
        button.SetListenerOnClick(action);
        // A button without a label of this name still works; only its text is left out.
        if (button.Object.Get<Text>("Text_ButtonName") is { } text) text.Value = UIManager.GetCommonUIText(label);
    }

    private void Enter(RIGHT_SIDE_STATE state, string motion)
    {
        mState = state;
        // For "In" this gives "UI_Field_RightSide_Controller_In", or
        // "UI_Field_RightSide_Minigame_01_Controller_In" in the minigame. A new motion therefore
        // needs a state in both animators.
        mAnimator.Play($"{(mIsMinigame01 ? "UI_Field_RightSide_Minigame_01" : "UI_Field_RightSide")}_Controller_{motion}", 0, 0);
    }

    /// <summary>Leads back from a page, which takes the place of what the upper edge tells.</summary>
    private void ReturnFrom(UI_CALL_DEFINITION window, UIWindowMenuController frame)
    {
        // Hidden here and shown again in the return handler. A page closed by another route would
        // leave the upper display hidden.
        mFieldPlayerManager.SetUpperUIEnable(false);
        frame.SetReturn(() =>
        {
            UIManager.Close(window);
            mFieldPlayerManager.SetUpperUIEnable(true);
            SetStateOpened();
        });
    }

    private void Retire()
    {
        mFuncRetire?.Invoke();
        // This only starts the motion. SetStateClosed would call mFuncClose in a later step, and
        // by then it has been cleared; SetFuncClose must set it anew for another opening.
        SetStateClosing();
        // The turn is over; nothing is left to go back to.
        mFuncClose = null;
    }
}
