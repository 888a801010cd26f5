namespace Quorel;

/// <summary>What shopkeepers and the picture book say about items.</summary>
public abstract class CItemDescriptionText : Table<CItemDescriptionText.SItemDescriptionText>
{
    public static TableRows<SItemDescriptionText> mItemDescriptionTextStructDic => Rows;

    public struct SItemDescriptionText
    {
        public int mITEM_DESCRIPTION_ID;
        public string? mItemDescription;
    }
}
