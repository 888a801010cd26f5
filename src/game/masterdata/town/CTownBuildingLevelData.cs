namespace Quorel;

/// <summary>How fast a villager's friendship grows, by the level of the villager's house; 0 is for those who have none.</summary>
public abstract class CTownBuildingLevelData : Table<CTownBuildingLevelData.STownBuildingLevelData>
{
    public static TableRows<STownBuildingLevelData> mTownBuildingLevelDataStructDic => Rows;

    public struct STownBuildingLevelData
    {
        [Dense] public int mTOWN_BUILDING_LEVEL_ID;
        [Within(0)] public float mNormalRate;

        /// <summary>In a house of the design that the villager likes best.</summary>
        [Within(0)] public float mFavoriteRate;
    }
}
