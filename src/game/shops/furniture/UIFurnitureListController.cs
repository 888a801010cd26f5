/*
 * Turns the player's choice of tab, filters, series, colours and order into the cells of a
 * furniture list. SetFurnitureList writes the labels, then SetupList picks and sorts the pieces
 * and spreads them into pairs of piece and colour in Goods, and FillList shows them. Subclasses
 * decide through the two IsOffered methods and PriceOf what is offered and at what price. They
 * have to call SetLayout for the tabs as well.
 */
using System.Globalization;
using static Quorel.CFurnitureColorFilterCategoryData;
using static Quorel.CFurnitureShopSortCategoryData;
using static Quorel.CLayoutObjectTabCategoryData;

namespace Quorel;

/// <summary>
/// Furniture on shelves, a cell for each piece and colour. Shops and the player's own home offer it in different ways.
/// </summary>
public abstract class UIFurnitureListController : UIGoodsListController<(int Id, int Color)>
{
    /// <summary>Colours that a piece can have.</summary>
    private const int Looks = 4;

    /// <summary>
    /// Runs from 0 to one below MAX, which is the count of tabs and not a tab itself.
    /// </summary>
    private static readonly int[] tabs = [.. Enumerable.Range(0, (int)LAYOUT_OBJ_TAB_CATEGORY.MAX)];

    public static string NameOfSort(int sort_id) =>
        CFurnitureShopSortText.GetData(CFurnitureShopSortCategoryData.GetData(sort_id).mTextId).mSortName ?? "";

    protected abstract CCommonUiText.COMMON_UI_TEXT Nothing { get; }

    /// <inheritdoc cref="UIGoodsListController{T}.SetThingFunctions"/>
    public void SetPieceFunctions(Action<int, int, bool> favorite_func, Action<int, int> decide_func) => SetThingFunctions(
        (piece, isOn) => favorite_func(piece.Id, piece.Color, isOn), piece => decide_func(piece.Id, piece.Color));

    /// <param name="is_scroll_initialize">Begin with the first piece; else the list comes back as it was left.</param>
    public void SetFurnitureList(FurnitureChoice choice, bool is_scroll_initialize)
    {
        SetLabels(NameOfSort(choice.Sort), choice.IsDown, choice.IsAllKinds, choice.IsAllSeries);
        SetupList(choice);
        FillList(is_scroll_initialize);
    }

    protected virtual void FillList(bool isFromStart) => Fill(isFromStart, Nothing);

    protected void SetLayout(CCommonUiText.COMMON_UI_TEXT confirm) => SetLayout("Sort_Filter_Series", confirm, tabs, static tab =>
    {
        var row = CLayoutObjectTabCategoryData.GetData(tab);
        return (row.mIconAtlasName, CLayoutObjectTabNameText.GetData(row.mLayoutObjectTabNameId).mLayoutObjectTabName);
    });

    /// <summary>Whether a piece is offered here at all.</summary>
    protected abstract bool IsOffered(in CLayoutObjectData.SLayoutObjectData piece);

    /// <summary>Whether it is offered in this colour.</summary>
    protected virtual bool IsOffered(int piece, int colour) => Player.GetLayoutObjectNum(piece, colour) > 0;

    /// <summary>
    /// Used for the price on the cell and for sorting by price, so an override changes both
    /// together.
    /// </summary>
    protected virtual int PriceOf(in CLayoutObjectData.SLayoutObjectData piece) =>
        SalePrice.OfFurniture(piece.mLAYOUT_OBJ_ID);

    protected override void Show((int Id, int Color) thing, UIItemListCommonContentController cell)
    {
        var piece = CLayoutObjectData.GetData(thing.Id);
        cell.SetFurniture(thing.Id, thing.Color, true);
        cell.SetNum(Player.GetLayoutObjectNum(thing.Id, thing.Color));
        cell.SetSize(piece.mSizeX, piece.mSizeZ);
        cell.SetMoney(PriceOf(piece));
        cell.SetFavorite(Player.IsFavoriteFurniture(thing.Id, thing.Color));
        // Greys out a piece of which each one owned in this colour stands in a room, and also one
        // of which none is owned. Subclasses may set it otherwise after this call.
        cell.SetIconColorDisable(!IsFree(thing));
    }

    /// <summary>Whether any of them stands in no room.</summary>
    protected static bool IsFree((int Id, int Color) thing) =>
        Player.GetLayoutObjectNumNotIncludedPlaced(thing.Id, thing.Color) > 0;

