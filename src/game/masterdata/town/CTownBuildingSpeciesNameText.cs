/*
 * Pairs numbers with the names of building designs; CTownBuildingSpeciesData points at these rows
 * through mBuildingSpeciesNameID, a reference not marked OrNone.
 */
namespace Quorel;

/// <summary>The names of the designs of buildings.</summary>
public abstract class CTownBuildingSpeciesNameText : Table<CTownBuildingSpeciesNameText.STownBuildingSpeciesNameText>
{
    public static TableRows<STownBuildingSpeciesNameText> mTownBuildingSpeciesNameTextStructDic => Rows;

    public struct STownBuildingSpeciesNameText
    {
        public int mBUILDING_SPECIES_NAME_ID;
        public string? mBuildingSpeciesName;
    }
}
