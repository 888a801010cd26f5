/*
 * Runs the bar as a state machine that OnStep drives. The menu button leads from HIDDEN over
 * OPENING to OPENED, and back over CLOSING; the handlers of the two moving states wait for the
 * animation to end. While OPENED, scrolling is reported, arrows are updated and icons react to a
 * press, which leads on to LOADING and a feature's state. Initialize must come first, since it
 * makes the state manager, fills the table of icons and stores the callbacks.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>
/// The bar of icons that slides out behind the menu button and leads to every feature outside the world. It loads what a
/// feature needs, hands over to it and steps it until it has closed.
/// </summary>
[Template(Template)]
[Child("Button_Menu/Text_Name", Text = UI_TEXT_MENU)]
public sealed partial class UIMenuBarController : UIWindowController
{
    public const string Template = DefineResource.PATH_PREFAB_UI_COMMON + "UI_MenuBar";

    /// <summary>A view that has glided to its end rests a hair beside it.</summary>
    private const float Slack = 0.5f;

    /// <summary>
    /// In the order in which the table creates its cells. The methods for the spirit icon use
    /// spiritIcon as an index here, so this order has to match that of icons.
    /// </summary>
    private readonly List<UIButtonMenuController> mListButtonMenuController = [];
    /// <summary>
    /// Null until Initialize; MakeStates fills it once and it is kept from then on.
    /// </summary>
    private StateManager<MENU_BAR_STATE>? mStateManager;
    private OpenedDelegate? mOpenedDelegate;
    private ClosedDelegate? mCloseDelegate;
    private TownMapManager.DecideDelegate? mMapDecideDelegate;
    private ScrollStartDelegate? mScrollStartDelegate;
    private ScrollEndDelegate? mScrollEndDelegate;
    [Child] private readonly UIAnimator mAnimator = null!;
    [Child("Button_Menu", Sound = COMMON_SE_ENTER_01)] private readonly UIButtonController mButtonControllerMenu = null!;
    [Child("Content/Table_View")] private readonly UITableViewController mUITableViewController = null!;
    [Child("Content/Table_View")] private readonly SceneObject mTableView = null!;
    [Child("Content/Table_View/Scroll_Contents")] private readonly SceneObject mScrollContent = null!;
    [Child("Content/Sprite_Gradation_L")] private readonly SceneObject mGradationObject_L = null!;
    [Child("Content/Sprite_Arrow_L")] private readonly SceneObject mArrowObject_L = null!;
    [Child("Content/Sprite_Gradation_R")] private readonly SceneObject mGradationObject_R = null!;
    [Child("Content/Sprite_Arrow_R")] private readonly SceneObject mArrowObject_R = null!;
    /// <summary>
    /// The movement last reported, against which ProcessOpened compares the table's present one.
    /// </summary>
    private bool mIsScrolling;

    public delegate void OpenedDelegate();

    public delegate void ClosedDelegate();

    public delegate void ScrollStartDelegate();

    public delegate void ScrollEndDelegate();

    public enum MENU_BAR_STATE
    {
        /// <summary>
        /// Gets no handler in MakeStates.
        /// </summary>
        NONE = -1,
        LOADING = 0,
        HIDDEN = 1,
        OPENING = 2,
        OPENED = 3,
        CLOSING = 4,
        /// <summary>
        /// From here on the states belong to features, and MakeStates gives them ProcessFeature by
        /// comparing with MAP. A new state of the bar itself must therefore have a lower number.
        /// </summary>
        MAP = 5,
        ITEM = 6,
        QUEST = 7,
        PLAYER_STATUS = 8,
        SPIRIT_MENU = 9,
        VILLAGER = 10,
        PICTURE_BOOK = 11,
        FRIEND = 12,
        HELP = 13,
    }

    /// <param name="open_func">Runs when a feature begins.</param>
    /// <param name="close_func">Runs when it has closed.</param>
    /// <param name="map_decide_func">Runs in its place when the town map has chosen a way.</param>
    /// <param name="scroll_start_func">Runs when the icons begin to move.</param>
    /// <param name="scroll_end_func">Runs when they have come to rest.</param>
    /// <param name="is_reopen_request">Open the feature from which the player left for a replay or a visit.</param>
    public void Initialize(OpenedDelegate? open_func, ClosedDelegate? close_func, TownMapManager.DecideDelegate? map_decide_func,
        ScrollStartDelegate? scroll_start_func, ScrollEndDelegate? scroll_end_func, bool is_reopen_request)
    {
        MakeStates();
        base.Initialize();
        mFeature = null;
        // Emptied before the table is set up, because CreateListIcon appends; icons left from an
        // earlier call would shift the place of the spirits.
        mListButtonMenuController.Clear();
        mButtonControllerMenu.SetListenerOnClick(OnClickMenu);
        mUITableViewController.Initialize();
        mUITableViewController.Setup(CreateListIcon, UpdateListIcon);
        mUITableViewController.SetData(icons.Length, 0);
        mIsScrolling = false;
        ShowHints(left: false, right: true);

        // The callbacks are stored before the reopening below, which already runs mOpenedDelegate
        // through Begin.
        mOpenedDelegate = open_func;
        mCloseDelegate = close_func;
        mMapDecideDelegate = map_decide_func;
        mScrollStartDelegate = scroll_start_func;
        mScrollEndDelegate = scroll_end_func;
        // Comes before the reopening, whose LOADING would otherwise be replaced by HIDDEN.
        SetStateHidden();
        if (is_reopen_request) CheckRePlayQuest(null);
        // Cleared last, so SetSpiritTutorial has an effect only when called after Initialize.
        mIsSpiritTutorial = false;
    }

    /// <summary>Shows the bar, folded, or hides it.</summary>
    public void SetActive(bool value)
    {
        Object.IsActive = value;
        if (value) SetStateHidden();
    }

    /// <summary>Switches the menu button on and off; switching it off folds the bar.</summary>
    public void SetEnable(bool value)
    {
        if (mButtonControllerMenu.IsInteractable()) mButtonControllerMenu.SetEnable(value);
        // A bar that is already folded is left alone, or it would play its way out once more.
        if (!value && mStateManager!.GetStateEnum() != MENU_BAR_STATE.HIDDEN) SetStateClosing();
    }

    /// <summary>
    /// Holds until UpdateListIcon next fills this cell and decides by IsBarred again.
    /// </summary>
    public void SetSpiritButtonEnable(bool b) => mListButtonMenuController[spiritIcon].SetButtonInteractable(b);

    /// <summary>Whether the icons lie there to be touched.</summary>
    public bool IsOpened() => mStateManager?.GetStateEnum() == MENU_BAR_STATE.OPENED;

    /// <summary>What tutorials point at, as <see cref="GetButtonSpirit"/>.</summary>
    public SceneObject GetButtonMenu() => mButtonControllerMenu.Object;

    public SceneObject GetButtonSpirit() => mListButtonMenuController[spiritIcon].Object;

    protected override void OnStep()
    {
        // While the icons show, the return key stands for the menu button, whose press folds the
        // bar.
        if (ReturnKey.IsPressed && IsOpened()) ReturnKey.Offer(mButtonControllerMenu.Object.Get<Button>()!);
        mStateManager?.Update();
    }

    private void MakeStates()
    {
        // Initialize may run again, and the states need registering only once.
        if (mStateManager is not null) return;
        mStateManager = new();
        mStateManager.Initialize();
        mStateManager.RegistState(MENU_BAR_STATE.LOADING, ProcessLoading);
        // A folded bar has nothing to do until OnClickMenu moves it on.
        mStateManager.RegistState(MENU_BAR_STATE.HIDDEN, static () => { });
        mStateManager.RegistState(MENU_BAR_STATE.OPENING, ProcessOpening);
        mStateManager.RegistState(MENU_BAR_STATE.OPENED, ProcessOpened);
        mStateManager.RegistState(MENU_BAR_STATE.CLOSING, ProcessClosing);
        foreach (var state in Enum.GetValues<MENU_BAR_STATE>())
        {
            if (state >= MENU_BAR_STATE.MAP) mStateManager.RegistState(state, ProcessFeature);
        }
        mStateManager.SetInitState(MENU_BAR_STATE.HIDDEN);
    }

    /// <summary>
    /// Presses during OPENING, CLOSING, LOADING or a feature fall through, so an animation under
    /// way isn't cut off by this button.
    /// </summary>
    private void OnClickMenu()
    {
        var state = mStateManager!.GetStateEnum();
        if (state == MENU_BAR_STATE.HIDDEN) Play("In", MENU_BAR_STATE.OPENING);
        else if (state == MENU_BAR_STATE.OPENED) SetStateClosing();
    }

    private void SetStateHidden() => Play("Hidden", MENU_BAR_STATE.HIDDEN);

    private void SetStateOpened() => Play("Normal", MENU_BAR_STATE.OPENED);

    private void SetStateClosing() => Play("Out", MENU_BAR_STATE.CLOSING);

    /// <summary>
    /// Keeps picture and state together: "In" plays UI_MenuBar_Controller_In while OPENING is set
    /// as the next state.
    /// </summary>
    private void Play(string animation, MENU_BAR_STATE state)
    {
        mAnimator.Play("UI_MenuBar_Controller_" + animation);
        mStateManager!.SetNextState(state);
    }

    private void ProcessOpening()
    {
        // A time of 1 or more counts as played to the end.
        if (mAnimator.NormalisedTime >= 1) SetStateOpened();
    }

    private void ProcessClosing()
    {
        if (mAnimator.NormalisedTime >= 1) SetStateHidden();
    }

    private void ProcessOpened()
    {
        // Only a change is reported, so each start and each end runs its callback once. As this is
        // looked at only while OPENED, an end that falls into a feature is reported after the
        // return.
        if (mIsScrolling != mUITableViewController.IsMoving())
        {
            mIsScrolling = !mIsScrolling;
            if (mIsScrolling) mScrollStartDelegate?.Invoke();
            else mScrollEndDelegate?.Invoke();
        }
        float view = mTableView.AddRect().Size.X, content = mScrollContent.AddRect().Size.X;
        float scroll = mScrollContent.AddRect().AnchoredPosition.X;
        // Scrolling to the left makes the position negative. With a view of 600 and contents of
        // 1000, position 0 shows the right arrow only (600 < 999.5), and -400 the left one only
        // (1000 isn't below 999.5).
        ShowHints(left: mUITableViewController.GetScrollPos() < -Slack, right: view - scroll < content - Slack);

        // An icon that is partly out of view doesn't react.
        foreach (var icon in mListButtonMenuController)
        {
            var rect = icon.Object.AddRect();
            float left = scroll + rect.AnchoredPosition.X;
            // In a view of 600, an icon 100 wide at 550 is switched off, as 550 exceeds 500.5;
            // scrolled by -50 it lies at 500 and reacts. SetButtonEnable leaves the look alone, so
            // icons don't flicker at the edges.
            icon.SetButtonEnable(left >= -Slack && left <= view - rect.Size.X + Slack);
        }
    }

    private void ShowHints(bool left, bool right)
    {
        mGradationObject_L.IsActive = mArrowObject_L.IsActive = left;
        mGradationObject_R.IsActive = mArrowObject_R.IsActive = right;
    }

    private void OnClickIcon(int index)
    {
        if (mStateManager!.GetStateEnum() == MENU_BAR_STATE.OPENED) icons[index].Press(this);
    }

    private void CreateListIcon(int index, SceneObject cell)
    {
        var icon = cell.GetOrAdd<UIButtonMenuController>();
        icon.Initialize();
        // Reads Index at the press instead of capturing the parameter, so the cell follows
        // whatever place UpdateListIcon gave it last.
        icon.SetFuncButton(() => OnClickIcon(icon.Index));
        mListButtonMenuController.Add(icon);
    }

    private void UpdateListIcon(int index, SceneObject cell)
    {
        var icon = cell.Get<UIButtonMenuController>()!;
        var (name, picture, label, _, isBarred) = icons[index];
        cell.Name = "Menu_" + name;
        icon.Index = index;
        icon.SetIcon(UIManager.AtlasManager.GetSpriteFromEtcAtlas(picture), UIManager.GetCommonUIText(label));
        // Whether an icon is barred is decided when its cell is filled, not at the press.
        icon.SetButtonInteractable(!isBarred(Player));
    }
}
