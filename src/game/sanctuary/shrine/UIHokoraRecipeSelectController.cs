using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>
/// Recipes with their price and the time they take, in the list that shops have too. What the player lacks something for is
/// dimmed, but can be looked at. A touch chooses one, a second touch or the button takes it.
/// </summary>
public sealed class UIHokoraRecipeSelectController : UIWindowController
{
    private readonly List<UIItemListCommonContentController> mListItemContentController = [];
    private UIItemListCommonAccessor mAccessor = null!;
    private IReadOnlyList<int> mListRecipeId = [];
    private Action? mFuncDecide;
    private Action<bool, int>? mFuncFavorite;
    private int mSelectedIndex;

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    public override void Initialize()
    {
        base.Initialize();
        mAccessor = Object.GetOrAdd<UIItemListCommonAccessor>();
        mAccessor.mUITableViewMultiController.Initialize();
    }

    /// <summary>Lays the list out for recipes.</summary>
    public void Open()
    {
        mAccessor.mAnimator.Play("UI_ItemList_Common_Controller_Sort_Filter");
        mAccessor.mTextConfirm.Value = UIManager.GetCommonUIText(ID_UI_TEXT_0000005);
        foreach (var tab in mAccessor.mListToggleControllerTab) tab.Object.IsActive = false;
    }

    /// <summary>Shows the list again as it was.</summary>
    public void ReOpen()
    {
        float position = mAccessor.mUITableViewMultiController.GetScrollPos();
        Open();
        Fill();
        mAccessor.mUITableViewMultiController.SetScrollPos(position);
    }

    /// <param name="select_recipe_id">Stands under the cursor if it is listed, else the first one does.</param>
    /// <param name="list_recipe_id">In the order in which they are shown.</param>
    public void SetStatus(
        int select_recipe_id, IReadOnlyList<int> list_recipe_id, int sort_id, bool is_down_sort, bool is_filter_all)
    {
        mAccessor.mTextSort.Value = ShrineRecipes.NameOf(sort_id) + " "
            + UIManager.GetCommonUIText(is_down_sort ? UI_TEXT_SORT_FILTER_SORT_DOWN_2 : UI_TEXT_SORT_FILTER_SORT_UP_2);
        mAccessor.mTextFilter.Value =
            UIManager.GetCommonUIText(is_filter_all ? UI_TEXT_ITEM_LIST_FILTER_ALL : UI_TEXT_ITEM_LIST_FILTER);
        mListRecipeId = list_recipe_id;
        mSelectedIndex = 0;
        for (int i = 0; i < list_recipe_id.Count; i++)
        {
            if (list_recipe_id[i] == select_recipe_id) mSelectedIndex = i;
        }
        Fill();
    }

    public void SetFuncButtonConfirm(Action action)
    {
        mFuncDecide = action;
        mAccessor.mButtonControllerConfirm.SetListenerOnClick(Decide);
    }

    public void SetFuncButtonSort(Action action) => mAccessor.mButtonControllerSort.SetListenerOnClick(action);

    public void SetFuncButtonFilter(Action action) => mAccessor.mButtonControllerFilter.SetListenerOnClick(action);

    /// <summary>Hears of a recipe that the player marks or unmarks, by its place in the list.</summary>
    public void SetFuncToggleFavorite(Action<bool, int> action) => mFuncFavorite = action;

    /// <summary>Whether the list may be chosen from and ordered; a tutorial wants it as it is.</summary>
    public void SetButtonSortInteractable(bool b)
    {
        mAccessor.mButtonControllerSort.SetInteractable(b);
        mAccessor.mButtonControllerFilter.SetInteractable(b);
    }

    public int GetSelectedIndex() => mSelectedIndex;

    /// <summary>What a tutorial points at.</summary>
    internal SceneObject? GetFirstCell() => mListItemContentController.Count > 0 ? mListItemContentController[0].Object : null;

    // Another window may fill the same list next.
    protected override void OnDisabled() => mListItemContentController.Clear();

    private void Fill()
    {
        mListItemContentController.Clear();
        mAccessor.mUITableViewMultiController.Setup(CreateRecipeList, UpdateRecepeList);
        mAccessor.mUITableViewMultiController.SetData(mListRecipeId.Count, mSelectedIndex);
        mAccessor.mTextNothing.Object.IsActive = false;
        mAccessor.mButtonControllerConfirm.SetInteractable(mListRecipeId.Count > 0);
    }

    private void CreateRecipeList(int index, SceneObject cell)
    {
        var content = cell.GetOrAdd<UIItemListCommonContentController>();
        content.Initialize();
        mListItemContentController.Add(content);
    }

    private void UpdateRecepeList(int index, SceneObject cell)
    {
        int recipe = mListRecipeId[index];
        var growth = ShrineRecipes.GrowthOf(recipe);
        var content = cell.Get<UIItemListCommonContentController>()!;
        cell.Name = "Recipe" + recipe;
        content.SetRecipe(recipe);
        content.SetAnimationSell();
        content.SetTimeIconActive(true);
        content.SetMoney(growth.mGrowthCost);
        content.SetTime(growth.mGrowthTime);
        content.SetIndex(index);
        content.SetFavorite(Player.IsFavoriteRecipe(recipe));
        content.SetCursorEnable(index == mSelectedIndex);
        content.SetButtonEventListener(() => Touch(content));
        content.SetFavoriteFuncOnValueChanged(isOn => mFuncFavorite?.Invoke(isOn, content.GetIndex()));

        bool canPay = Player.GetGold() >= growth.mGrowthCost, hasMaterials = true;
        foreach (var material in ShrineRecipes.MaterialsOf(recipe))
            hasMaterials &= Player.GetItemParamById(material.item_id).mCount >= material.num;
        if (canPay) content.SetMoneyColorEnable();
        else content.SetMoneyColorDisable();
        if (hasMaterials) content.SetNameColorEnable();
        else content.SetNameColorDisable();
        content.SetIconColorDisable(!canPay || !hasMaterials);
    }

    private void Decide()
    {
        if (mListRecipeId.Count > 0) mFuncDecide?.Invoke();
    }

    private void Touch(UIItemListCommonContentController touched)
    {
        if (touched.GetIndex() == mSelectedIndex)
        {
            Decide();
            return;
        }
        mSelectedIndex = touched.GetIndex();
        foreach (var content in mListItemContentController) content.SetCursorEnable(content.Is(touched));
        SoundManager.PlaySE(COMMON_SE_CURSOR_01);
    }
}
