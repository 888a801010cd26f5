namespace Quorel;

/// <summary></summary>
public abstract class CCharacterPlofileText : Table<CCharacterPlofileText.SCharacterPlofileText>
{
    public static TableRows<SCharacterPlofileText> mCharacterPlofileTextStructDic => Rows;

    public struct SCharacterPlofileText
    {
        public int mCHARACTER_PLOFILE_ID;
        public int mBirthday;
        public string? mHobby;
        public string? mFavoriteThings;
        public string? mDislike;
        public string? mMotto;
        public string? mSecret;
    }
}
