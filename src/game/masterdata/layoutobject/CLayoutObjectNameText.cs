namespace Quorel;

/// <summary>What layout objects are called, with article and plural where the language has them.</summary>
public abstract class CLayoutObjectNameText : Table<CLayoutObjectNameText.SLayoutObjectNameText>
{
    public static TableRows<SLayoutObjectNameText> mLayoutObjectNameTextStructDic => Rows;

    public struct SLayoutObjectNameText
    {
        public int mLAYOUT_OBJECT_NAME_ID;
        [OrNone] public string? mArticle;
        public string? mLayoutObjectName;
        [OrNone] public string? mPlural;
    }
}
