/*
 * Keeps a character's birthday and the texts of the profile together in one row under a profile
 * id.
 */
namespace Quorel;

/// <summary>The characters' profiles.</summary>
public abstract class CCharacterPlofileText : Table<CCharacterPlofileText.SCharacterPlofileText>
{
    public static TableRows<SCharacterPlofileText> mCharacterPlofileTextStructDic => Rows;

    public struct SCharacterPlofileText
    {
        public int mCHARACTER_PLOFILE_ID;

        /// <summary>Month × 100 + day; 0 for nobody knows.</summary>
        [Within(0, 1231)] public int mBirthday;

        /// <summary>
        /// May be none, as a profile's HOUSEORHOBBY line needs a hobby only for characters without
        /// a house.
        /// </summary>
        [OrNone] public string? mHobby;
        public string? mFavoriteThings;
        public string? mDislike;
        public string? mMotto;
        public string? mSecret;
    }
}
