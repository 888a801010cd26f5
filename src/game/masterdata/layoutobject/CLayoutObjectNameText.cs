namespace Quorel;

/// <summary></summary>
public abstract class CLayoutObjectNameText : Table<CLayoutObjectNameText.SLayoutObjectNameText>
{
    public static TableRows<SLayoutObjectNameText> mLayoutObjectNameTextStructDic => Rows;

    public struct SLayoutObjectNameText
    {
        public int mLAYOUT_OBJECT_NAME_ID;
        public string? mArticle;
        public string? mLayoutObjectName;
        public string? mPlural;
    }
}
