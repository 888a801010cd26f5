namespace Quorel;

/// <summary>What each level of the player needs and gives.</summary>
public abstract class CPlayerLevelData : Table<CPlayerLevelData.SPlayerLevelData>
{
    public static TableRows<SPlayerLevelData> mPlayerLevelDataStructDic => Rows;

    public struct SPlayerLevelData
    {
        [Dense(1), Named(MaxLevel)] public int mPLAYER_LEVEL_ID;

        /// <summary>Experience from here to the next level; it counts from 0 in each.</summary>
        [Within(1)] public int mNext;

        [Within(1)] public int mHp;
        public int mAtk;
        public int mDef;

        /// <summary>How much the spirits of a deck may cost together.</summary>
        [Within(1)] public int mCost;
    }

    /// <summary>The highest level.</summary>
    public const int MaxLevel = 150;
}
