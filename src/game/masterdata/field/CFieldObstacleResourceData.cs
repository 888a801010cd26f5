namespace Quorel;

/// <summary>The things that stand in the way on a board. The key is ground x 100000 + obstacle x 100 + season.</summary>
public abstract class CFieldObstacleResourceData : Table<CFieldObstacleResourceData.SFieldObstacleResourceData>
{
    public static TableRows<SFieldObstacleResourceData> mFieldObstacleResourceDataStructDic => Rows;

    public struct SFieldObstacleResourceData
    {
        public int mOBSTACLE_RESOURCE_ID;
        [Asset<SceneObject>] public string? mResourcePath;
    }
}
