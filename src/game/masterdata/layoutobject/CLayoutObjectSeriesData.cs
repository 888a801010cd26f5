namespace Quorel;

/// <summary></summary>
public abstract class CLayoutObjectSeriesData : Table<CLayoutObjectSeriesData.SLayoutObjectSeriesData>
{
    public static TableRows<SLayoutObjectSeriesData> mLayoutObjectSeriesDataStructDic => Rows;

    public struct SLayoutObjectSeriesData
    {
        public int mLAYOUT_OBJ_SERIES_ID;
        [RefersTo<CLayoutObjectSeriesNameText>] public int mLayoutObjSeriesNameId;
        public string? mIconAtlasName;
    }
}
