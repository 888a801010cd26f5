namespace Quorel;

/// <summary>The items' names.</summary>
public abstract class CItemNameText : Table<CItemNameText.SItemNameText>
{
    public static TableRows<SItemNameText> mItemNameTextStructDic => Rows;

    public struct SItemNameText
    {
        public int mITEM_NAME_ID;

        /// <summary>What [an] becomes before the item: "a", "an", "some".</summary>
        public string? mArticle;

        public string? mItemName;
        public string? mPlural;
    }
}
