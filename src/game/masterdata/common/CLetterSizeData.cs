namespace Quorel;

/// <summary>How wide letters are, to fit English names into the cells of lists.</summary>
public abstract class CLetterSizeData : Table<CLetterSizeData.SLetterSizeData>
{
    public static TableRows<SLetterSizeData> mLetterSizeDataStructDic => Rows;

    public struct SLetterSizeData : ICheckedRow
    {
        public int mLETTER_ID;

        /// <summary>Only its first character counts.</summary>
        [OrNone] public string? mLetter;

        /// <summary>At the font size of the names, in the units of the cell.</summary>
        [Within(0)] public float mLength;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            foreach (var other in tables.Rows<SLetterSizeData>().Values)
            {
                if (other.mLETTER_ID < mLETTER_ID && other.mLetter is [var first, ..] && mLetter is [var letter, ..] && first == letter)
                {
                    yield return (nameof(mLetter), $"row {other.mLETTER_ID} has this letter already");
                }
            }
        }
    }
}
