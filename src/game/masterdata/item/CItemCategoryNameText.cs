namespace Quorel;

/// <summary>The names of the kinds of items, by the kind itself.</summary>
public abstract class CItemCategoryNameText : Table<CItemCategoryNameText.SItemCategoryNameText>
{
    public static TableRows<SItemCategoryNameText> mItemCategoryNameTextStructDic => Rows;

    public struct SItemCategoryNameText
    {
        public int mITEM_CATEGORY_NAME_ID;
        public string? mItemName;
    }
}
