namespace Quorel;

/// <summary></summary>
public abstract class CItemKanaText : Table<CItemKanaText.SItemKanaText>
{
    public static TableRows<SItemKanaText> mItemKanaTextStructDic => Rows;

    public struct SItemKanaText
    {
        public int mITEM_KANA_ID;
        public string? mItemKana;
    }
}
