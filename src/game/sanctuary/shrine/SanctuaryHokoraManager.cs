/*
 * Runs the shrine as a state machine in which WAIT takes the touches, and the state of the touched
 * flower decides whether the recipes open, its time is shown or its spirit is woken. Planting
 * leads from SetStateRecipeSelect over SetStateRecipeConfirm to DecideRecipe, which asks the
 * server before Plant writes the new plot. mSelected keeps the touched flower for the steps that
 * follow. The tutorial takes the same path, but hands its own handlers to the windows. Initialize
 * has to register the states before Begin enters WAIT and UpdateGame drives them.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.DefineUI;
using static Quorel.SanctuaryPlot;

namespace Quorel;

/// <summary>
/// The shrine: the player plants a recipe in one of three flowers, waits until the flower opens, and wakes the spirit in it.
/// </summary>
internal sealed partial class SanctuaryHokoraManager() : SanctuaryDistrictManager(SanctuaryPlace.Shrine)
{
    private readonly StateManager<SANCTUARY_HOKORA_STATE> mStateManager = new();
    /// <summary>
    /// Created by Initialize for a real visit only; in an event it stays null.
    /// </summary>
    private ShrineRecipes mRecipes = null!;

    /// <summary>The recipe that is looked at.</summary>
    private int mSelectedRecipeId = -1;

    /// <summary>
    /// CONNECTING, RECIPE_SELECT, RECIPE_CONFIRM, ITEM_GIFT, TIME_ITEM and OTHER_UI have empty
    /// handlers. Nothing happens in them frame by frame, so a callback from the server or a window
    /// has to set the next state.
    /// </summary>
    public enum SANCTUARY_HOKORA_STATE
    {
        /// <summary>The server is asked.</summary>
        CONNECTING = 0,

        LOADING = 1,
        WAIT = 3,
        RECIPE_SELECT = 4,
        RECIPE_CONFIRM = 5,
        SUMMONING = 6,
        SUMMONED = 7,
        SPIRIT_CONFIRM = 8,
        ITEM_GIFT = 9,
        TIME_ITEM = 10,
        OTHER_UI = 11,
    }

    public override void LoadResource()
    {
        base.LoadResource();
        EffectResourceManager.Load(SanctuarySlotController.FlowerGrowth);
        EffectResourceManager.Load(CEffectDefine.EFFECT_ENUM.UI_POWER_UP_NORMAL);
        UIManager.RequestTemplate(SanctuarySlotController.IconTemplate, stays: false);
        UIManager.RequestTemplate(DefineResource.PATH_PREFAB_UI_SPIRIT + "UI_Spirit_Capture", stays: false);
        UIManager.RequestTemplate(DefineResource.PATH_PREFAB_UI_COMMON + "UI_Button_Photo", stays: true);
        UIManager.Load(UI_CALL_DEFINITION.HOKORA_RECIPE_SELECT);
        UIManager.Load(UI_CALL_DEFINITION.HOKORA_RECIPE_CONFIRM);
        ObtainedItem.Load();
    }

    public override void Initialize(SceneObject root, bool isEvent)
    {
        mStateManager.Initialize();
        mStateManager.RegistState(SANCTUARY_HOKORA_STATE.CONNECTING, static () => { });
        mStateManager.RegistState(SANCTUARY_HOKORA_STATE.LOADING, ProcessLoading);
        mStateManager.RegistState(SANCTUARY_HOKORA_STATE.WAIT, ProcessWait);
        mStateManager.RegistState(SANCTUARY_HOKORA_STATE.RECIPE_SELECT, static () => { });
        mStateManager.RegistState(SANCTUARY_HOKORA_STATE.RECIPE_CONFIRM, static () => { });
        mStateManager.RegistState(SANCTUARY_HOKORA_STATE.SUMMONING, ProcessSummoning);
        mStateManager.RegistState(SANCTUARY_HOKORA_STATE.SUMMONED, ProcessSummoned);
        mStateManager.RegistState(SANCTUARY_HOKORA_STATE.SPIRIT_CONFIRM, ProcessSpiritConfirm);
        mStateManager.RegistState(SANCTUARY_HOKORA_STATE.ITEM_GIFT, static () => { });
        mStateManager.RegistState(SANCTUARY_HOKORA_STATE.TIME_ITEM, static () => { });
        mStateManager.RegistState(SANCTUARY_HOKORA_STATE.OTHER_UI, static () => { });
        mStateManager.SetInitState(SANCTUARY_HOKORA_STATE.WAIT);
        // The flag for this page is set together with the others at the end of the tutorial, in
        // Resumption, so a player who breaks off earlier begins again. It is read before
        // base.Initialize, so that whatever runs in there already finds the right value.
        mIsTutorial = !isEvent && !Player.IsTutorialComplete(CTutorialData.TUTORIAL_TYPE.TUTORIAL_HOKORA_01);
        base.Initialize(root, isEvent);
        if (isEvent)
        {
            // Nobody lets a backdrop begin.
            SetNowTime();
            return;
        }
        mRecipes = new();
        SetupSummoning();
    }

    public override void Begin()
    {
        SetNowTime();
        // Comes before the quest check, which is given SetStateOtherUI. If WAIT were set
        // afterwards, it could replace OTHER_UI and let flowers be touched behind another window.
        SetStateWait();
        if (mIsTutorial) BeginTutorial();
        else mUIMenuBarController!.CheckRePlayQuest(SetStateOtherUI);
    }

    public override void UpdateGame()
    {
        mStateManager.Update();
        if (mIsTutorial) TutorialUpdate();
        base.UpdateGame();
    }

    public override void ResumeTime() => SetNowTime();

    protected override void SetStateWait()
    {
        // The tutorial keeps the general UI locked, but the shortcuts are enabled in either case,
        // because the step SHORTEN needs the flower's shortcut button.
        SetEnableUI(!mIsTutorial);
        SetEnableShortcuts(true);
        mStateManager.SetNextState(SANCTUARY_HOKORA_STATE.WAIT);
    }

    protected override void SetStateOtherUI()
    {
        SetEnableUI(false);
        SetEnableShortcuts(false);
        // Has an effect only in the step OPEN_SPIRITS. It moves the tutorial to MAKE_DECK, which
        // Resumption requires before it shows the last explanation.
        if (mIsTutorial) LookAtSpirits();
        mStateManager.SetNextState(SANCTUARY_HOKORA_STATE.OTHER_UI);
    }

    protected override void SetStateTimeItem()
    {
        // The tutorial's handler takes the hourglass and shortens the plot locally, without a
        // request to the server.
        var dialog = AskForHourglass(mIsTutorial ? ShortenInTutorial : ProcessShortcutTime);
        if (mIsTutorial) PointAt(dialog.GetButtonLeftOK);
        mStateManager.SetNextState(SANCTUARY_HOKORA_STATE.TIME_ITEM);
    }

    private void ProcessWait()
    {
        // The checks run from left to right, so the ray is cast only after a click, and a click
        // that hits no flower leaves everything as it was.
        if (IsLessonBusy || !InputManager.IsClick(0) || !TouchFunctions.GetTouchedRaycastHit(out var hit)
            || hit.Object.Get<SanctuarySlotController>() is not { } flower) return;
        if (mIsTutorial)
        {
            // Each step accepts a single flower: in WAKE_SECOND, for example, only the one with
            // index 2 gets through, and touches on the others are dropped before mSelected
            // changes.
            if (!IsNextInTutorial(flower)) return;
            // A flower that grows only shows its time, and the lesson stays where it is.
            if (flower.State != GROWTH.GROWING) mTutorialManager.PointNoMore();
        }
        mSelected = flower;
        switch (flower.State)
        {
            case GROWTH.SEALED:
                SystemLog.OutputLogMessage("まだ開放されていません");
                break;
            case GROWTH.EMPTY:
                SetStateRecipeSelect(true);
                SoundManager.PlaySE(COMMON_SE_ENTER_01);
                break;
            case GROWTH.GROWING:
                // The state stays WAIT, so another flower can be touched right away.
                flower.SetTimeObjectActive(true);
                break;
            case GROWTH.COMPLETE:
                SetStateSummoning();
                break;
            default:
                SystemLog.OutputLogMessage("当たった花のステートが分かりません");
                break;
        }
    }

    /// <param name="is_open">False for the way back from a recipe to the list as it was.</param>
    private void SetStateRecipeSelect(bool is_open)
    {
        var window = UIManager.Open<UIHokoraRecipeSelectManager>()!;
        var list = window.GetRecipeSelectController();
        window.GetWindowMenuController().SetReturn(UI_CALL_DEFINITION.HOKORA_RECIPE_SELECT, SetStateWait);
        window.GetWindowMenuController().SetReturnButton(!mIsTutorial);
        if (is_open)
        {
            list.Open();
            list.SetFuncToggleFavorite(mRecipes.ProcessChangeFavorite);
            list.SetFuncButtonConfirm(() =>
            {
                SetStateRecipeConfirm();
                SoundManager.PlaySE(COMMON_SE_ENTER_01);
            });
            list.SetFuncButtonSort(mRecipes.OpenSortWindow);
            list.SetFuncButtonFilter(mRecipes.OpenFilterWindow);
            list.SetButtonSortInteractable(!mIsTutorial);
            // Has to be set before OpenRecipe, which sorts the list and passes it to View. With
            // View still null, the sorted recipes would be shown nowhere and no error would tell
            // of it.
            mRecipes.View = list;
            mRecipes.OpenRecipe();
        }
        else
        {
            list.ReOpen();
        }
        if (mIsTutorial) PointAt(list.GetFirstCell);
        SetEnableUI(false);
        SetEnableShortcuts(false);
        mStateManager.SetNextState(SANCTUARY_HOKORA_STATE.RECIPE_SELECT);
    }

    private void SetStateRecipeConfirm()
    {
        // The list shows Recipes in their own order, so the selected index is also the position
        // here: index 2 means the third recipe shown. It is read while the list window is still
        // open. The tutorial takes its fixed recipe, whichever cell was chosen.
        mSelectedRecipeId = mIsTutorial ? TutorialRecipe : mRecipes.Recipes[mRecipes.View!.GetSelectedIndex()];
        UIManager.Close(UI_CALL_DEFINITION.HOKORA_RECIPE_SELECT);
        var window = UIManager.Open<UIHokoraRecipeConfirmManager>()!;
        var recipe = window.GetRecipeConfirmController();
        recipe.SetFuncButtonCreate(mIsTutorial ? PlantInTutorial : DecideRecipe);
        recipe.SetStatus(Player, mSelectedRecipeId);
        window.GetWindowMenuController().SetReturn(UI_CALL_DEFINITION.HOKORA_RECIPE_CONFIRM, () => SetStateRecipeSelect(false));
        window.GetWindowMenuController().SetReturnButton(!mIsTutorial);
        int description = CRecipeData.GetData(mSelectedRecipeId).mRecipeDescriptionId;
        window.GetMessageSystemController().Describe(CRecipeDescriptionText.GetData(description).mRecipeDescription);
        if (mIsTutorial) PointAt(recipe.GetButtonCreate);
        mStateManager.SetNextState(SANCTUARY_HOKORA_STATE.RECIPE_CONFIRM);
    }

    /// <summary>Plants the recipe, once the server has taken the materials.</summary>
    private void DecideRecipe()
    {
        // Flower and recipe are kept in locals because the callback runs later and must plant what
        // was confirmed, even if the fields have changed by then.
        var flower = mSelected;
        if (flower.State != GROWTH.EMPTY) return;
        int recipe = mSelectedRecipeId;
        Player.NetworkRequestConsumeUserItems(ShrineRecipes.MaterialsOf(recipe), () =>
        {
            UIManager.Close(UI_CALL_DEFINITION.HOKORA_RECIPE_CONFIRM);
            // The spirit is drawn now and stored in the plot, so it is settled long before the
            // flower opens; SetStateSummoning only reads it.
            Plant(flower, recipe, ShrineRecipes.DecideSpirit(recipe));
            SetStateWait();
        });
    }

    /// <summary>
    /// Shared by DecideRecipe and PlantInTutorial. Both deal with the materials beforehand, while
    /// the gold is taken here.
    /// </summary>
    private void Plant(SanctuarySlotController flower, int recipe, int spirit)
    {
        var growth = ShrineRecipes.GrowthOf(recipe);
        Player.DecreaseGold(growth.mGrowthCost);
        // Growth is given in minutes and the plot's times are in seconds, so 29 minutes end at Now
        // + 1740. The factor 60L makes the product a long.
        flower.Plot = new(GROWTH.GROWING, recipe, spirit, Now, Now + growth.mGrowthTime * 60L, false);
        // The order MAKE in ShrineRecipes sorts by this time, with the latest planted first.
        Player.SetRecipeCookTimeLast(recipe);
        // Comes after DecreaseGold, so that the status bar counts the reduced sum.
        UIStatusBarController.CountMoney();
        flower.SetIconImage(recipe);
        flower.StartGrowing();
        SoundManager.PlaySE(COMMON_SE_CREATE_SPIRIT);
    }
}
