/*
 * Declares the table of effect colours, each with an ID, an optional name and three whole-number
 * channels.
 */
namespace Quorel;

/// <summary>The colours in which actions show their effects.</summary>
public abstract class CEffectColorData : Table<CEffectColorData.SEffectColorData>
{
    public static TableRows<SEffectColorData> mEffectColorDataStructDic => Rows;

    public struct SEffectColorData
    {
        public int mEFFECT_COLOR_ID;
        [OrNone] public string? mName;
        /// <summary>
        /// Full strength is 255, not 1, and no column holds transparency.
        /// </summary>
        [Within(0, 255)] public int mRed;
        [Within(0, 255)] public int mGreen;
        [Within(0, 255)] public int mBlue;
    }
}
