/*
 * Keeps the series' names as texts under a number, by which mLayoutObjSeriesNameId in
 * CLayoutObjectSeriesData refers to them.
 */
namespace Quorel;

/// <summary>What the series are called.</summary>
public abstract class CLayoutObjectSeriesNameText : Table<CLayoutObjectSeriesNameText.SLayoutObjectSeriesNameText>
{
    public static TableRows<SLayoutObjectSeriesNameText> mLayoutObjectSeriesNameTextStructDic => Rows;

    public struct SLayoutObjectSeriesNameText
    {
        public int mLAYOUT_OBJ_SERIES_NAME_ID;
        public string? mLayoutObjectSeriesName;
    }
}
