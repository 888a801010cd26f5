/*
 * Checks one character's row against the tables that its talk, affection and companionship draw
 * on, and yields a column with a message for each fault. Run begins with rules on the row itself,
 * goes on to characters placed in the town, and stops there for those who come later in both
 * languages. The others go by type to CheckAffection and, for companions, to CheckCompanion as
 * well. The methods are iterators that keep nothing between calls, so a check runs only while the
 * caller enumerates it.
 */
using static Quorel.CCharacterData;
using static Quorel.CCharacterLovelityBehaviorData;
using static Quorel.CCharacterMessageStatusEnum;

namespace Quorel;

/// <summary>
/// What a character needs in other tables: without it, it would fall silent in the middle of a conversation, or give away
/// somebody else's reward.
/// </summary>
internal static class CharacterCheck
{
    /// <summary>
    /// CheckAffection wants an answer to each of these for every message status, so an entry added
    /// here demands new lines for each character who can be loved.
    /// </summary>
    private static readonly LOVELITY_BEHAVIOR_ID[] presents =
    [
        LOVELITY_BEHAVIOR_ID.ID_LOVELITY_GIFT_RANK_C, LOVELITY_BEHAVIOR_ID.ID_LOVELITY_GIFT_RANK_B,
        LOVELITY_BEHAVIOR_ID.ID_LOVELITY_GIFT_RANK_A, LOVELITY_BEHAVIOR_ID.ID_LOVELITY_GIFT_FAVORITE,
        LOVELITY_BEHAVIOR_ID.ID_LOVELITY_GIFT_BIRTHDAY,
    ];

    public static IEnumerable<(string Column, string Fault)> Run(SCharacterData character, ITableLookup tables)
    {
        // True when exactly one of the two paths is null; both or neither is fine. Only null
        // counts as missing, so an empty string passes for a path.
        if (character.mImageTexturePath is null != character.mImageTextureAlphaPath is null)
            yield return (nameof(SCharacterData.mImageTextureAlphaPath), "a picture shows only with its mask");
        if (character.mImageBodyTexturePath is null != character.mImageBodyTextureAlphaPath is null)
            yield return (nameof(SCharacterData.mImageBodyTextureAlphaPath), "a picture shows only with its mask");
        // Negative IDs mean none. Profile 12 with explanation -1 is a fault, while -1 for both
        // passes.
        if (character.mCharacterPlofileId < 0 != character.mCharacterExplainTextId < 0)
            yield return (nameof(SCharacterData.mCharacterPlofileId), "the villager menu needs profile and explanation");
        if (character.mCharacterPlofileId >= 0 && character.mFriendGiftId < 0)
            yield return (nameof(SCharacterData.mFriendGiftId), "whoever has a profile may greet the player's visitors");

        // A negative place means that the character doesn't stand in the town, and then neither
        // rule applies.
        if (character.mLocateId >= 0)
        {
            if (character.mCharacterTalkId < 0)
                yield return (nameof(SCharacterData.mCharacterTalkId), "whoever stands in the town can be talked to");
            if (!HasEverydayLine(character.mCHARACTER_ID, tables))
                yield return (nameof(SCharacterData.mCHARACTER_ID), "CharacterMessageText has no LOW line for any time of the story");
        }

        // The rules above hold even for characters who come later; only those on affection and
        // companions are put off.
        if (IsLater(character.mChapterId, character.mChapterIdEn)) yield break;
        var type = (CCharacterTypeEnum.CHARACTER_TYPE)character.mCharacterType;
        if (type != CCharacterTypeEnum.CHARACTER_TYPE.NOT_LOVE)
        {
            foreach (var fault in CheckAffection(character, tables)) yield return fault;
        }
        // Companions have passed the branch above too, since their type isn't NOT_LOVE, so they
        // need all that affection needs and more.
        if (type == CCharacterTypeEnum.CHARACTER_TYPE.TAKE_FIELD_LOVE)
        {
            foreach (var fault in CheckCompanion(character, tables)) yield return fault;
        }
    }

    /// <summary>What is out in neither language needn't be written yet.</summary>
    private static bool IsLater(int chapter_jp, int chapter_en) => chapter_jp > 1 && chapter_en > 1;

