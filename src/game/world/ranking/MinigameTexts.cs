/*
 * Builds the title, last day, rank and score texts from table rows and common UI texts, so that
 * the ranking, prize and reward windows word them alike.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>What all windows of a minigame's ranking say alike.</summary>
internal static class MinigameTexts
{
    public static string Title(int minigame_id)
    {
        int title = CFieldStageMinigameData.GetData(minigame_id).mMinigameTitleNameId;
        return CFieldMinigameTitleNameText.GetData(title).mMinigameTitleName ?? "";
    }

    /// <summary>The last day of a minigame.</summary>
    public static string LastDay(int minigame_id)
    {
        // The last two digits are the day and the two before them the month; higher digits are
        // dropped. 1205 gives 12 and 5, without a leading zero.
        int day = CFieldStageMinigameData.GetData(minigame_id).mDisplayEndDay;
        return day % 10000 / 100 + UIManager.GetCommonUIText(ID_UI_TEXT_0403018)
            + day % 100 + UIManager.GetCommonUIText(ID_UI_TEXT_0403019);
    }

    public static string Rank(long rank) => Figures.Grouped(rank) + UIManager.GetCommonUIText(ID_UI_TEXT_0602004);

    public static string Score(long score) => Figures.Grouped(score) + UIManager.GetCommonUIText(ID_UI_TEXT_0602013);
}
