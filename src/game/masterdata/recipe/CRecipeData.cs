namespace Quorel;

/// <summary></summary>
public abstract class CRecipeData : Table<CRecipeData.SRecipeData>
{
    public static TableRows<SRecipeData> mRecipeDataStructDic => Rows;

    public struct SRecipeData
    {
        public int mRECIPE_ID;
        public int mCatalogNumber;
        [RefersTo<CRecipeCategoryData>] public int mRecipeCategory;
        [RefersTo<CRecipeSpiritData>] public int mRecipeSpiritId;
        [RefersTo<CItemData>, OrNone] public int mSourceItemId1;
        public int mSourceItemNum1;
        public int mSourceItemId2;
        public int mSourceItemNum2;
        public int mSourceItemId3;
        public int mSourceItemNum3;
        public int mSourceItemId4;
        public int mSourceItemNum4;
        public int mSourceItemId5;
        public int mSourceItemNum5;
        public int mSourceItemId6;
        public int mSourceItemNum6;
        [RefersTo<CRecipeResourceData>] public int mRecipeIconId;
        [RefersTo<CRecipeDescriptionText>] public int mRecipeDescriptionId;
        [RefersTo<CRecipeNameText>] public int mRecipeNameId;
        [RefersTo<CRecipeKanaText>] public int mRecipeKanaId;
        public int mChapterId;
        public int mChapterIdEn;
    }
}