    /// <summary>
    /// One line that fits is enough, and the search ends with it.
    /// </summary>
    private static bool HasEverydayLine(int character, ITableLookup tables)
    {
        foreach (var line in tables.Rows<CCharacterMessageText.SCharacterMessageText>().Values)
        {
            // Either end is open as soon as its story or its event is negative. Minimum (-1, 5)
            // with maximum (3, -1) counts as any time; minimum (2, 0) doesn't, whatever the
            // maximum.
            bool isAnytime = (line.mStoryMin < 0 || line.mEventMin < 0) && (line.mStoryMax < 0 || line.mEventNax < 0);
            if (line.mCharacterId == character && line.mTextPriority == (int)TEXT_PRIORITY.LOW && isAnytime) return true;
        }
        return false;
    }

    /// <summary>
    /// Gathers the character's lines in one pass over the table, then asks the two sets about each
    /// level and each answer instead of searching the rows again.
    /// </summary>
    private static IEnumerable<(string Column, string Fault)> CheckAffection(SCharacterData character, ITableLookup tables)
    {
        const string lines = "CharacterLovelityMessageText";
        var rewards = tables.Rows<CCharacterLovelityRewardData.SCharacterLovelityRewardData>();
        var answers = new HashSet<(int Present, int Step)>();
        var levels = new HashSet<int>();
        foreach (var line in tables.Rows<CCharacterLovelityMessageText.SCharacterLovelityMessageText>().Values)
        {
            if (line.mCharacterId != character.mCHARACTER_ID) continue;
            answers.Add((line.mLovelityBehaviorId, line.mLovelityMessageStatus));
            levels.Add(line.mLovelityTypeID);
        }
        // Counts the affection levels that are out in at least one language; a level still to come
        // in both asks for no lines or rewards yet.
        int count = tables.Rows<CCharacterLovelityData.SCharacterLovelityData>().Values
            .Count(static row => !IsLater(row.mChapterId, row.mChapterIdEn));
        // Starts at 1 and stops before the count: with 5 rows, levels 1 to 4 are checked, and with
        // one row or none, nothing is.
        for (int level = 1; level < count; level++)
        {
            if (!levels.Contains(level))
                yield return (nameof(SCharacterData.mCHARACTER_ID), $"{lines} has no line for affection level {level}");
            // Rewards of a character lie in consecutive rows from mLovelityRewardId on. If that is
            // 40, level 1 is row 40 and level 3 is row 42. The level in the row is compared too,
            // since a run that is too short would lead into rows meant for something else.
            if (!rewards.TryGetValue(character.mLovelityRewardId + level - 1, out var reward) || reward.mLovelityTypeId != level)
                yield return (nameof(SCharacterData.mLovelityRewardId), $"there is no reward for affection level {level}");
        }

        if (character.mCharacterReturnGiftId < 0)
            yield return (nameof(SCharacterData.mCharacterReturnGiftId), "presents are given something in return");
        foreach (var present in presents)
        {
            // MAX is the number of steps, not a step itself, so the enum's values must run from 0
            // without gaps.
            for (int step = 0; step < (int)LOVELITY_MESSAGE_STATUS.MAX; step++)
            {
                if (!answers.Contains(((int)present, step)))
                {
                    string answer = $"{present}, {(LOVELITY_MESSAGE_STATUS)step}";
                    yield return (nameof(SCharacterData.mCHARACTER_ID), $"{lines} has no line for {answer}");
                }
            }
        }
    }

    private static IEnumerable<(string Column, string Fault)> CheckCompanion(SCharacterData character, ITableLookup tables)
    {
        // Zero is a fault here, unlike in the ID columns, where 0 is a valid row.
        if (character.mVitality <= 0) yield return (nameof(SCharacterData.mVitality), "a companion has some");
        if (character.mVillagersSkillId1 < 0) yield return (nameof(SCharacterData.mVillagersSkillId1), "a companion has a skill");
        if (character.mCharacterFieldMessageId < 0)
            yield return (nameof(SCharacterData.mCharacterFieldMessageId), "a companion talks on the way");
        var peoples = tables.Rows<CCharacterSpeciesEnum.SCharacterSpeciesEnum>();
        // A species without a row raises no fault here, because the lookup fails before the item
        // is looked at.
        if (peoples.TryGetValue(character.mCharacterSpecies, out var people) && people.mChargeVitItem < 0)
            yield return (nameof(SCharacterData.mCharacterSpecies), "nothing wakes companions of this people up again");
    }
}
