namespace Quorel;

/// <summary></summary>
public abstract class CItemTabCategoryNameText : Table<CItemTabCategoryNameText.SItemTabCategoryNameText>
{
    public static TableRows<SItemTabCategoryNameText> mItemTabCategoryNameTextStructDic => Rows;

    public struct SItemTabCategoryNameText
    {
        public int mITEM_TAB_CATEGORY_NAME_ID;
        public string? mItemName;
    }
}
