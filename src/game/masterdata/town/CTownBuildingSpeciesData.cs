namespace Quorel;

/// <summary></summary>
public abstract class CTownBuildingSpeciesData : Table<CTownBuildingSpeciesData.STownBuildingSpeciesData>
{
    public static TableRows<STownBuildingSpeciesData> mTownBuildingSpeciesDataStructDic => Rows;

    public struct STownBuildingSpeciesData
    {
        public int mBUILDING_SPECIES_ID;
        public int mBuilding_Species_Num;
        [RefersTo<CTownBuildingSpeciesNameText>] public int mBuildingSpeciesNameID;
    }
}
