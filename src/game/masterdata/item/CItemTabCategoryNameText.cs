namespace Quorel;

/// <summary>What stands on the tabs of the item shop.</summary>
public abstract class CItemTabCategoryNameText : Table<CItemTabCategoryNameText.SItemTabCategoryNameText>
{
    public static TableRows<SItemTabCategoryNameText> mItemTabCategoryNameTextStructDic => Rows;

    public struct SItemTabCategoryNameText
    {
        public int mITEM_TAB_CATEGORY_NAME_ID;
        public string? mItemName;
    }
}
