namespace Quorel;

/// <summary>Rows that spread the things they want over pairs of columns: an item and how many of it.</summary>
internal static class ItemSlots
{
    public const string Fault = "an item without a number, or a number without an item";

    /// <summary>Whether each slot has an item and a number, or neither.</summary>
    public static bool AreWhole(params ReadOnlySpan<(int Item, int Number)> slots)
    {
        foreach (var (item, number) in slots)
        {
            if (item < 0 ? number != 0 : number < 1) return false;
        }
        return true;
    }

    /// <summary>What the slots hold that aren't empty.</summary>
    /// <param name="times">How often all of it is wanted.</param>
    public static List<UserItem> Read(int times, params ReadOnlySpan<(int Item, int Number)> slots)
    {
        var items = new List<UserItem>();
        foreach (var (item, number) in slots)
        {
            if (item >= 0 && number > 0) items.Add(new() { item_id = item, num = number * times });
        }
        return items;
    }
}
