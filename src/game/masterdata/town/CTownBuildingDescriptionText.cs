/*
 * Holds the texts that CTownBuildingData names by mBuildingDescriptionId; its check demands one
 * for MYHOME and VILLAGER, while other kinds may go without.
 */
namespace Quorel;

/// <summary>What the picture book says of buildings.</summary>
public abstract class CTownBuildingDescriptionText : Table<CTownBuildingDescriptionText.STownBuildingDescriptionText>
{
    public static TableRows<STownBuildingDescriptionText> mTownBuildingDescriptionTextStructDic => Rows;

    public struct STownBuildingDescriptionText
    {
        public int mTOWN_BUILDING_DESCRIPTION_ID;
        public string? mBuildingDescription;
    }
}
