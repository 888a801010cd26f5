namespace Quorel;

/// <summary>The designs of buildings, one of which each villager likes best.</summary>
public abstract class CTownBuildingSpeciesData : Table<CTownBuildingSpeciesData.STownBuildingSpeciesData>
{
    public static TableRows<STownBuildingSpeciesData> mTownBuildingSpeciesDataStructDic => Rows;

    public struct STownBuildingSpeciesData
    {
        [Dense(1)] public int mBUILDING_SPECIES_ID;
        public int mBuilding_Species_Num;
        [RefersTo<CTownBuildingSpeciesNameText>] public int mBuildingSpeciesNameID;
    }
}
