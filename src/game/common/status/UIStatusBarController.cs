/*
 * Draws level, experience and gold from mParam and moves them step by step towards mParamAfter.
 * OnStep runs the state manager, whose current state does one frame of work. Experience alternates
 * between EXP_MOVE and LEVEL_UP until mLevelUpCount is used up, then rests in WAIT; gold runs in
 * MONEY_MOVE and rests there too. There is one current state, so a caller starts the second count
 * only when IsWait says that the first is over. Initialize must come before all of this.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>
/// The strip at the top with the player's level, experience and gold, and the buttons for photos and settings. It counts gains
/// and payments: <see cref="SetStatus"/> shows the record before, <see cref="SetStatusAfter"/> takes the one after, then the
/// count is started. A tap ends each step of it at once.
/// </summary>
[Template(DefineResource.PATH_PREFAB_UI_COMMON + "UI_StatusBar")]
public sealed class UIStatusBarController : UIWindowController
{
    /// <summary>Frames that a large sum of gold takes.</summary>
    private const int CountFrames = 30;

    private readonly PlayerPhotoWindowManager mPlayerPhotoWindowManager = new();
    private readonly PlayerConfigurationManager mPlayerConfigurationManager = new();
    private StateManager<STATUS_BAR_STATE>? mStateManager;
    /// <summary>
    /// mParam is what the bar shows now and changes during a count; mParamAfter is the goal and
    /// stays fixed until the next SetStatusAfter.
    /// </summary>
    private StatusBarParam mParam, mParamAfter;
    private UILevelUpController? mUILevelUpController;
    [Child("Level/Text_Level")] private readonly Text mTextLevel = null!;
    [Child("Level/Base_ExpGauge/Gauge_Exp")] private readonly Image mGauge = null!;
    [Child("Level/Base_ExpGauge/Gauge_Exp")] private readonly UIGaugeController mGaugeControllerExp = null!;
    [Child("Level/Base_ExpGauge/Text_ExperiencePoint")] private readonly Text mTextExpGauge = null!;
    [Child("Money/Text_Money")] private readonly Text mTextMoney = null!;
    [Child("Button_Photo", Sound = COMMON_SE_CAMERA_SHUTTER)] private readonly UIButtonController mButtonControllerPhoto = null!;
    [Child("Button_Configuration", Sound = COMMON_SE_ENTER_01)]
    private readonly UIButtonController mButtonControllerConfiguration = null!;
    /// <summary>
    /// The speed is signed: negative while gold is being paid. The count holds the level-ups that
    /// have not been shown yet.
    /// </summary>
    private int mMoneySpeed, mLevelUpCount;
    private Action? mFuncOpen, mFuncClose;

    public enum STATUS_BAR_STATE
    {
        NONE = 0,
        WAIT = 1,
        EXP_MOVE = 2,
        LEVEL_UP = 3,
        MONEY_MOVE = 4,
    }

    /// <summary>What the bar shows.</summary>
    /// <param name="mExp">Experience within the level.</param>
    /// <param name="mNext">Experience that the level needs.</param>
    public record struct StatusBarParam(int mLevel, int mExp, int mNext, int mGold)
    {
        /// <summary>
        /// Copies the numbers out of the record, so later changes to the player don't move the bar
        /// before a count does. The experience needed comes from the level table, not from the
        /// player.
        /// </summary>
        public StatusBarParam(PlayerData player)
            : this(player.mLevel, player.mExp, CPlayerLevelData.GetData(player.mLevel).mNext, player.mGold) { }
    }

    public override void Initialize()
    {
        base.Initialize();
        mGaugeControllerExp.Initialize(mGauge);
        mPlayerConfigurationManager.Initialize();
        mButtonControllerPhoto.SetListenerOnClick(OpenPhoto);
        mButtonControllerConfiguration.SetListenerOnClick(OpenConfiguration);
        mMoneySpeed = -1;
        mFuncOpen = mFuncClose = null;
        // A repeated call renews listeners and clears the actions, but the states are registered
        // only once and the current one is kept.
        if (mStateManager is not null) return;
        mStateManager = new();
        mStateManager.Initialize();
        mStateManager.RegistState(STATUS_BAR_STATE.WAIT, static () => { });
        mStateManager.RegistState(STATUS_BAR_STATE.EXP_MOVE, ProcessExpMove);
        mStateManager.RegistState(STATUS_BAR_STATE.LEVEL_UP, ProcessLevelUp);
        mStateManager.RegistState(STATUS_BAR_STATE.MONEY_MOVE, ProcessMoneyMove);
        mStateManager.SetInitState(STATUS_BAR_STATE.WAIT);
    }

    public void SetStatus(PlayerData player_data)
    {
        mParam = new(player_data);
        ShowLevel();
        ShowExperienceLeft(mParam.mNext - mParam.mExp);
        mGaugeControllerExp.SetValueNow(mParam.mExp);
        mGaugeControllerExp.SetValueMax(mParam.mNext);
        // Comes after the experience text and the gauge values, because at the highest level it
        // replaces them.
        CheckLevelMax(mParam.mLevel);
        UpdateMoney();
    }

    public void SetStatusAfter(PlayerData player_data_after)
    {
        mParamAfter = new(player_data_after);
        // Measured from the level on show, so SetStatus must have run before. From level 3 to 5
        // gives 2, which means two full gauges and two level windows.
        mLevelUpCount = mParamAfter.mLevel - mParam.mLevel;
        int step = (mParamAfter.mGold - mParam.mGold) / CountFrames;
        // Whole division gives 0 for a difference under 30, and 1 takes its place so that the
        // count moves. A gain of 3000 runs at 100 a frame, one of 20 at 1 a frame. A payment of 20
        // also gets 1, which ProcessMoneyMove sees as past the goal and so finishes in its first
        // frame.
        mMoneySpeed = step == 0 ? 1 : step;
    }

    public void SetStateExpMove()
    {
        // With a level still to gain, the gauge fills to the end of the present level; otherwise
        // it stops at the final experience. SetStateLevelUp lowers the count before ProcessLevelUp
        // calls this again, so each round sees the right case.
        bool isLevelUp = mLevelUpCount > 0;
        mGaugeControllerExp.SetValueGoal(isLevelUp ? mParam.mNext : mParamAfter.mExp);
        mGaugeControllerExp.SetValueMax(isLevelUp ? mParam.mNext : mParamAfter.mNext);
        mGaugeControllerExp.SetStateMoving();
        mStateManager!.SetNextState(STATUS_BAR_STATE.EXP_MOVE);
    }

    public void SetStateMoneyMove() => mStateManager!.SetNextState(STATUS_BAR_STATE.MONEY_MOVE);

    /// <summary>Lets the coins roll to what the player has now, if the bar is there.</summary>
    public static void CountMoney()
    {
        if (UIManager.GetStatusBar().Get<UIStatusBarController>() is not { } bar) return;
        // SetStatus is left out on purpose of the count: the coins start from the gold that the
        // bar last showed.
        bar.SetStatusAfter(PlayerManager.GetPlayerDataManager()!.GetPlayerData());
        bar.SetStateMoneyMove();
    }

    public void SetStateWait() => mStateManager!.SetNextState(STATUS_BAR_STATE.WAIT);

    public bool IsWait() => mStateManager!.GetStateEnum() == STATUS_BAR_STATE.WAIT;

    /// <summary>How full the gauge is, 0 to 1.</summary>
    public float GetExpGaugeRate() => mGauge.Fill;

    public string GetExpGaugeText() => mTextExpGauge.Value;

    /// <summary>Gold that a frame adds.</summary>
    public int GetMoneySpeed() => mMoneySpeed;

    public void SetButtonPhotoInteractable(bool b) => mButtonControllerPhoto.SetInteractable(b);

    public void SetButtonConfigurationInteractable(bool b) => mButtonControllerConfiguration.SetInteractable(b);

    public void SetButtonsInteractable(bool b)
    {
        SetButtonPhotoInteractable(b);
        SetButtonConfigurationInteractable(b);
    }

    /// <summary>Shows the bar over a scene, with the player's present level and gold.</summary>
    /// <param name="open">Runs before a window opens from the bar.</param>
    /// <param name="close">Runs when that window has closed.</param>
    public static UIStatusBarController Show(Action open, Action close)
    {
        var bar = UIManager.GetStatusBar();
        bar.IsActive = true;
        var controller = bar.Get<UIStatusBarController>()!;
        controller.SetFuncOpen(open);
        controller.SetFuncClose(close);
        controller.SetStatus(PlayerManager.GetPlayerDataManager()!.GetPlayerData());
        return controller;
    }

    /// <summary>Runs before a window opens from the bar.</summary>
    public void SetFuncOpen(Action? action) => mFuncOpen = action;

    /// <summary>Runs when that window has closed.</summary>
    public void SetFuncClose(Action? action) => mFuncClose = action;

    /// <summary>Shows that there is no next level, if that is so.</summary>
    public void CheckLevelMax(int level)
    {
        // Below the highest level nothing is touched, so callers can use this after any update.
        if (level < DefineCommon.PLAYER_LEVEL_MAX) return;
        mTextExpGauge.Value = UIManager.GetCommonUIText(ID_UI_TEXT_0004005);
        // A maximum and a goal of 1 make a full gauge, whatever the experience is.
        mGaugeControllerExp.SetValueMax(1);
        mGaugeControllerExp.SetValueGoal(1);
        mGaugeControllerExp.SetFinished();
    }

    public void UpdateMoney() => mTextMoney.Value = mParam.mGold.ToStringMoney();

    protected override void OnStep() => mStateManager?.Update();

    private void ProcessExpMove()
    {
        if (InputManager.IsClick(0))
        {
            // A tap finishes only the present stretch of the gauge; a level window that follows
            // still waits to be dismissed.
            CheckLevelMax(mParamAfter.mLevel);
            mGaugeControllerExp.SetFinished();
        }
        if (mGaugeControllerExp.IsMoving())
        {
            // While the gauge moves, the text follows it: with 100 needed and the gauge at 40.7,
            // the value is cut to 40 and 60 is shown.
            ShowExperienceLeft(mParam.mNext - (int)mGaugeControllerExp.GetValueNow());
        }
        else if (mLevelUpCount > 0)
        {
            ShowExperienceLeft(0);
            SetStateLevelUp();
        }
        else
        {
            ShowExperienceLeft(mParamAfter.mNext - mParamAfter.mExp);
            CheckLevelMax(mParamAfter.mLevel);
            SetStateWait();
        }
    }

    private void SetStateLevelUp()
    {
        int level = mParam.mLevel + 1;
        // The new level starts empty with its own need, which the next stretch of the gauge uses.
        // The level text still shows the old number until ProcessLevelUp calls ShowLevel.
        mParam = mParam with { mLevel = level, mExp = 0, mNext = CPlayerLevelData.GetData(level).mNext };
        mUILevelUpController = UIManager.Open<UILevelUpManager>()?.GetLevelUpController();
        mUILevelUpController?.Open();
        mUILevelUpController?.SetLevelUp(level - 1, level);
        mLevelUpCount--;
        mGaugeControllerExp.SetStateWait();
        mStateManager!.SetNextState(STATUS_BAR_STATE.LEVEL_UP);
    }

    private void ProcessLevelUp()
    {
        // Waits each frame while the level window exists and hasn't been dismissed; without a
        // window the count goes on at once.
        if (mUILevelUpController.Exists() && !mUILevelUpController.IsDismissed()) return;
        ShowLevel();
        // The gauge is emptied before SetStateExpMove, so the next stretch starts from 0 and not
        // from the full gauge of the old level.
        mGaugeControllerExp.SetValueNow(0);
        UIManager.Close(UI_CALL_DEFINITION.LEVEL_UP);
        SetStateExpMove();
    }

    private void ProcessMoneyMove()
    {
        // A tap takes the whole remaining difference as one step.
        int step = InputManager.IsClick(0) ? mParamAfter.mGold - mParam.mGold : mMoneySpeed;
        int beyond = mParam.mGold + step - mParamAfter.mGold;
        // Multiplying by the sign makes one test serve both directions. Paying at -100 with 50
        // left gives -50 times -1, which is above 0, so the gold is set exactly to the goal.
        // Landing exactly on the goal gives 0, and the state then ends one frame later.
        if (beyond * Math.Sign(mMoneySpeed) > 0)
        {
            mParam.mGold = mParamAfter.mGold;
            SetStateWait();
        }
        else
        {
            mParam.mGold += step;
        }
        UpdateMoney();
    }

    private void ShowLevel() => mTextLevel.Value = UIManager.GetCommonUIText(UI_TEXT_LEVEL) + mParam.mLevel;

    private void ShowExperienceLeft(int experience) =>
        mTextExpGauge.Value = UIManager.GetCommonUIText(ID_UI_TEXT_0000008) + experience;

    private void OpenPhoto()
    {
        mFuncOpen?.Invoke();
        // The action is handed over at each tap, so one set after Initialize still reaches the
        // window.
        mPlayerPhotoWindowManager.SetFuncClosed(mFuncClose);
        mPlayerPhotoWindowManager.Open(true, SceneStateManager.GetSceneLevel() == DefineScene.SCENE.SANCTUARY);
    }

    private void OpenConfiguration()
    {
        mFuncOpen?.Invoke();
        mPlayerConfigurationManager.Open();
        mPlayerConfigurationManager.SetFuncClosed(mFuncClose);
    }
}
