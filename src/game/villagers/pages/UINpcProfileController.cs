/*
 * Fills the profile side of a page. Show blanks all lines, then walks the villager's release
 * table: for each entry ContentOf finds the text, IsKnown decides whether it is masked, and the
 * category decides which line takes it. HouseOrHobby also sets the title of the third line, so
 * asking for that content changes the page. Lines without an entry or without content stay blank.
 */
using static Quorel.CCharacterLocatePlacementTypeEnum;
using static Quorel.CCharacterProfileCategoryEnum.PROFILE_CATEGORY;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.CQuestEnum;

namespace Quorel;

/// <summary>
/// The side of a villager's page with the profile. Its lines are masked until friendship and story have come far enough for them.
/// </summary>
[Child("Profile/Profile_01/Text_Title", Text = ID_UI_TEXT_0403014)]
[Child("Profile/Profile_02/Text_Title", Text = ID_UI_TEXT_0403003)]
[Child("Profile/Profile_04/Text_Title", Text = ID_UI_TEXT_0403006)]
[Child("Profile/Profile_05/Text_Title", Text = ID_UI_TEXT_0403007)]
[Child("Profile/Profile_06/Text_Title", Text = ID_UI_TEXT_0403008)]
[Child("Profile/Profile_07/Text_Title", Text = ID_UI_TEXT_0403009)]
[Child("Present/Text_Title", Text = ID_UI_TEXT_0403010)]
public sealed class UINpcProfileController : UIWindowController
{
    /// <summary>What the lines tell, from top to bottom.</summary>
    private static readonly CCharacterProfileCategoryEnum.PROFILE_CATEGORY[] lines =
        [SPECIES, BIRTHDAY, HOUSEORHOBBY, FAVORITETHING, DISLIKE, MOTTO, SECRET];

    /// <summary>
    /// Entry i belongs to the category at position i of lines, so the two have to keep the same
    /// length and order.
    /// </summary>
    [Child("Profile/Profile_", Count = 7, Then = "/Text_Profile")] private readonly Text[] mTextProfile = null!;
    [Child("Profile/Profile_03/Text_Title")] private readonly Text mTextTitle03 = null!;
    [Child("Present")] private readonly SceneObject mTransformPresent = null!;
    [Child("Present/Text_Present")] private readonly Text mTextPresent = null!;

    private static string Unknown => Text.Language == TextLanguage.English ? "Unknown" : "不明";

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    /// <summary>
    /// The hundreds hold the first number and the remainder the second: 1224 gives 12 and 24.
    /// Anything below 1 gets a fixed text.
    /// </summary>
    public static string GetBirthDayText(int birthday) => birthday < 1
        ? UIManager.GetCommonUIText(ID_UI_TEXT_0403013)
        : birthday / 100 + UIManager.GetCommonUIText(ID_UI_TEXT_0403018) + birthday % 100 + UIManager.GetCommonUIText(ID_UI_TEXT_0403019);

    public void Show(int character_id)
    {
        var row = CCharacterData.GetData(character_id);
        // Here -1 stands for no friendship entry, which IsKnown treats differently from level 0.
        int level = Player.GetDictionaryLoveParam().TryGetValue(character_id, out var love) ? love.mLevel : -1;
        mTransformPresent.IsActive = level >= 0 && row.mCharacterReturnGiftId >= 0;
        // Blanked first, since the page may have shown somebody else and the loop skips entries
        // without content.
        foreach (var line in mTextProfile) line.Value = "";
        mTextPresent.Value = "";
        if (CCharacterProfileReleaseData.GetData(row.mCharacterProfileReleaseId) is not { } releases) return;
        foreach (var release in releases.m_data.Values)
        {
            var category = (CCharacterProfileCategoryEnum.PROFILE_CATEGORY)release.mProfile_Category;
            string? content = ContentOf(category, row);
            if (content is null) continue;
            content = UIManager.ConvertTagText(content);
            if (!IsKnown(release, character_id, level)) content = UIManager.ConvertTextQuestionMark(content);
            // Each category for which ContentOf can give text is either the present or found in
            // lines. A new one has to be added to both places, or the index would be -1.
            var text = category == FAVORITETREASURE ? mTextPresent : mTextProfile[Array.IndexOf(lines, category)];
            text.Value = content ?? "";
        }
    }

    /// <summary>Whether friendship and story have come far enough for a line.</summary>
    private static bool IsKnown(in CCharacterProfileReleaseData.SCharacterProfileReleaseData release, int character, int level)
    {
        // A required level of 3 masks the line at level 2 and opens it at 3. Below level 0, a
        // placement other than SETTLE is enough, whatever level is required.
        bool isFond = release.mLovelityId < 0 || (level >= 0
            ? level >= release.mLovelityId
            : Villagers.PlacementOf(character) is { } placement && placement != LOCATE_PLACEMENT_TYPE.SETTLE);
        // Without a quest id, friendship alone decides.
        if (!isFond || release.mStart_Quest_ID < 0) return isFond;
        var quest = Player.GetQuestParamById(release.mStart_Quest_ID);
        return quest.mStatus > QUEST_STATUS.QUEST_ENABLE && quest.mProgress >= release.mQUEST_PROGRESS;
    }

    private string? ContentOf(CCharacterProfileCategoryEnum.PROFILE_CATEGORY category, in CCharacterData.SCharacterData row)
    {
        if (category == SPECIES) return Names.Species(row.mCharacterSpecies);
        if (category == FAVORITETREASURE)
        {
            // Null leaves the line blank; Show hides the whole present block in the same case.
            return row.mCharacterReturnGiftId < 0
                ? null : Names.Item(CCharacterReturnGiftData.GetData(row.mCharacterReturnGiftId).mFavoriteItemId);
        }
        var profile = CCharacterPlofileText.GetData(row.mCharacterPlofileId);
        return category switch
        {
            FAVORITETHING => profile.mFavoriteThings,
            DISLIKE => profile.mDislike,
            MOTTO => profile.mMotto,
            SECRET => profile.mSecret,
            BIRTHDAY => GetBirthDayText(profile.mBirthday),
            HOUSEORHOBBY => HouseOrHobby(row, profile.mHobby),
            _ => null,
        };
    }

    /// <summary>The kind of house that a companion likes; for all others, and for who likes none, the hobby.</summary>
    private string HouseOrHobby(in CCharacterData.SCharacterData row, string? hobby)
    {
        bool isCompanion = PlayerDataManager.IsFieldVillager(row.mCHARACTER_ID);
        int house = row.mCharacterLikeHouseId;
        // For a companion, house 3 gives the kind of house and -1 the hobby, while 0 ends at
        // Unknown. For others a house counts if there is no hobby to tell.
        bool isHouse = house >= 1 && (isCompanion || hobby is null);
        mTextTitle03.Value = UIManager.GetCommonUIText(isHouse ? ID_UI_TEXT_0403004 : ID_UI_TEXT_0403005);
        if (isHouse)
        {
            return CTownBuildingSpeciesNameText.GetData(CTownBuildingSpeciesData.GetData(house).mBuildingSpeciesNameID)
                .mBuildingSpeciesName ?? Unknown;
        }
        return (isCompanion && house != -1 ? null : hobby) ?? Unknown;
    }
}
