namespace Quorel;

/// <summary></summary>
public abstract class CRecipeResourceData : Table<CRecipeResourceData.SRecipeResourceData>
{
    public static TableRows<SRecipeResourceData> mRecipeResourceDataStructDic => Rows;

    public struct SRecipeResourceData
    {
        public int mRECIPE_ICON_ID;
        public string? mAtlasName;
    }
}
