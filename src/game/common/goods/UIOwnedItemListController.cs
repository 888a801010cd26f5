using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>Things that the player has, in the list that shops have too, to choose one of them for something.</summary>
public abstract class UIOwnedItemListController : UIGoodsListController<PlayerItemParameter>
{
    private Action<bool, int>? mFuncFavorite;
    private bool isFresh = true;

    /// <summary>Lays the list out for things that are owned.</summary>
    public void Open() => SetLayout("Sort", ID_UI_TEXT_0000005, [], static _ => default);

    /// <summary>Fills the list, in the order given.</summary>
    /// <param name="nothing">What an empty list says.</param>
    public void SetStatus(
        List<PlayerItemParameter> list_item_param, int sort_id, bool is_down_sort, CCommonUiText.COMMON_UI_TEXT nothing)
    {
        SetLabels(ItemOrders.NameOf(sort_id), is_down_sort, isAll: true);
        Goods.Clear();
        Goods.AddRange(list_item_param);
        Fill(isFresh || Selected >= Goods.Count, nothing);
        isFresh = false;
    }

    public int GetSelectedIndex() => Selected;

    /// <summary>Lets the next filling begin with the first entry.</summary>
    public void ResetSelectedIndex() => isFresh = true;

    public void SetFuncButtonConfirm(Action action) =>
        SetThingFunctions((item, isOn) => mFuncFavorite?.Invoke(isOn, item.mItemId), _ => action());

    public void SetFuncButtonSort(Action action) => Accessor.mButtonControllerSort.SetListenerOnClick(action);

    /// <summary>Hears of an item that the player marks or unmarks.</summary>
    public void SetFuncToggleFavorite(Action<bool, int> action) => mFuncFavorite = action;

    protected override string NameOf(PlayerItemParameter item, int index) => "icon" + item.mItemId;

    protected override void Show(PlayerItemParameter item, UIItemListCommonContentController cell)
    {
        cell.SetAnimationHave();
        cell.SetItem(item.mItemId);
        cell.SetNum(item.mCount);
        cell.SetFavorite(Player.IsFavoriteItem(item.mItemId));
    }
}
