namespace Quorel;

/// <summary>How the items' names are read. Lists sort by it; it is never shown.</summary>
public abstract class CItemKanaText : Table<CItemKanaText.SItemKanaText>
{
    public static TableRows<SItemKanaText> mItemKanaTextStructDic => Rows;

    public struct SItemKanaText
    {
        public int mITEM_KANA_ID;
        public string? mItemKana;
    }
}
