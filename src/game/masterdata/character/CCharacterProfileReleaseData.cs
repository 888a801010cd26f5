/*
 * Gathers rows under a release id, where each row sets a level of affection, a quest and its
 * progress as conditions for one line of a profile.
 */
namespace Quorel;

/// <summary>What it takes to see each line of a profile.</summary>
public abstract class CCharacterProfileReleaseData
    : GroupedTable<CCharacterProfileReleaseData.CCHARACTER_PROFILE_RELEASE_ID,
        CCharacterProfileReleaseData.SCharacterProfileReleaseData>
{
    public static TableRows<CCHARACTER_PROFILE_RELEASE_ID> mCharacterProfileReleaseDataStructDic => Rows;

    public struct SCharacterProfileReleaseData
    {
        public int mCHARACTER_PROFILE_RELEASE_ID;
        /// <summary>
        /// The list runs from SPECIES, 0, to FAVORITETREASURE, 7, and so names each category before
        /// MAX; a new category has to be added here too.
        /// </summary>
        [Named(0, 1, 2, 3, 4, 5, 6, 7), OneOf<CCharacterProfileCategoryEnum.PROFILE_CATEGORY>] public int mProfile_Category;
        [RefersTo<CCharacterLovelityData>, OrNone] public int mLovelityId;
        [RefersTo<CQuestData>, OrNone] public int mStart_Quest_ID;
        public int mQUEST_PROGRESS;
    }

    public sealed class CCHARACTER_PROFILE_RELEASE_ID : TableGroup<SCharacterProfileReleaseData>
    {
        public int mCHARACTER_PROFILE_RELEASE_ID => Key;
    }
}
