namespace Quorel;

/// <summary>What is said to places in the ranking of the dice minigame.</summary>
public abstract class CFieldMinigame01RankMessageText : Table<CFieldMinigame01RankMessageText.SFieldMinigame01RankMessageText>
{
    public static TableRows<SFieldMinigame01RankMessageText> mFieldMinigame01RankMessageTextStructDic => Rows;

    public struct SFieldMinigame01RankMessageText
    {
        public int mMINIGAME01_RANK_MESSAGE_ID;
        public string? mMinigame01RankMessage;
    }
}
