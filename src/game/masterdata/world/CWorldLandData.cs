namespace Quorel;

/// <summary></summary>
public abstract class CWorldLandData : Table<CWorldLandData.SWorldLandData>
{
    public static TableRows<SWorldLandData> mWorldLandDataStructDic => Rows;

    public struct SWorldLandData
    {
        public int mLAND_ID;
        public int mCatalogNumber;
        public int mLandCategory;
        [RefersTo<CFieldData>, OrNone] public int mFieldId1;
        public int mFieldId2;
        public int mFieldId3;
        public int mFieldId4;
        public int mFieldId5;
        public int mFieldId6;
        public int mFieldEvent1;
        public int mFieldEvent2;
        public int mFieldEvent3;
        public int mFieldEvent4;
        public int mFieldEvent5;
        [RefersTo<CWorldLandData>, OrNone] public int mConnectLandId1;
        [RefersTo<CFieldData>, OrNone] public int mConnectOpenFieldId1;
        public string? mConnectResourceName1;
        [RefersTo<CWorldConnectLandText>] public int mConnectLandTextId1;
        public int mConnectLandId2;
        public int mConnectOpenFieldId2;
        public string? mConnectResourceName2;
        public int mConnectLandTextId2;
        [RefersTo<CWorldLandResourceData>, OrNone] public int mLandResourceId;
        [RefersTo<CWorldLandNameText>] public int mLandNameId;
        [RefersTo<CWorldLandDescriptionText>] public int mLandDescriptionId;
        [RefersTo<CWorldEggNameText>] public int mEggNameId;
        [RefersTo<CWorldEggDescriptionText>] public int mEggDescriptionId;
        public int mChapterId;
        public int mChapterIdEn;
    }
}
