using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>
/// Recipes with their price and the time they take, in the list that shops have too. What the player lacks something for is
/// dimmed, but can be looked at.
/// </summary>
public sealed class UIHokoraRecipeSelectController : UIGoodsListController<int>
{
    private Action<bool, int>? mFuncFavorite;

    protected override string Title =>
        CPictureBookNameText.GetData(CPictureBookData.GetData((int)CPictureBookData.PICTURE_BOOK.RECIPE).mNameId).mName ?? "";

    /// <summary>Lays the list out for recipes.</summary>
    public void Open() => SetLayout("Sort_Filter", ID_UI_TEXT_0000005, [], static _ => default);

    /// <summary>Shows the list again as it was.</summary>
    public void ReOpen()
    {
        KeepScrollValue();
        Open();
        Fill(isFromStart: false, nothing: null);
    }

    /// <param name="select_recipe_id">Stands under the cursor if it is listed, else the first one does.</param>
    /// <param name="list_recipe_id">In the order in which they are shown.</param>
    public void SetStatus(
        int select_recipe_id, IReadOnlyList<int> list_recipe_id, int sort_id, bool is_down_sort, bool is_filter_all)
    {
        SetLabels(ShrineRecipes.NameOf(sort_id), is_down_sort, is_filter_all);
        Goods.Clear();
        Goods.AddRange(list_recipe_id);
        FillAt(Math.Max(0, Goods.IndexOf(select_recipe_id)), nothing: null);
    }

    public void SetFuncButtonConfirm(Action action) =>
        SetThingFunctions((recipe, isOn) => mFuncFavorite?.Invoke(isOn, Goods.IndexOf(recipe)), _ => action());

    public void SetFuncButtonSort(Action action) => Accessor.mButtonControllerSort.SetListenerOnClick(action);

    public void SetFuncButtonFilter(Action action) => Accessor.mButtonControllerFilter.SetListenerOnClick(action);

    /// <summary>Hears of a recipe that the player marks or unmarks, by its place in the list.</summary>
    public void SetFuncToggleFavorite(Action<bool, int> action) => mFuncFavorite = action;

    /// <summary>Whether the list may be chosen from and ordered; a tutorial wants it as it is.</summary>
    public void SetButtonSortInteractable(bool b)
    {
        Accessor.mButtonControllerSort.SetInteractable(b);
        Accessor.mButtonControllerFilter.SetInteractable(b);
    }

    public int GetSelectedIndex() => Selected;

    protected override string NameOf(int recipe, int index) => "Recipe" + recipe;

    protected override void Show(int recipe, UIItemListCommonContentController cell)
    {
        var growth = ShrineRecipes.GrowthOf(recipe);
        cell.SetRecipe(recipe);
        cell.SetAnimationRecipe();
        cell.SetTimeIconActive(true);
        cell.SetMoney(growth.mGrowthCost);
        cell.SetTime(growth.mGrowthTime);
        cell.SetFavorite(Player.IsFavoriteRecipe(recipe));

        bool canPay = Player.GetGold() >= growth.mGrowthCost, hasMaterials = true;
        foreach (var material in ShrineRecipes.MaterialsOf(recipe))
            hasMaterials &= Player.GetItemParamById(material.item_id).mCount >= material.num;
        if (canPay) cell.SetMoneyColorEnable();
        else cell.SetMoneyColorDisable();
        if (hasMaterials) cell.SetNameColorEnable();
        else cell.SetNameColorDisable();
        cell.SetIconColorDisable(!canPay || !hasMaterials);
    }
}
