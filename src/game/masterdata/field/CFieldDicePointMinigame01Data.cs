namespace Quorel;

/// <summary>When dice lie on the board of the dice minigame. Each row is one place, which comes and goes.</summary>
public abstract class CFieldDicePointMinigame01Data : Table<CFieldDicePointMinigame01Data.SFieldDicePointMinigame01Data>
{
    public static TableRows<SFieldDicePointMinigame01Data> mFieldDicePointMinigame01DataStructDic => Rows;

    public struct SFieldDicePointMinigame01Data
    {
        public int mDICE_POINT_MINIGAME;
        [Within(1)] public int mAppearTurn;
        [Within(1)] public int mAppearInterval;

        /// <summary>0 where it goes at the end of the turn in which it came.</summary>
        [Within(0)] public int mDisappearInterval;
    }
}
