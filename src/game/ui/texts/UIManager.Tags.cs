/*
 * Fills texts with names and numbers from the player's state and the data tables. ConvertTagText,
 * ConvertReturnGiftText and ConvertLandText each hand MessageTags.Expand a lookup, which it calls
 * for the tags it reads, except the article tag; a null answer leaves the tag in the text. The
 * private helpers build those answers and pair a label with its form inside a sentence.
 * ConvertMissionText goes another way and replaces fixed places one after another.
 */
using static Quorel.CMessageTextTagEnum.ID_MESSAGETEXT_TAG;

namespace Quorel;

/// <summary>Messages with tags, filled with the names and numbers of the player's present quest or request.</summary>
public static partial class UIManager
{
    /// <summary>Shown in English for a name that the player doesn't know yet.</summary>
    private const string EnglishMask = "?????";

    /// <summary>A message as the player reads it. Tags of presents stay: their talk fills them before.</summary>
    public static string? ConvertTagText(string? convert_text)
    {
        if (string.IsNullOrEmpty(convert_text)) return convert_text;
        if (PlayerManager.GetPlayerDataManager() is not { } player) return convert_text;
        int questId = player.GetEventParam().mQuestId, requestId = player.GetRequestEventParam().mRequestId;
        var quest = questId >= 1 ? CQuestData.GetData(questId) : default;
        // A quest goes before a request: quest 12 with event 30 gives 30, request 7 without a
        // quest gives 7, neither gives -1. EventValue reads this number as a quest event,
        // RequestValue as a request.
        int context = questId >= 1 ? quest.mEventId : requestId >= 1 ? requestId : -1;
        return MessageTags.Expand(convert_text, Find);

        MessageTags.Value? Find(CMessageTextTagEnum.ID_MESSAGETEXT_TAG tag, int? number)
        {
            // Tag and number are matched together, so a tag that lacks its number, or has one it
            // doesn't take, passes its case by and reaches the log below.
            switch (tag, number)
            {
                case (TAG_PLAYER, null): return Text.Verbatim(player.GetPlayerCharacterName());
                case (TAG_TOWN, null): return Text.Verbatim(player.GetPlayerTownName());
                case (TAG_CHARACTER, int n): return Names.Character(n);
                case (TAG_ITEM, int n): return Thing(Names.ItemForms(n));
                case (TAG_MAP, int n): return Known(Names.Map(n));
                case (TAG_BUILDING, int n): return Known(Names.Building(n));
                case (TAG_EGG, int n): return Small(Names.Egg(n));
                case (TAG_LAND, int n): return Names.Land(n);
                case (TAG_NAME_LOVELITY, int n): return Names.Friendship(n);
                // The range follows the order of the enum: a tag put between these two would come
                // here as well, and EventValue would answer it with the follower's name.
                case ( >= TAG_EVENT_TARGET_ITEM and <= TAG_EVENT_FOLLOWER, int n): return EventValue(tag, context, n);
                case (TAG_QUEST_REWARD, 1): return Reward(quest.mReward01ItemId, quest.mReward01LayoutObjectID);
                case (TAG_QUEST_REWARD, 2): return Reward(quest.mReward02ItemId, quest.mReward02LayoutObjectID);
                case (TAG_QUEST_REWARD_NUM, 1): return quest.mReward01Num;
                case (TAG_QUEST_REWARD_NUM, 2): return quest.mReward02Num;
                // Catches reward numbers other than 1 and 2, such as 3; the tag then stays in the
                // text.
                case (TAG_QUEST_REWARD or TAG_QUEST_REWARD_NUM, not null):
                    SystemLog.OutputLogError("指定した報酬番号がエクセルにない番号です");
                    return null;
                case ( >= TAG_REQUEST_TARGET_ITEM and <= TAG_REQUEST_REWARD_NUM, null): return RequestValue(tag, context);
                // Without this case the tags of presents would fall through to the error log
                // below.
                case ( >= TAG_GIFT_ITEM and <= TAG_GIFT_RETURN_NUM, _): return null;
            }
            Log.ErrorOnce($"The tag {tag} in \"{convert_text}\" {(number is null ? "lacks its number" : "takes no number")}.");
            return null;
        }
    }

