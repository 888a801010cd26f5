namespace Quorel;

/// <summary>
/// Everything that can be put up: furniture, papers, floor pieces, fences, the town's symbol. The icons of a hundred
/// numbers share an atlas.
/// </summary>
public abstract class CLayoutObjectData : Table<CLayoutObjectData.SLayoutObjectData>
{
    public static TableRows<SLayoutObjectData> mLayoutObjectDataStructDic => Rows;

    public struct SLayoutObjectData : ICheckedRow
    {
        public int mLAYOUT_OBJ_ID;

        /// <summary>In the picture book; below 1 it isn't there.</summary>
        public int mCatalogNumber;

        [OneOf<CLayoutObjectCategoryData.LAYOUT_OBJ_CATEGORY>, NotEmpty] public int mObjectCategory;

        /// <summary>In cells of half a metre.</summary>
        [Within(1)] public int mSizeX;

        [Within(1)] public int mSizeZ;
        public float mHeight;

        /// <summary>Where it hangs: how high, and how far off the wall.</summary>
        public float mHangingOffsetH;

        public float mHangingOffsetD;
        public bool mContinuously;
        [RefersTo<CItemData>, OrNone] public int mDevItemId1;
        [Within(0)] public int mDevItemNum1;
        [RefersTo<CItemData>, OrNone] public int mDevItemId2;
        [Within(0)] public int mDevItemNum2;
        [RefersTo<CItemData>, OrNone] public int mDevItemId3;
        [Within(0)] public int mDevItemNum3;
        [RefersTo<CItemData>, OrNone] public int mDevItemId4;
        [Within(0)] public int mDevItemNum4;
        [RefersTo<CItemData>, OrNone] public int mDevItemId5;
        [Within(0)] public int mDevItemNum5;
        [RefersTo<CItemData>, OrNone] public int mDevItemId6;
        [Within(0)] public int mDevItemNum6;

        /// <summary>What the furniture shop must have learned; 999 keeps it out of the demonstration.</summary>
        public int mDevCraftLevel;

        public int mDevClearFieldId;

        /// <summary>What the shop takes for making one; 0 if it doesn't.</summary>
        [Within(0)] public int mDevMoney;

        /// <summary>What the shop gives for one; 0 if it doesn't.</summary>
        [Within(0)] public int mSellMoney;

        [Within(0)] public int mColorMoney;
        [RefersTo<CLayoutObjectGimmickData>] public int mGimmickId;
        [RefersTo<CLayoutObjectResourceData>, OrNone] public int mResourceId;
        [RefersTo<CLayoutObjectSeriesData>] public int mLayoutObjSeriesId;
        [RefersTo<CLayoutObjectNameText>, OrNone] public int mLayoutObjectNameId;
        [RefersTo<CLayoutObjectKanaText>] public int mLayoutObjectKanaId;
        [RefersTo<CLayoutObjectDescriptionText>] public int mLayoutObjectDescriptionId;
        public int mChapterId;
        public int mChapterIdEn;

        /// <summary>In the picture book from the first day.</summary>
        public bool mForcedCaralogOpen;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            var resources = tables.Rows<CLayoutObjectResourceData.SLayoutObjectResourceData>();
            if (!resources.TryGetValue(mResourceId, out var resource)) yield break;
            bool isPaper = mObjectCategory is (int)CLayoutObjectCategoryData.LAYOUT_OBJ_CATEGORY.WALL_PAPER
                or (int)CLayoutObjectCategoryData.LAYOUT_OBJ_CATEGORY.FLOOR_PAPER;
            if (isPaper && resource.mTexturePathNomal is null) yield return (nameof(mResourceId), "a paper has a texture");
            if (!isPaper && resource.mResourcePath is null)
                yield return (nameof(mResourceId), "what stands in a room has a model");
        }
    }
}
