namespace Quorel;

/// <summary></summary>
public abstract class CTownBuildingData : Table<CTownBuildingData.STownBuildingData>
{
    public static TableRows<STownBuildingData> mTownBuildingDataStructDic => Rows;

    public struct STownBuildingData
    {
        public int mBUILDING_ID;
        public int mCatalogNumber;
        public int mBuildingCategory;
        [RefersTo<CTownBuildingSpeciesData>] public int mBuildingSpeciesId;
        public int mBuildingLv;
        [RefersTo<CTownBuildingData>, OrNone] public int mNextBuildingId;
        [RefersTo<CItemData>, OrNone] public int mDevItemId1;
        public int mDevItemNum1;
        public int mDevItemId2;
        public int mDevItemNum2;
        public int mDevItemId3;
        public int mDevItemNum3;
        public int mDevItemId4;
        public int mDevItemNum4;
        public int mDevItemId5;
        public int mDevItemNum5;
        public int mDevItemId6;
        public int mDevItemNum6;
        public int mDevDwarf;
        public int mDevMoney;
        public int mDevTime;
        public int mDevCraftLevel;
        [RefersTo<CQuestData>, OrNone] public int mTrigerQuestID;
        [RefersTo<CTownBuildingResourceData>] public int mResourceId;
        [RefersTo<CTownBuildingNameText>] public int mBuildingNameId;
        [RefersTo<CTownBuildingDescriptionText>] public int mBuildingDescriptionId;
        public int mWallpaperId;
        public int mFloorpaperId;
        public int mChapterId;
        public int mChapterIdEn;
    }
}
