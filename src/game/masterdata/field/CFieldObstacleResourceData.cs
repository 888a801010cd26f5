namespace Quorel;

/// <summary></summary>
public abstract class CFieldObstacleResourceData : Table<CFieldObstacleResourceData.SFieldObstacleResourceData>
{
    public static TableRows<SFieldObstacleResourceData> mFieldObstacleResourceDataStructDic => Rows;

    public struct SFieldObstacleResourceData
    {
        public int mOBSTACLE_RESOURCE_ID;
        public string? mResourcePath;
    }
}
