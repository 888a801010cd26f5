namespace Quorel;

/// <summary></summary>
public abstract class CItemResourceData : Table<CItemResourceData.SItemResourceData>
{
    public static TableRows<SItemResourceData> mItemResourceDataStructDic => Rows;

    public struct SItemResourceData
    {
        public int mITEM_ICON_ID;
        public string? mAtlasName;
    }
}