    /// <summary>A villager's words about a present, before <see cref="ConvertTagText"/>; -1 for what isn't given.</summary>
    public static string? ConvertReturnGiftText(string? convert_text, int gift_item_id, int return_gift_item_id, int return_gift_item_num)
    {
        if (convert_text is null || (gift_item_id, return_gift_item_id, return_gift_item_num) == (-1, -1, -1)) return convert_text;
        // The tag's number is ignored. The cast in the last arm matters: a bare null would become
        // a Value by way of the string operator, and the tag would vanish instead of staying for
        // ConvertTagText.
        return MessageTags.Expand(convert_text, (tag, _) => tag switch
        {
            TAG_GIFT_ITEM => WithArticle(Names.ItemForms(gift_item_id)),
            TAG_GIFT_RETURN => WithArticle(Names.ItemForms(return_gift_item_id), return_gift_item_num),
            TAG_GIFT_RETURN_NUM => return_gift_item_num,
            _ => (MessageTags.Value?)null,
        });
    }

    /// <summary>A text about a land and its egg.</summary>
    public static string? ConvertLandText(string? convert_text, int land_id)
    {
        if (convert_text is null || land_id == -1) return convert_text;
        return MessageTags.Expand(convert_text, (tag, _) => tag switch
        {
            TAG_LAND => Names.Land(land_id),
            TAG_EGG => Small(Names.Egg(land_id)),
            _ => (MessageTags.Value?)null,
        });
    }

    /// <summary>The caption of a field's mission, whose places to fill are words of their own.</summary>
    public static string? ConvertMissionText(CFieldMissionData.SFieldMissionData mission_data, string? mission_text)
    {
        var mission = mission_data;
        // Each call works on the text that the one before left, so a value that holds a later
        // place would be filled in its turn. A number below 1 leaves "[0]" standing.
        Fill("[0]", mission.mNumber >= 1 ? mission.mNumber.ToString() : null);
        Fill("[ITEM]", NameOf(mission.mItemId, id => Names.ItemForms(id).For(mission.mNumber)));
        Fill("[CHARACTER]", NameOf(mission.mCharacterId, Names.Character));
        Fill("[SPIRIT_ID]", NameOf(mission.mSpiritId, Names.Spirit));
        Fill("[MONSTER]", NameOf(mission.mMonsterId, id => Names.Monsters(id, mission.mNumber)));
        Fill("[ELEMENT]", NameOf(mission.mElement, Names.Element)?.ToLowerInvariant());
        Fill("[STATUS]", NameOf(mission.mAddStatus, Names.Status));
        return mission_text;

        void Fill(string place, string? value)
        {
            if (value is not null) mission_text = mission_text?.Replace(place, value);
        }

        // Ids count from 0 here; a negative one means that the mission names no such thing, and
        // null keeps Fill from touching the place.
        static string? NameOf(int id, Func<int, string?> name) => id >= 0 ? name(id) : null;
    }

    /// <summary>Hides a name that the player doesn't know yet.</summary>
    public static string? ConvertTextQuestionMark(string? convert_text)
    {
        if (string.IsNullOrEmpty(convert_text)) return convert_text;
        // The English mask has one length for every name; elsewhere the mask is repeated for each
        // character, so a name of 4 gives 4 masks.
        if (GameMain.LANGUAGE == BinaryDataSetter.LANGUAGE_TYPE.EN) return EnglishMask;
        string? mask = GetCommonUIText(CCommonUiText.COMMON_UI_TEXT.ID_UI_TEXT_0001010);
        return string.IsNullOrEmpty(mask) ? convert_text : string.Concat(Enumerable.Repeat(mask, convert_text.Length));
    }

