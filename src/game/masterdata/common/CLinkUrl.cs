namespace Quorel;

/// <summary>Addresses of the web pages that the game opens, one for players of either language.</summary>
public abstract class CLinkUrl : Table<CLinkUrl.SLinkUrl>
{
    public static TableRows<SLinkUrl> mLinkUrlStructDic => Rows;

    public enum LINK_ENUM
    {
        REVIEW_IOS,
        REVIEW_ANDROID,
        INQUIRY_SITE,
        FAQ_SITE,
        INFO_SITE,
        TERMS_SITE,
        PRIVACY_POLICY_SITE,
        MAX = 9,
    }

    public struct SLinkUrl
    {
        [Named(1, 2, 3, 4, 5, 6)] public int mLINK_ENUM;
        public string? mText;
        public string? mTextEn;
    }

    /// <summary>The address of a page in the language of the game.</summary>
    public static string? GetAddress(LINK_ENUM link)
    {
        var row = GetData((int)link);
        return BinaryDataSetter.Language == BinaryDataSetter.LANGUAGE_TYPE.EN ? row.mTextEn : row.mText;
    }
}
