using static Quorel.CTownBuildingCategoryData;

namespace Quorel;

/// <summary>The parts of the town and its surroundings to which the town map leads.</summary>
public abstract class CTownData : Table<CTownData.STownData>
{
    public static TableRows<STownData> mTownDataStructDic => Rows;

    public enum TOWN_AREA
    {
        HOME,
        CARPENTER,
        FURNITURE,
        PARK,
        HOUSE_C,
        HOUSE_R,
        HOUSE_L,
        PARK_R,
        PARK_L,
        ITEM,
        LOTTERY,
        COLOR,
        RESERVE_01,
        RESERVE_02,
        RESERVE_03,
        HOKORA = 16,
        FARM,
        MINE,
        WORLD,
        MAX,
    }

    public struct STownData : ICheckedRow
    {
        [Named] public int mTOWN_AREA;
        [OneOf<CTownCategoryData.TOWN_CATEGORY>] public int mTownCategory;
        [RefersTo<CTownBuildingAnchorData>, OrNone] public int mBuildingAnchorId;

        /// <summary>Where the camera goes; none for places outside of the town itself.</summary>
        [RefersTo<CTownResourceData>, OrNone] public int mTownResourceId;

        [RefersTo<CTownNameText>, OrNone] public int mTownNameId;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            // The camera's way leads along these, and two of them tell where home and carpenter are.
            if ((TOWN_AREA)mTOWN_AREA <= TOWN_AREA.HOUSE_C && mTownResourceId < 0)
            {
                yield return (nameof(mTownResourceId), "the camera needs this one");
            }
            if ((TOWN_AREA)mTOWN_AREA > TOWN_AREA.CARPENTER) yield break;
            var category = (TOWN_AREA)mTOWN_AREA == TOWN_AREA.HOME ? BUILDING_CATEGORY.MYHOME : BUILDING_CATEGORY.CARPENTER;
            tables.Rows<STownBuildingCategoryData>().TryGetValue((int)category, out var building);
            if (mBuildingAnchorId != building.mBuildingAnchorId)
            {
                yield return (nameof(mBuildingAnchorId), $"the site of {category} is another");
            }
        }
    }
}
