/*
 * Counts up what the player, the spirits and the villagers have gained, as a chain of states that
 * OnStep drives through mStateManager. It needs Initialize first, then SetStatus and the Before
 * and After setters, and SetStatePlayer to start the count. PLAYER alternates with LEVEL_UP until
 * no level is left, SPIRIT waits for its rows, VILLAGER alternates with LOVE_LEVEL_UP, and
 * COMPLETE waits for the last touch. A touch during PLAYER or VILLAGER leads through PLAYER_SKIP
 * or VILLAGER_SKIP instead. The SetState methods do the work of entering a state; the Process
 * methods run while it lasts and choose the next one.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>
/// How a cleared stage has made everybody grow: first the player, level by level, then the spirits of the deck, then the villagers
/// who came along. A touch hurries each of the three.
/// </summary>
[Child("Player/Status/HP/Text_Title", Text = UI_TEXT_HP)]
[Child("Player/Status/ATK/Text_Title", Text = UI_TEXT_ATTACK_POWER)]
[Child("Player/Status/DEF/Text_Title", Text = UI_TEXT_DEFENCE_POWER)]
[Child("Player/Status/Cost/Text_Title", Text = UI_TEXT_COST_02)]
[Child("Spirit/Title/Text_Title", Text = UI_TEXT_FIELD_RESULT_SPIRIT)]
[Child("Villager/Title/Text_Title", Text = UI_TEXT_FIELD_RESULT_VILLAGER)]
public sealed class UIFieldResult02Controller : UIFieldResultController
{
    /// <summary>
    /// Names of animator states. SetTutorial plays one of them, and SetStateSpirit later compares
    /// the animator's state with OnlyPlayer to decide whether the rows get their turn, so both
    /// places must use the same names.
    /// </summary>
    private const string OnlyPlayer = "UI_Field_Result_02_Controller_PCOnly", Everybody = "UI_Field_Result_02_Controller_Normal";

    [Child] private readonly UIAnimator mAnimator = null!;
    [Child("Player/Name/Text_Name")] private readonly Text mTextName = null!;
    [Child("Player/Name/Text_Level")] private readonly Text mTextLevel = null!;
    [Child("Player/EXP/Text_Title")] private readonly Text mTextTitleExp = null!;
    [Child("Player/EXP/Text_EXP")] private readonly Text mTextExp = null!;
    [Child("Player/EXP/Gauge/Gauge_EXP")] private readonly Image mGaugeExp = null!;
    [Child("Player/EXP/Gauge/Text_ExperiencePoint")] private readonly Text mTextGaugeExp = null!;
    [Child("Player/Status/HP/Text_Num")] private readonly Text mTextHp = null!;
    [Child("Player/Status/ATK/Text_Num")] private readonly Text mTextAttackPower = null!;
    [Child("Player/Status/DEF/Text_Num")] private readonly Text mTextDefencePower = null!;
    [Child("Player/Status/Cost/Text_Num")] private readonly Text mTextSpiritPower = null!;
    [Child("Player/Sprite_TextLevelup")] private readonly SceneObject mPlayerLevelUpObject = null!;
    [Child("Spirit/Spirit_", Count = 3)] private readonly UIFieldResultSpiritController[] mArraySpiritController = null!;
    [Child("Villager/Villager_", Count = 2)] private readonly UIFieldResultVillagerController[] mArrayVillagerController = null!;

    /// <summary>Villagers whose new level the player hasn't heard of yet.</summary>
    private readonly Queue<int> mListLevelUpVillagerIndex = [];

    private readonly StateManager<RESULT_02_STATE> mStateManager = new();
    /// <summary>
    /// Exists only from Initialize on; the player's Before and After setters and SetStatePlayer all
    /// go through it.
    /// </summary>
    private GrowthGauge growth = null!;
    /// <summary>
    /// Kept from SetStatus because the queue holds row indices, while OpenLoveLevelUp needs the
    /// character's id for the icon.
    /// </summary>
    private int[] mArrayVillagerId = [];
    private Colour mDefaultFontColor;
    /// <summary>
    /// Filled by OpenLevelUp and read without a null check in CloseLevelUpAtTouch, so LEVEL_UP may
    /// only be entered once the window has been opened.
    /// </summary>
    private UILevelUpController? mUILevelUpController;
    private UILovelityLevelUpController? mUILovelityLevelUpController;

    public enum RESULT_02_STATE
    {
        NONE = -1,
        PLAYER = 0,
        LEVEL_UP = 1,
        PLAYER_SKIP = 2,
        SPIRIT = 3,
        VILLAGER = 4,
        LOVE_LEVEL_UP = 5,
        VILLAGER_SKIP = 6,
        COMPLETE = 7,
    }

    public override void Initialize()
    {
        base.Initialize();
        mStateManager.Initialize();
        mStateManager.RegistState(RESULT_02_STATE.PLAYER, ProcessPlayer);
        mStateManager.RegistState(RESULT_02_STATE.LEVEL_UP, ProcessLevelUp);
        mStateManager.RegistState(RESULT_02_STATE.PLAYER_SKIP, ProcessPlayerSkip);
        mStateManager.RegistState(RESULT_02_STATE.SPIRIT, ProcessSpirit);
        mStateManager.RegistState(RESULT_02_STATE.VILLAGER, ProcessVillager);
        mStateManager.RegistState(RESULT_02_STATE.LOVE_LEVEL_UP, ProcessLoveLevelUp);
        mStateManager.RegistState(RESULT_02_STATE.VILLAGER_SKIP, ProcessVillagerSkip);
        mStateManager.RegistState(RESULT_02_STATE.COMPLETE, ProcessComplete);
        mStateManager.SetInitState(RESULT_02_STATE.PLAYER);
        mTextTitleExp.Value = UIManager.GetCommonUIText(UI_TEXT_EXP) + UIManager.GetCommonUIText(ID_UI_TEXT_0001003);
        var gauge = mGaugeExp.Object.GetOrAdd<UIGaugeController>();
        gauge.Initialize(mGaugeExp);
        // The gauge asks the first function for the experience a level needs and the second for
        // the highest level. The rows hand in their own tables the same way, so all three kinds of
        // growth count alike.
        growth = new(gauge, static level => CPlayerLevelData.GetData(level).mNext, static () => DefineCommon.PLAYER_LEVEL_MAX);
        // Has to be read before ShowPlayer first runs, since that may recolour the text. The one
        // colour serves all four figures.
        mDefaultFontColor = mTextHp.Colour;
        mPlayerLevelUpObject.IsActive = false;
    }

    /// <summary>Shows the player alone while spirits and villagers don't come along yet.</summary>
    public void SetTutorial(bool b) => mAnimator.Play(b ? OnlyPlayer : Everybody);

    /// <param name="spirit_exp">What each spirit of the deck has received.</param>
    public void SetStatus(PlayerDataManager player_data_manager, FieldPlayerParameter field_player_param, int spirit_exp)
    {
        mTextName.Value = Text.Verbatim(player_data_manager.GetPlayerCharacterName());
        mTextExp.Value = Figures.Grouped(field_player_param.mExpGained);
        for (int i = 0; i < mArraySpiritController.Length; i++)
        {
            // The loop runs over the rows, so the deck needs an entry for each of the three. A
            // negative id means an empty place; 0 still counts as a spirit.
            int spirit = field_player_param.mArraySpirit[i].mSpiritId;
            mArraySpiritController[i].Object.IsActive = spirit >= 0;
            if (spirit >= 0) mArraySpiritController[i].SetStatus(spirit, spirit_exp);
        }
        mArrayVillagerId = field_player_param.mArrayFieldVillagerId;
        for (int i = 0; i < mArrayVillagerController.Length; i++)
        {
            // Here 0 means nobody as well, unlike the spirits above, where 0 is shown.
            int villager = mArrayVillagerId[i];
            mArrayVillagerController[i].Object.IsActive = villager > 0;
            if (villager > 0) mArrayVillagerController[i].SetStatus(villager);
        }
    }

    public void SetPlayerParamBefore(int level, int exp)
    {
        growth.SetBefore(level, exp);
        // Right after SetBefore the level shown is the starting one, so the figures appear in
        // their old state before anything counts.
        ShowPlayer();
        ShowMissing();
    }

    public void SetPlayerParamAfter(int level, int exp) => growth.SetAfter(level, exp);

    public void SetSpiritParamBefore(int[] array_level, int[] array_exp)
    {
        // Hidden rows get their values too. They ignore a level below 1, so an empty place can be
        // passed as 0 or -1, but the arrays still need an entry for each row.
        for (int i = 0; i < mArraySpiritController.Length; i++)
            mArraySpiritController[i].SetSpiritParamBefore(array_level[i], array_exp[i]);
    }

    public void SetSpiritParamAfter(int[] array_level, int[] array_exp)
    {
        for (int i = 0; i < mArraySpiritController.Length; i++)
            mArraySpiritController[i].SetSpiritParamAfter(array_level[i], array_exp[i]);
    }

    public void SetVillagerParamBefore(int[] array_level, int[] array_exp)
    {
        // Villager rows ignore only levels below 0, because 0 is a level they can have.
        for (int i = 0; i < mArrayVillagerController.Length; i++)
            mArrayVillagerController[i].SetVillagerParamBefore(array_level[i], array_exp[i]);
    }

    public void SetVillagerParamAfter(int[] array_level, int[] array_exp)
    {
        for (int i = 0; i < mArrayVillagerController.Length; i++)
            mArrayVillagerController[i].SetVillagerParamAfter(array_level[i], array_exp[i]);
    }

    /// <summary>Begins to count, or goes on behind a new level.</summary>
    public void SetStatePlayer()
    {
        // Reached at the start and again after every window for a single level. A player at the
        // highest level has nothing to count, so the gauge isn't run and the sound isn't started.
        if (growth.IsAtCap)
        {
            ShowMissing();
            SetStateSpirit();
            return;
        }
        growth.Run();
        StartCounting();
        mStateManager.SetNextState(RESULT_02_STATE.PLAYER);
    }

    protected override void OnStep() => mStateManager.Update();

    /// <summary>
    /// Every way out of PLAYER, SPIRIT and VILLAGER calls StopCounting; a new way out has to do so
    /// too, or the sound goes on into the next state.
    /// </summary>
    private static void StartCounting() => SoundManager.PlaySE(COMMON_SE_GAUGE_UP, true);

    private static void StopCounting() => SoundManager.StopSE(COMMON_SE_GAUGE_UP);

    private void ProcessPlayer()
    {
        // The touch is looked at before the gauge, so it still hurries the player in the very
        // frame in which the bar comes to rest.
        if (InputManager.IsClick(0))
        {
            StopCounting();
            SetStatePlayerSkip();
            return;
        }
        // Refreshed in each step, also in the one in which the bar stops, so the text ends on the
        // final figure.
        ShowMissing();
        if (growth.IsMoving) return;
        StopCounting();
        // The bar rests either at a full level or at the end of the gain. From level 3 to 5 this
        // opens a window for 3 to 4, then for 4 to 5, and goes to the spirits after the third run.
        if (growth.HasLevelsLeft) SetStateLevelUp();
        else SetStateSpirit();
    }

    private void SetStateLevelUp()
    {
        // Must come before LevelUp, which moves growth.Level on: from level 3 the window tells of
        // 3 to 4, but the other way round it would tell of 4 to 5.
        OpenLevelUp(growth.Level, growth.Level + 1);
        growth.LevelUp();
        mStateManager.SetNextState(RESULT_02_STATE.LEVEL_UP);
    }

    private void ProcessLevelUp()
    {
        if (!CloseLevelUpAtTouch()) return;
        // Goes through SetStatePlayer rather than straight to PLAYER, so that a level which has
        // just reached the cap ends the count.
        SetStatePlayer();
    }

    private void SetStatePlayerSkip()
    {
        // Asked before Finish, while growth still knows where the count stood. Hurried at level 4
        // on the way from 3 to 6, the player gets one window for 4 to 6; with no level left no
        // window opens.
        if (growth.HasLevelsLeft) OpenLevelUp(growth.Level, growth.LevelAfter);
        growth.Finish();
        mTextLevel.Value = UIManager.GetCommonUIText(UI_TEXT_LEVEL) + growth.Level;
        ShowMissing();
        mStateManager.SetNextState(RESULT_02_STATE.PLAYER_SKIP);
    }

    private void ProcessPlayerSkip()
    {
        // Without a window this holds at the first step, so the spirits follow at once. With one,
        // the touch closes it and a later step finds it closed.
        if (UIManager.IsClosed(UI_CALL_DEFINITION.LEVEL_UP)) SetStateSpirit();
        else CloseLevelUpAtTouch();
    }

    private void OpenLevelUp(int level_pre, int level_post)
    {
        mUILevelUpController = UIManager.Open<UILevelUpManager>()!.GetLevelUpController();
        mUILevelUpController.Open();
        mUILevelUpController.SetLevelUp(level_pre, level_post);
    }

    /// <summary>The player has seen the new level, and the values that came with it.</summary>
    private bool CloseLevelUpAtTouch()
    {
        if (!mUILevelUpController!.IsDismissed()) return false;
        // The figures change only now, so behind the open window the old ones stay until it has
        // been read.
        ShowPlayer();
        mPlayerLevelUpObject.IsActive = true;
        UIManager.Close(UI_CALL_DEFINITION.LEVEL_UP);
        return true;
    }

    private void ShowPlayer()
    {
        mTextLevel.Value = UIManager.GetCommonUIText(UI_TEXT_LEVEL) + growth.Level;
        // Compares with the level before the stage, not with the last one shown, so a figure that
        // rose at the first of several levels keeps its colour at the later ones.
        var (before, now) = (CPlayerLevelData.GetData(growth.LevelBefore), CPlayerLevelData.GetData(growth.Level));
        Show(mTextHp, before.mHp, now.mHp);
        Show(mTextAttackPower, before.mAtk, now.mAtk);
        Show(mTextDefencePower, before.mDef, now.mDef);
        Show(mTextSpiritPower, before.mCost, now.mCost);

        void Show(Text text, int old, int value)
        {
            text.Value = Figures.Grouped(value);
            text.Colour = old < value ? DefineColor.SPIRIT_PARAM_UP : mDefaultFontColor;
        }
    }

    private void ShowMissing() => mTextGaugeExp.Value = growth.IsAtCap
        ? UIManager.GetCommonUIText(ID_UI_TEXT_0004005) : UIManager.GetCommonUIText(ID_UI_TEXT_0000008) + growth.Missing;

    private void SetStateSpirit()
    {
        // In the tutorial neither spirits nor villagers have a turn, and the chain ends here.
        if (mAnimator.StateName == OnlyPlayer)
        {
            SetStateComplete();
            return;
        }
        foreach (var spirit in mArraySpiritController)
        {
            if (spirit.Object.IsActive) spirit.SetStateExp();
        }
        // Has to follow the loop: a spirit already at its highest level completes inside
        // SetStateExp, and that stops this same sound.
        StartCounting();
        mStateManager.SetNextState(RESULT_02_STATE.SPIRIT);
    }

    private void ProcessSpirit()
    {
        // No touch is read here, because each spirit row reads it itself and hurries its own
        // count. Hidden rows don't hold up the chain, and with none shown the villagers follow at
        // once.
        foreach (var spirit in mArraySpiritController)
        {
            if (spirit.Object.IsActive && !spirit.IsCompleted()) return;
        }
        StopCounting();
        SetStateVillager();
    }

    private void SetStateVillager()
    {
        foreach (var villager in mArrayVillagerController)
        {
            // This runs again after each round of windows, so rows that are done must be left out.
            // For the others SetStateExp also clears the level-up flag that was just told of.
            if (villager.Object.IsActive && !villager.IsCompleted()) villager.SetStateExp();
        }
        StartCounting();
        mStateManager.SetNextState(RESULT_02_STATE.VILLAGER);
    }

    private void ProcessVillager()
    {
        // Comes before the touch, so a level reached in this frame gets its own window and isn't
        // swallowed by the hurrying. Past this check the queue is empty.
        CollectLevelUps();
        if (mListLevelUpVillagerIndex.Count > 0)
        {
            StopCounting();
            SetStateLoveLevelUp();
            return;
        }
        if (InputManager.IsClick(0))
        {
            StopCounting();
            // Each row jumps to its end and raises its flag if levels were left. The second
            // collecting then queues just those rows, and one window tells of all the levels of
            // each.
            foreach (var villager in mArrayVillagerController) villager.SetStateSkip();
            CollectLevelUps();
            TellNextOfHurried();
            return;
        }
        foreach (var villager in mArrayVillagerController)
        {
            if (villager.Object.IsActive && !villager.IsCompleted()) return;
        }
        StopCounting();
        SetStateComplete();
    }

    private void CollectLevelUps()
    {
        for (int i = 0; i < mArrayVillagerController.Length; i++)
        {
            // The flag stays up until the row counts on or completes. Collecting twice in between
            // would queue the row twice, which is why LOVE_LEVEL_UP doesn't collect.
            if (mArrayVillagerController[i].mIsLevelUp) mListLevelUpVillagerIndex.Enqueue(i);
        }
    }

    /// <summary>Tells of a level that a villager has just reached; the others wait.</summary>
    private void SetStateLoveLevelUp()
    {
        // The row has already moved to its new level by itself, hence level - 1 as the old one: a
        // bar filled at 2 leaves the row at 3, and the window tells of 2 to 3.
        int index = mListLevelUpVillagerIndex.Dequeue(), level = mArrayVillagerController[index].GetLevelNow();
        OpenLoveLevelUp(index, level - 1, level);
        foreach (var villager in mArrayVillagerController)
        {
            // This halts the row that has grown as well as the others. SetStateVillager sets them
            // going again.
            if (!villager.IsCompleted()) villager.SetStateWait();
        }
        mStateManager.SetNextState(RESULT_02_STATE.LOVE_LEVEL_UP);
    }

    private void ProcessLoveLevelUp()
    {
        if (!UILovelityLevelUpManager.CloseWhenRead(mUILovelityLevelUpController)) return;
        // If both villagers reached a level in the same step, the second window follows the first,
        // and counting goes on only when the queue is empty.
        if (mListLevelUpVillagerIndex.Count == 0) SetStateVillager();
        else SetStateLoveLevelUp();
    }

    /// <summary>Tells of all levels at once that a hurried villager has reached; behind the last one everything is told.</summary>
    private void TellNextOfHurried()
    {
        if (!mListLevelUpVillagerIndex.TryDequeue(out int index))
        {
            SetStateComplete();
            return;
        }
        var villager = mArrayVillagerController[index];
        // Both levels are read before the rows complete, since completing finishes their growth.
        // Hurried at 2 on the way to 5, a villager gets one window for 2 to 5.
        OpenLoveLevelUp(index, villager.GetLevelNow(), villager.GetLevelAfter());
        mStateManager.SetNextState(RESULT_02_STATE.VILLAGER_SKIP);
    }

    private void ProcessVillagerSkip()
    {
        if (UILovelityLevelUpManager.CloseWhenRead(mUILovelityLevelUpController)) TellNextOfHurried();
    }

    private void OpenLoveLevelUp(int index, int past_level, int post_level)
    {
        mUILovelityLevelUpController =
            (UIManager.Open(UI_CALL_DEFINITION.LOVE_LEVEL_UP) as UILovelityLevelUpManager)?.GetLevelUpController();
        mUILovelityLevelUpController?.Open();
        mUILovelityLevelUpController?.SetCharacterIcon(mArrayVillagerId[index]);
        mUILovelityLevelUpController?.SetLevelUp(past_level, post_level);
    }

    private void SetStateComplete()
    {
        // Brings hurried villagers to their final texts, and finishes those who never counted
        // because the tutorial went past them.
        foreach (var villager in mArrayVillagerController) villager.SetStateComplete();
        Ground.ShowTouch(true);
        mStateManager.SetNextState(RESULT_02_STATE.COMPLETE);
    }

    private void ProcessComplete()
    {
        // Finish needs the action from SetFuncFinished. Without one it only logs an error, and the
        // window stays in this state.
        if (InputManager.IsClick(0)) Finish(COMMON_SE_ENTER_03);
    }
}
