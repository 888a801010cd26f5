using static Quorel.CTownBuildingCategoryData;
using static Quorel.CTownBuildingResourceData;

namespace Quorel;

/// <summary>The buildings of the town, a row for each of their levels; each level names the next one.</summary>
public abstract class CTownBuildingData : Table<CTownBuildingData.STownBuildingData>
{
    public static TableRows<STownBuildingData> mTownBuildingDataStructDic => Rows;

    /// <summary>A building's levels from one of them on.</summary>
    public static IEnumerable<STownBuildingData> LevelsFrom(int building_id) =>
        RowChain.Follow(Rows, building_id, static level => level.mNextBuildingId);

    /// <summary>The level from which a building grows to this one; -1 for the first.</summary>
    public static int LevelBefore(int building_id)
    {
        foreach (var level in Rows.Values)
        {
            if (level.mNextBuildingId == building_id) return level.mBUILDING_ID;
        }
        return -1;
    }

    public struct STownBuildingData : ICheckedRow
    {
        // What a new town has, and the plain house that events put up.
        [Named(200001, 300001, 400001, 700001, 800001, 900001, 1100001, 1200001, 1300001, 2000001)] public int mBUILDING_ID;

        /// <summary>The place in the picture book; none below 1.</summary>
        public int mCatalogNumber;

        [OneOf<BUILDING_CATEGORY>] public int mBuildingCategory;
        [RefersTo<CTownBuildingSpeciesData>] public int mBuildingSpeciesId;
        [Within(1), RefersTo<CTownBuildingLevelData>] public int mBuildingLv;
        [RefersTo<CTownBuildingData>, OrNone] public int mNextBuildingId;

        // What it takes to build this level.
        [RefersTo<CItemData>, OrNone] public int mDevItemId1;
        public int mDevItemNum1;
        [RefersTo<CItemData>, OrNone] public int mDevItemId2;
        public int mDevItemNum2;
        [RefersTo<CItemData>, OrNone] public int mDevItemId3;
        public int mDevItemNum3;
        [RefersTo<CItemData>, OrNone] public int mDevItemId4;
        public int mDevItemNum4;
        [RefersTo<CItemData>, OrNone] public int mDevItemId5;
        public int mDevItemNum5;
        [RefersTo<CItemData>, OrNone] public int mDevItemId6;
        public int mDevItemNum6;
        [Within(0, 10)] public int mDevDwarf;
        [Within(0)] public int mDevMoney;

        /// <summary>In minutes.</summary>
        [Within(0)] public int mDevTime;

        /// <summary>The level that the carpenter's own house must have.</summary>
        [Within(0)] public int mDevCraftLevel;

        /// <summary>Must be complete before this level shows. It also raises carpenter and furniture maker to it.</summary>
        [RefersTo<CQuestData>, OrNone] public int mTrigerQuestID;

        [RefersTo<CTownBuildingResourceData>] public int mResourceId;
        [RefersTo<CTownBuildingNameText>] public int mBuildingNameId;
        [RefersTo<CTownBuildingDescriptionText>, OrNone] public int mBuildingDescriptionId;
        [RefersTo<CLayoutObjectData>, OrNone] public int mWallpaperId;
        [RefersTo<CLayoutObjectData>, OrNone] public int mFloorpaperId;
        public int mChapterId;
        public int mChapterIdEn;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            var category = (BUILDING_CATEGORY)mBuildingCategory;
            if (category is BUILDING_CATEGORY.MYHOME or BUILDING_CATEGORY.VILLAGER)
            {
                if (mBuildingDescriptionId < 0) yield return (nameof(mBuildingDescriptionId), "the picture book needs it");
                tables.Rows<STownBuildingResourceData>().TryGetValue(mResourceId, out var resource);
                if (resource.mIconResourcePath is null) yield return (nameof(mResourceId), "the carpenter needs a picture");
            }
            if (mBuildingLv == 1 && category != BUILDING_CATEGORY.VILLAGER && mDevTime > 1)
            {
                yield return (nameof(mDevTime), "a new town has the building at once");
            }
            if (!tables.Rows<STownBuildingData>().TryGetValue(mNextBuildingId, out var next)) yield break;
            bool isSame = next.mBuildingCategory == mBuildingCategory && next.mBuildingSpeciesId == mBuildingSpeciesId;
            if (!isSame || next.mBuildingLv != mBuildingLv + 1)
            {
                yield return (nameof(mNextBuildingId), "that isn't this building one level higher");
            }
            bool growsByItself = category is BUILDING_CATEGORY.CARPENTER or BUILDING_CATEGORY.FURNITURE;
            if (growsByItself && next.mTrigerQuestID < 0)
            {
                yield return (nameof(mNextBuildingId), "no quest ever raises the building to it");
            }
        }
    }
}
