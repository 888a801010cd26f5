/*
 * Joins the title and the text of each tip, which are separate rows of the same table,
 * CTipsPageText.
 */
namespace Quorel;

/// <summary>The tips of the loading screen, which shows any of them.</summary>
public abstract class CTipsData : Table<CTipsData.STipsData>
{
    public static TableRows<STipsData> mTipsDataStructDic => Rows;

    /// <summary>
    /// Values start at 0, one below the number in the name: ID_TIPS_001 is 0, ID_TIPS_028 is 27,
    /// and MAX is 28, the number of tips.
    /// </summary>
    public enum TIPS_ID
    {
        ID_TIPS_001,
        ID_TIPS_002,
        ID_TIPS_003,
        ID_TIPS_004,
        ID_TIPS_005,
        ID_TIPS_006,
        ID_TIPS_007,
        ID_TIPS_008,
        ID_TIPS_009,
        ID_TIPS_010,
        ID_TIPS_011,
        ID_TIPS_012,
        ID_TIPS_013,
        ID_TIPS_014,
        ID_TIPS_015,
        ID_TIPS_016,
        ID_TIPS_017,
        ID_TIPS_018,
        ID_TIPS_019,
        ID_TIPS_020,
        ID_TIPS_021,
        ID_TIPS_022,
        ID_TIPS_023,
        ID_TIPS_024,
        ID_TIPS_025,
        ID_TIPS_026,
        ID_TIPS_027,
        ID_TIPS_028,
        MAX,
    }

    public struct STipsData
    {
        [Dense] public int mTIPS_ID;
        /// <summary>
        /// Title and text share one range of IDs, so a mix-up of the two columns would still refer
        /// to rows that exist.
        /// </summary>
        [RefersTo<CTipsPageText>] public int mTipsTitleTextId;
        [RefersTo<CTipsPageText>] public int mTipsPageTextId;
    }
}
