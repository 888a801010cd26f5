namespace Quorel;

/// <summary></summary>
public abstract class CCharacterProfileReleaseData : GroupedTable<CCharacterProfileReleaseData.CCHARACTER_PROFILE_RELEASE_ID, CCharacterProfileReleaseData.SCharacterProfileReleaseData>
{
    public static TableRows<CCHARACTER_PROFILE_RELEASE_ID> mCharacterProfileReleaseDataStructDic => Rows;

    public struct SCharacterProfileReleaseData
    {
        public int mCHARACTER_PROFILE_RELEASE_ID;
        public int mProfile_Category;
        public int mLovelityId;
        public int mStart_Quest_ID;
        public int mQUEST_PROGRESS;
    }

    public sealed class CCHARACTER_PROFILE_RELEASE_ID : TableGroup<SCharacterProfileReleaseData>
    {
        public int mCHARACTER_PROFILE_RELEASE_ID => Key;
    }
}
