/*
 * Gathers the landmarks that the player owns as pairs of id and colour and shows them in the
 * shared goods list. SetAnimation lays the list out, SetFunctions connects the actions, and
 * SetFurnitureList collects the pairs and fills it. Show, OnSelected and CanTake supply what the
 * base class needs to know about a single pair.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>
/// The landmarks that the player owns, in each of their colours, in the list that shops have too. One that stands somewhere
/// already can only be looked at; -1 stands for none.
/// </summary>
public sealed class UISimbolShoppingController : UIGoodsListController<(int Id, int Color)>
{
    private Action<int, int>? mChangeSelectingFurnitureDelegate;

    protected override string Title => UIManager.GetCommonUIText(ID_UI_TEXT_0508012);

    /// <summary>Lays the list out for landmarks.</summary>
    public void SetAnimation() => SetLayout("None", ID_UI_TEXT_0000020, [], static _ => default);

    /// <summary>Each action gets a landmark and its colour; -1 stands for none.</summary>
    public void SetFunctions(
        Action<int, int> change_select_func, Action<int, int, bool> favorite_func, Action<int, int> decide_func)
    {
        mChangeSelectingFurnitureDelegate = change_select_func;
        SetThingFunctions(
            (piece, isOn) => favorite_func(piece.Id, piece.Color, isOn), piece => decide_func(piece.Id, piece.Color));
    }

    /// <summary>Fills the list.</summary>
    public void SetFurnitureList()
    {
        SetupList();
        FillAndSelect(isFromStart: true, UI_TEXT_ITEM_LIST_NOTHING_06);
    }

    protected override void Show((int Id, int Color) thing, UIItemListCommonContentController cell)
    {
        cell.SetAnimationHave();
        cell.SetFurniture(thing.Id, thing.Color, false);
        if (thing.Id < 0) cell.SetNumNone();
        else cell.SetNum(Player.GetLayoutObjectNum(thing.Id, thing.Color));
        cell.SetFavoriteEnable(thing.Id >= 0);
        cell.SetFavorite(Player.IsFavoriteFurniture(thing.Id, thing.Color));
        // Greys out what CanTake refuses, so look and rule cannot drift apart.
        cell.SetIconColorDisable(!CanTake(thing));
    }

    protected override void OnSelected((int Id, int Color) thing) => mChangeSelectingFurnitureDelegate?.Invoke(thing.Id, thing.Color);

    /// <summary>
    /// Pieces already placed do not count: with one owned and one placed this is 0, and the
    /// landmark can only be looked at. The entry for none can be taken whatever is owned.
    /// </summary>
    protected override bool CanTake((int Id, int Color) thing) =>
        thing.Id < 0 || Player.GetLayoutObjectNumNotIncludedPlaced(thing.Id, thing.Color) > 0;

    private void SetupList()
    {
        Goods.Clear();
        Player.GetFurnitureLayoutTown(out int symbol);
        // None is offered first, and only while a symbol stands that could be removed.
        if (symbol >= 0) Goods.Add((-1, 0));
        var newestFirst = CLayoutObjectData.mLayoutObjectDataStructDic.Values.OrderByDescending(static row => row.mLAYOUT_OBJ_ID);
        foreach (var landmark in newestFirst)
        {
            // Leaves out what is no landmark, has no resource or name, or belongs to a chapter
            // that is not open yet.
            if (landmark.mObjectCategory != (int)CLayoutObjectCategoryData.LAYOUT_OBJ_CATEGORY.LANDMARK
                || landmark.mResourceId < 0 || landmark.mLayoutObjectNameId < 0
                || !Chapter.IsOpen(landmark.mChapterId, landmark.mChapterIdEn)) continue;
            // Each owned colour is an entry of its own: colours 0 and 2 of landmark 7 give (7, 0)
            // and (7, 2).
            for (int color = 0; color < PlayerDataManager.FURNITURE_COLOR_NUM; color++)
            {
                if (Player.GetLayoutObjectNum(landmark.mLAYOUT_OBJ_ID, color) > 0) Goods.Add((landmark.mLAYOUT_OBJ_ID, color));
            }
        }
    }
}
