namespace Quorel;

/// <summary></summary>
public abstract class CFieldDicePointMinigame01Data : Table<CFieldDicePointMinigame01Data.SFieldDicePointMinigame01Data>
{
    public static TableRows<SFieldDicePointMinigame01Data> mFieldDicePointMinigame01DataStructDic => Rows;

    public struct SFieldDicePointMinigame01Data
    {
        public int mDICE_POINT_MINIGAME;
        public int mAppearTurn;
        public int mAppearInterval;
        public int mDisappearInterval;
    }
}
