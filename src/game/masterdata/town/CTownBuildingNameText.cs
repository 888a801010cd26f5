/*
 * Pairs numbers with the names of buildings; the rows are reached through
 * mTownBuildingNameTextStructDic, which passes on the base table's Rows.
 */
namespace Quorel;

/// <summary>The names of buildings.</summary>
public abstract class CTownBuildingNameText : Table<CTownBuildingNameText.STownBuildingNameText>
{
    public static TableRows<STownBuildingNameText> mTownBuildingNameTextStructDic => Rows;

    public struct STownBuildingNameText
    {
        public int mTOWN_BUILDING_NAME_ID;
        public string? mBuildingName;
    }
}
