namespace Quorel;

/// <summary>How the names of layout objects are read, by which lists order them.</summary>
public abstract class CLayoutObjectKanaText : Table<CLayoutObjectKanaText.SLayoutObjectKanaText>
{
    public static TableRows<SLayoutObjectKanaText> mLayoutObjectKanaTextStructDic => Rows;

    public struct SLayoutObjectKanaText
    {
        public int mLAYOUT_OBJECT_KANA_ID;
        public string? mLayoutObjectKana;
    }
}
