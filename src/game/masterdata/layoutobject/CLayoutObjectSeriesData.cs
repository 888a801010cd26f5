namespace Quorel;

/// <summary>Layout objects that belong together.</summary>
public abstract class CLayoutObjectSeriesData : Table<CLayoutObjectSeriesData.SLayoutObjectSeriesData>
{
    public static TableRows<SLayoutObjectSeriesData> mLayoutObjectSeriesDataStructDic => Rows;

    public struct SLayoutObjectSeriesData
    {
        public int mLAYOUT_OBJ_SERIES_ID;
        [RefersTo<CLayoutObjectSeriesNameText>] public int mLayoutObjSeriesNameId;

        /// <summary>In any of the atlases of layout objects.</summary>
        public string? mIconAtlasName;
    }
}
