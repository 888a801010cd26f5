/*
 * Ties each level of affection to the experience that leads onwards and to a name, and lets a row
 * report a name that doesn't match its level.
 */
namespace Quorel;

/// <summary>The levels of affection.</summary>
public abstract class CCharacterLovelityData : Table<CCharacterLovelityData.SCharacterLovelityData>
{
    public static TableRows<SCharacterLovelityData> mCharacterLovelityDataStructDic => Rows;

    public struct SCharacterLovelityData : ICheckedRow
    {
        [Dense, Within(0, 18)] public int mLOVELITY_TYPE_ID;

        /// <summary>What leads to the next level.</summary>
        [Within(1)] public int mLovelityNeedExp;

        [RefersTo<CCharacterLovelityNameText>] public int mLovelityNameID;
        public int mChapterId;
        public int mChapterIdEn;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            // Level 3 must point at name 3; name 4 would yield a fault, so levels and names can
            // only be renumbered together.
            if (mLovelityNameID != mLOVELITY_TYPE_ID)
                yield return (nameof(mLovelityNameID), "some windows take the level itself as its name");
        }
    }
}
