namespace Quorel;

/// <summary>What monsters, trees and chests give: each thing has its chance in percent, and the rest is nothing.</summary>
public static class Drops
{
    /// <returns>An item, or -1.</returns>
    public static int Draw(params ReadOnlySpan<(int Item, int Chance)> drops)
    {
        int roll = Dice.Range(0, 100);
        foreach (var (item, chance) in drops)
        {
            if (roll < chance) return item;
            roll -= chance;
        }
        return -1;
    }
}
