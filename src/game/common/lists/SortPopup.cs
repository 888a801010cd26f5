using static Quorel.UISortFilterController;

namespace Quorel;

/// <summary>Opens the popup in which a list is ordered or narrowed down. It closes by itself when the player has decided.</summary>
public static class SortPopup
{
    /// <summary>A kind of things as the popup shows it: its name and the name of its picture.</summary>
    public readonly record struct Kind(string? Name, string? Icon);

    /// <param name="selected">The present order's place among the orders.</param>
    public static void AskOrder(
        IReadOnlyList<int> orders, Func<int, string?> nameOf, int selected, bool isDown, ChangeSortDelegate decide)
    {
        if (Open() is not { } popup) return;
        popup.SetSort(decide, orders, selected, isDown);
        for (int i = 0; i < orders.Count; i++) popup.SetSortItemParam(i, nameOf(orders[i]) ?? "");
    }

    /// <summary>The same for orders that are numbered from 0 on.</summary>
    public static void AskOrder(int count, Func<int, string?> nameOf, int selected, bool isDown, ChangeSortDelegate decide) =>
        AskOrder([.. Enumerable.Range(0, count)], nameOf, selected, isDown, decide);

    /// <param name="kindAt">What stands at a place of the popup.</param>
    public static void AskKinds(int count, Func<int, Kind> kindAt, IReadOnlyCollection<int> selected, ChangeFilterDelegate decide)
    {
        if (Open() is not { } popup) return;
        popup.SetFilter(decide, count, selected);
        Name(popup, count, kindAt);
    }

    /// <summary>Asks for kinds of furniture and for their colours.</summary>
    public static void AskKindsAndColours(FilterOffer kinds, Func<int, Kind> kindAt, FilterOffer colours, Action decided)
    {
        if (Open() is not { } popup) return;
        popup.SetFilterColor((chosenKinds, chosenColours) =>
        {
            kinds.Choose(chosenKinds);
            colours.Choose(chosenColours);
            decided();
        }, kinds.Ids, kinds.Places, colours.Places);
        Name(popup, kinds.Ids.Count, kindAt);
    }

    private static UISortFilterController? Open() => UIManager.Open<UISortFilterManager>()?.GetSortFilterController();

    private static void Name(UISortFilterController popup, int count, Func<int, Kind> kindAt)
    {
        for (int i = 0; i < count; i++)
        {
            var (name, icon) = kindAt(i);
            popup.SetItemFilterItemParam(i, name ?? "", UIManager.AtlasManager.GetSpriteFromEtcAtlasByName(icon));
        }
    }
}
