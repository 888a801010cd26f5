namespace Quorel;

/// <summary></summary>
public abstract class CItemNameText : Table<CItemNameText.SItemNameText>
{
    public static TableRows<SItemNameText> mItemNameTextStructDic => Rows;

    public struct SItemNameText
    {
        public int mITEM_NAME_ID;
        public string? mArticle;
        public string? mItemName;
        public string? mPlural;
    }
}
