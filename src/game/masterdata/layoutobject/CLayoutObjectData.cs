namespace Quorel;

/// <summary></summary>
public abstract class CLayoutObjectData : Table<CLayoutObjectData.SLayoutObjectData>
{
    public static TableRows<SLayoutObjectData> mLayoutObjectDataStructDic => Rows;

    public struct SLayoutObjectData
    {
        public int mLAYOUT_OBJ_ID;
        public int mCatalogNumber;
        public int mObjectCategory;
        public int mSizeX;
        public int mSizeZ;
        public float mHeight;
        public float mHangingOffsetH;
        public float mHangingOffsetD;
        public bool mContinuously;
        public int mDevItemId1;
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
        public int mDevCraftLevel;
        public int mDevClearFieldId;
        public int mDevMoney;
        public int mSellMoney;
        public int mColorMoney;
        [RefersTo<CLayoutObjectGimmickData>] public int mGimmickId;
        [RefersTo<CLayoutObjectResourceData>, OrNone] public int mResourceId;
        [RefersTo<CLayoutObjectSeriesData>] public int mLayoutObjSeriesId;
        [RefersTo<CLayoutObjectNameText>, OrNone] public int mLayoutObjectNameId;
        [RefersTo<CLayoutObjectKanaText>] public int mLayoutObjectKanaId;
        [RefersTo<CLayoutObjectDescriptionText>] public int mLayoutObjectDescriptionId;
        public int mChapterId;
        public int mChapterIdEn;
        public bool mForcedCaralogOpen;
    }
}