    /// <summary>What the present step of a quest is about.</summary>
    private static MessageTags.Value? EventValue(CMessageTextTagEnum.ID_MESSAGETEXT_TAG tag, int quest_event, int progress)
    {
        // Both the quest event and its step must exist; if either is missing, the tag stays in the
        // text.
        if (!CQuestEventData.mQuestEventDataStructDic.TryGetValue(quest_event, out var steps)
            || !steps.m_data.TryGetValue(progress, out var step))
        {
            Log.ErrorOnce($"The tag {tag} asks for step {progress} of the quest event {quest_event}, which doesn't exist.");
            return null;
        }
        return tag switch
        {
            TAG_EVENT_TARGET_ITEM => Thing(Names.ItemForms(step.mTargetItem), step.mTargetNum),
            TAG_EVENT_TARGET_CHARA => Names.Character(step.mTargetCharacter),
            TAG_EVENT_TARGET_BUILDING => Known(Names.Building(step.mTargetBuildingCategory)),
            TAG_EVENT_TARGET_MONSTER => Names.Monster(step.mTargetMonster),
            TAG_EVENT_TARGET_NUM => step.mTargetNum,
            _ => Names.Character(step.mFollowerId),
        };
    }

    /// <summary>What a villager asks for and gives.</summary>
    private static MessageTags.Value? RequestValue(CMessageTextTagEnum.ID_MESSAGETEXT_TAG tag, int request_id)
    {
        var request = CRequestData.GetData(request_id);
        switch (tag)
        {
            case TAG_REQUEST_TARGET_ITEM: return WithArticle(Names.ItemForms(request.mNeedItemId));
            case TAG_REQUEST_TARGET_OBJ: return WithArticle(Names.FurnitureForms(request.mNeedLayoutOBJId));
            case TAG_REQUEST_TARGET_OBJ_COLOR:
                // With a negative category the request names no colour, and the one that ColourOf
                // gives for the wanted furniture is taken.
                int colour = request.mLayoutOBJColorCategory;
                return Small(Names.FurnitureColour(colour >= 0 ? colour : ColourOf(request.mNeedLayoutOBJId, 0)));
            case TAG_REQUEST_TARGET_ITEMS: return Thing(Names.ItemForms(request.mNeedItemId), request.mNeedNum);
            case TAG_REQUEST_TARGET_OBJS: return Thing(Names.FurnitureForms(request.mNeedLayoutOBJId), request.mNeedNum);
            case TAG_REQUEST_TARGET_NUM: return request.mNeedNum;
            case TAG_REQUEST_REWARD: return Reward(request.mRewardItemId, request.mRewardLayoutObjId, request.mRewardNum);
            default: return request.mRewardNum;
        }
    }

    /// <param name="count">One for a quest: it tells how many in words of its own.</param>
    private static MessageTags.Value? Reward(int item, int furniture, int count = 1) =>
        item >= 0 ? Thing(Names.ItemForms(item), count)
        : furniture >= 0 ? Thing(Names.FurnitureForms(furniture), count) : (MessageTags.Value?)null;

    /// <summary>
    /// A null string turned straight into a Value still counts as an answer, with no text, and
    /// wipes out its tag. This check gives no answer instead, so the tag stays.
    /// </summary>
    private static MessageTags.Value? Known(string? name) => name is null ? (MessageTags.Value?)null : name;

    /// <summary>
    /// Two of a thing with the forms "Pot", "Pots" and "a" give the label "Pots" and, inside a
    /// sentence, "pots"; Expand picks by what stands before the tag. Article stays null, so an
    /// article tag before it isn't replaced.
    /// </summary>
    private static MessageTags.Value Thing(ThingName name, int count = 1) => new(name.For(count), Inside: name.InSentence(count));

    /// <summary>
    /// An Article that isn't null makes Expand replace the article tag waiting before it: one pot
    /// gives "a", three give "some". A name without an article gives an empty string, which removes
    /// that tag, where null would leave it.
    /// </summary>
    private static MessageTags.Value WithArticle(ThingName name, int count = 1) =>
        Thing(name, count) with { Article = count >= 2 ? "some" : name.Article ?? "" };

    /// <summary>A label without proper names.</summary>
    private static MessageTags.Value Small(string? label) => new(label, Inside: label?.ToLowerInvariant());
}
