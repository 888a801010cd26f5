using static Quorel.CTownBuildingAnchorResourceData;
using static Quorel.CTownBuildingCategoryData;

namespace Quorel;

/// <summary>The sites of the town, each for one kind of building.</summary>
public abstract class CTownBuildingAnchorData : Table<CTownBuildingAnchorData.STownBuildingAnchorData>
{
    public static TableRows<STownBuildingAnchorData> mTownBuildingAnchorDataStructDic => Rows;

    public struct STownBuildingAnchorData : ICheckedRow
    {
        public int mBUILDING_ANCHOR_ID;
        [OneOf<CTownCategoryData.TOWN_CATEGORY>, OrNone] public int mTownCategory;
        [OneOf<BUILDING_CATEGORY>] public int mBuildingCategory;

        /// <summary>How far the town must have opened before the carpenter offers the site for a house.</summary>
        [OneOf<CTownProgressEnum.TOWN_PROGRESS>] public int mNeedTownProgress;

        [RefersTo<CTownBuildingAnchorResourceData>, OrNone] public int mBuildingAnchorResourceId;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            if (mBuildingCategory != (int)BUILDING_CATEGORY.VILLAGER) yield break;
            tables.Rows<STownBuildingAnchorResourceData>().TryGetValue(mBuildingAnchorResourceId, out var resource);
            if (resource.mUIAnchorName is null)
            {
                yield return (nameof(mBuildingAnchorResourceId), "a house needs a place on the map");
            }
        }
    }
}