    private void SetupList(FurnitureChoice choice)
    {
        // The choice holds numbers of filter rows, while pieces carry an object category, so the
        // rows are translated once before the loop.
        var categories = choice.Filters.ConvertAll(filter => CFurnitureShopFilterCategoryData.GetData(filter).mObjectCategory);
        var pieces = new List<int>();
        foreach (var piece in CLayoutObjectData.mLayoutObjectDataStructDic.Values)
        {
            int tab = CLayoutObjectCategoryData.GetData(piece.mObjectCategory).mLayoutObjectTabCategory;
            // A piece must pass each of these tests. An empty choice of filters or of series
            // therefore lists nothing, rather than everything.
            if (piece.mResourceId >= 0 && piece.mLayoutObjectNameId >= 0
                && (choice.Tab == (int)LAYOUT_OBJ_TAB_CATEGORY.ALL || choice.Tab == tab)
                && categories.Contains(piece.mObjectCategory) && choice.Series.Contains(piece.mLayoutObjSeriesId)
                && IsOffered(piece)) pieces.Add(piece.mLAYOUT_OBJ_ID);
        }
        // Sorted before the colours are spread out, so the colours of one piece stay side by side,
        // from 0 upwards. A sort without an order leaves the pieces as the table gives them.
        if (OrderOf((FURNITURE_SORT_CATEGORY)choice.Sort, choice.IsDown) is { } order) pieces.Sort(order);
        Goods.Clear();
        foreach (int piece in pieces)
        {
            for (int colour = 0; colour < Looks; colour++)
            {
                // Colour 0 gets through in two ways, by its own colour or by NOMAL; colours 1 to 3
                // only by their own.
                bool isWanted = choice.Colours.Contains(UIManager.ColourOf(piece, colour))
                    || (colour == 0 && choice.Colours.Contains((int)FURNITURE_COLOR_FILTER_CATEGORY.NOMAL));
                if (isWanted && IsOffered(piece, colour)) Goods.Add((piece, colour));
            }
        }
    }

    /// <summary>Pieces alike stand in the order of their numbers.</summary>
    private Comparison<int>? OrderOf(FURNITURE_SORT_CATEGORY sort, bool isDown)
    {
        // DEFAULT and APPEAR apply the sign to the piece numbers too, so they turn round
        // completely. The other orders apply it to the difference alone and leave ties rising.
        int sign = isDown ? -1 : 1;
        return sort switch
        {
            FURNITURE_SORT_CATEGORY.DEFAULT => (a, b) => sign * a.CompareTo(b),
            FURNITURE_SORT_CATEGORY.APPEAR => (a, b) =>
                sign * (OfferedSince(a), a).CompareTo((OfferedSince(b), b)),
            FURNITURE_SORT_CATEGORY.GET => (a, b) => Then(TimeOf(a).CompareTo(TimeOf(b)), a, b),
            FURNITURE_SORT_CATEGORY.PRICE => (a, b) =>
                Then(PriceOf(CLayoutObjectData.GetData(a)).CompareTo(PriceOf(CLayoutObjectData.GetData(b))), a, b),
            FURNITURE_SORT_CATEGORY.NAME => (a, b) =>
                Then(string.Compare(KanaOf(a), KanaOf(b), CultureInfo.CurrentCulture, default), a, b),
            FURNITURE_SORT_CATEGORY.MAKABLE => (a, b) =>
                Then(FurnitureCraft.CanMake(b).CompareTo(FurnitureCraft.CanMake(a)), a, b),
            FURNITURE_SORT_CATEGORY.FAVORITE => (a, b) =>
                Then(Player.IsFavoriteFurnitureAnyColor(b).CompareTo(Player.IsFavoriteFurnitureAnyColor(a)), a, b),
            _ => null,
        };

        // List.Sort doesn't keep equal elements in place, so ties need an order of their own. With
        // 3 and 7 as favourites and 5 not, rising gives 3, 7, 5 and falling gives 5, 3, 7.
        int Then(int difference, int a, int b) => difference != 0 ? sign * difference : a.CompareTo(b);

        // A piece without a recorded time counts as -1 and so comes before those with one when
        // rising.
        static long OfferedSince(int id) => Player.GetDictionaryDisplayStartTimeFurniture().GetValueOrDefault(id, -1);

        // Goes by colour 0 alone, as the order is made for pieces and not for single colours. If
        // none is owned in it, the piece counts as -1.
        static long TimeOf(int id) => Player.GetLayoutObjectNum(id, 0) > 0 ? Player.GetFurnitureTimeGetLast(id, 0) : -1;

        // Names are compared by their kana and not by the text shown. A missing kana is null,
        // which string.Compare puts before any text.
        static string? KanaOf(int id) =>
            CLayoutObjectKanaText.GetData(CLayoutObjectData.GetData(id).mLayoutObjectKanaId).mLayoutObjectKana;
    }
}
