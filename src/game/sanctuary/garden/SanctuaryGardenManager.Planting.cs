/*
 * Leads the player from an empty plot to a growing one. BeginSeedSelect opens the list,
 * SetStateSeedConfirm shows the chosen seed, and DecideSeed spends it and fills the plot. Two
 * timed states follow, first the effect and then the keeper's animation, before the game waits
 * again or the tutorial goes to sleep. The steps share mSelected, which ProcessWait sets
 * beforehand, and the sorted list behind the window.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.CItemShopSortCategoryData;
using static Quorel.DefineUI;
using static Quorel.SanctuaryPlot;

namespace Quorel;

/// <content>Choosing something to plant, and planting it.</content>
internal sealed partial class SanctuaryGardenManager
{
    /// <summary>How many plantings in a hundred bring twice as much.</summary>
    private const int GoodHarvestRate = 10;

    /// <summary>
    /// The sort categories offered here, in table order; mSelectedSortIndex is a position in this
    /// list and not a category. SetupSeeds only appends, so it must run once per manager.
    /// </summary>
    private readonly List<int> mListSortId = [];
    private UISanctuaryItemSelectController? mUISanctuaryItemSelectController;
    private List<PlayerItemParameter> mListItemParam = [];
    private int mSelectedSortIndex;
    private bool mIsDownSort;
    private float mTimeCount;

    private bool IsFarm => Place.District == DefineSanctuary.SANCTUARY_DISTRICT.FARM;

    /// <summary>
    /// The row number fits only because ProcessSort hands this same list to the window, so the two
    /// must be replaced together.
    /// </summary>
    private int SelectedSeed => mListItemParam[mUISanctuaryItemSelectController!.GetSelectedIndex()].mItemId;

    private void SetupSeeds()
    {
        foreach (var sort in mItemShopSortCategoryDataStructDic.Values)
        {
            if (IsFarm ? sort.mFlagFarm : sort.mFlagMine) mListSortId.Add(sort.mITEM_SORT_CATEGORY);
        }
    }

    /// <summary>Lets the player choose from the beginning.</summary>
    private void BeginSeedSelect()
    {
        // Starts over with the first order and no old selection, but keeps the sort direction.
        // Returning from the confirmation skips this method, so the order chosen there survives.
        mSelectedSortIndex = 0;
        mUISanctuaryItemSelectController?.ResetSelectedIndex();
        SetStateSeedSelect();
    }

    private void SetStateSeedSelect()
    {
        var window = UIManager.Open<UISanctuaryItemSelectManager>()!;
        window.GetWindowMenuController().SetReturn(UI_CALL_DEFINITION.FARM_AND_MINE_ITEM_SELECT, SetStateWait);
        // The tutorial offers no return button here or in the confirmation, so the player can only
        // go on to planting.
        window.GetWindowMenuController().SetReturnButton(!mIsTutorial);
        var list = mUISanctuaryItemSelectController = window.GetItemSelectController();
        list.Open();
        list.SetFuncToggleFavorite(static (b, item_id) =>
        {
            Player.SetItemFavorite(item_id, b);
            SoundManager.PlaySE(b ? COMMON_SE_FAVORITE : COMMON_SE_CANCEL);
        });
        list.SetFuncButtonConfirm(() =>
        {
            list.KeepScrollValue();
            UIManager.Close(UI_CALL_DEFINITION.FARM_AND_MINE_ITEM_SELECT);
            // This reads the selected row from the list after its window was closed, so the
            // controller field must not be cleared on closing.
            SetStateSeedConfirm();
            SoundManager.PlaySE(COMMON_SE_ENTER_01);
        });
        list.SetFuncButtonSort(OpenSortWindow);
        // Needs the controller assigned above, since ProcessSort fills the list through that
        // field.
        ProcessSort(mSelectedSortIndex, mIsDownSort);
        if (mIsTutorial) PointAt(list.GetFirstCell);
        SetEnableUI(false);
        SetEnableShortcuts(false);
        mStateManager.SetNextState(SANCTUARY_GARDEN_STATE.SEED_SELECT);
    }

    /// <param name="index">One of the orders that are offered.</param>
    private void ProcessSort(int index, bool is_down_sort)
    {
        mSelectedSortIndex = index;
        mIsDownSort = is_down_sort;
        if (index < 0 || index >= mListSortId.Count)
        {
            SystemLog.OutputLogError("ソート番号の指定が不正です.");
            return;
        }
        mListItemParam = Player.GetListItemParamByCategory(Garden.Seeds);
        if (!ItemOrders.Sort(mListItemParam, (ITEM_SORT_CATEGORY)mListSortId[index], is_down_sort))
        {
            SystemLog.OutputLogError("ソート項目の指定が不正です.");
            return;
        }
        mUISanctuaryItemSelectController!.SetStatus(mListItemParam, mListSortId[index], is_down_sort,
            IsFarm ? UI_TEXT_ITEM_LIST_NOTHING_07 : UI_TEXT_ITEM_LIST_NOTHING_08);
    }

    private void OpenSortWindow() =>
        SortPopup.AskOrder(mListSortId, ItemOrders.NameOf, mSelectedSortIndex, mIsDownSort, (index, is_down_sort) =>
        {
            // A row number means another seed once the order changes, so the selection is dropped
            // before sorting.
            mUISanctuaryItemSelectController!.ResetSelectedIndex();
            ProcessSort(index, is_down_sort);
        });

    private void SetStateSeedConfirm()
    {
        // Read once and captured, so that the seed described, shown and planted is the same one.
        int seed = SelectedSeed;
        var window = UIManager.Open<UISanctuaryItemConfirmManager>()!;
        window.GetWindowMenuController().SetReturn(UI_CALL_DEFINITION.FARM_AND_MINE_ITEM_CONFIRM, SetStateSeedSelect);
        window.GetWindowMenuController().SetReturnButton(!mIsTutorial);
        window.GetMessageSystemController().Describe(
            CItemDescriptionText.GetData(CItemData.GetData(seed).mItemDescriptionId).mItemDescription);
        var confirmation = window.GetItemConfirmController();
        confirmation.SetupSeed(seed, Place.District, () => DecideSeed(seed));
        if (mIsTutorial) PointAt(confirmation.GetButtonDecide);
        mStateManager.SetNextState(SANCTUARY_GARDEN_STATE.SEED_CONFIRM);
    }

    /// <summary>Plants a seed, once the server has taken it.</summary>
    private void DecideSeed(int seed)
    {
        var slot = mSelected;
        // A plot that already holds something is left alone, and no seed is spent on it.
        if (slot.State != GROWTH.EMPTY) return;
        if (mIsTutorial)
        {
            mTutorialManager.PointNoMore();
            // Given by the keeper, and unknown to the server.
            Player.RemoveItem(seed, 1);
            // The first planting is marked good without a draw, so the tutorial can show the
            // banner and a double harvest.
            Plant(isGood: true);
        }
        else
        {
            // The seed is consumed on the server first, and Plant runs only as the callback of
            // that request. The draw is made then too: 9 is a good harvest, 10 is not.
            Player.NetworkRequestHello(() => Player.NetworkRequestConsumeUserItems(
                [new() { item_id = seed, num = 1 }], () => Plant(Dice.Range(0, 100) < GoodHarvestRate)));
        }

        void Plant(bool isGood)
        {
            var growth = CItemGrowthData.GetData(CItemData.GetData(seed).mItemGrowthId);
            // The growth time is in minutes and the plot's times are in seconds: 90 minutes gives
            // Now + 5400. The long factor keeps the product from overflowing an int.
            slot.Plot = new(GROWTH.GROWING, seed, growth.mDestItemId1, Now, Now + growth.mGrowthTime * 60L, isGood);
            SetStateSeedDecideEffect();
        }
    }

    private void SetStateSeedDecideEffect()
    {
        UIManager.Close(UI_CALL_DEFINITION.FARM_AND_MINE_ITEM_CONFIRM);
        SetEnableShortcuts(false);
        SetEnableUI(false);
        mUIMenuBarController!.SetEnable(false);
        EffectManager.Play(Garden.Seed).Under(mSelected.Object);
        SoundManager.PlaySE(Garden.SoundGive);
        // ProcessSeedDecideEffect adds frame times to this, so a value left from the last planting
        // would cut the effect short.
        mTimeCount = 0;
        mStateManager.SetNextState(SANCTUARY_GARDEN_STATE.SEED_DECIDE_EFFECT);
    }

    private void ProcessSeedDecideEffect()
    {
        mTimeCount += Clock.FrameTime;
        if (mTimeCount < Garden.SeedSeconds) return;
        Keeper.SetStatePlant();
        SoundManager.PlaySE(Garden.SoundGrow);
        mStateManager.SetNextState(SANCTUARY_GARDEN_STATE.SEED_DECIDE_ANIMATION);
    }

    /// <summary>Waits for the keeper, unless the player is in a hurry.</summary>
    private void ProcessSeedDecideAnimation()
    {
        // Outside the tutorial a finger on the screen ends the wait early; in the tutorial the
        // keeper always finishes.
        if (Keeper.IsPlanting && (mIsTutorial || InputManager.GetTouchCount() == 0)) return;
        Keeper.SetStateWait();
        // The plot data has said GROWING since Plant, but the slot is told to start only now,
        // after the effect and the keeper.
        mSelected.StartGrowing();
        if (mIsTutorial) Sleep();
        else SetStateWait();
    }
}
