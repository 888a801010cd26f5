using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>The one form in which all windows write amounts and lengths of time.</summary>
internal static class Figures
{
    /// <summary>Like "Honey tea ×2".</summary>
    public static string Counted(string? name, long count) => $"{name} {UIManager.GetCommonUIText(ID_UI_TEXT_0001004)}{count}";

    /// <summary>So many of so many, like "7 / 12"; also what the player has of what it takes.</summary>
    public static string OutOf(int count, int whole) => $"{count} {UIManager.GetCommonUIText(ID_UI_TEXT_0001001)} {whole}";

    /// <summary>Coins, points or places in a ranking, like "1,860".</summary>
    public static string Grouped(long number) => number.ToString("#,0");

    /// <summary>Hours, minutes and seconds, like "00:05:00"; all 0 when no time is left.</summary>
    public static string Time(long seconds)
    {
        seconds = Math.Max(0, seconds);
        return $"{seconds / 3600:00}:{seconds / 60 % 60:00}:{seconds % 60:00}";
    }

    /// <summary>A wait that is yet to begin, as its clock will show it.</summary>
    public static string Minutes(int minutes) => Time(minutes * 60L);
}
