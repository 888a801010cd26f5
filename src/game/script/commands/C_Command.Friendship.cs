/*
 * Answers a script's questions about a villager's request, about the rewards of growing friendship
 * and about the gift returned in a common talk. Requests and rewards are read from data tables
 * through Request and LevelReward, while the rest comes from the player's data or the talk
 * manager. What is wanted or given is either an item or a piece of furniture, so a script asks for
 * ID and category separately and needs both to know what it has.
 */
namespace Quorel;

/// <content>Questions about villagers' wishes, about friendship and about the talk that goes on.</content>
public sealed partial class C_Command
{
    internal int _request_get_id() => mPlayerDataManager?.GetRequestEventParam().mRequestId ?? -1;

    /// <summary>
    /// An item ID of -1 means that furniture is wanted. The category below makes the same test, so
    /// the two answers belong together.
    /// </summary>
    internal int _request_get_need_id(long requestID) =>
        Request(requestID) is { mNeedItemId: not -1 and var item } ? item : Request(requestID).mNeedLayoutOBJId;

    internal int _request_get_need_category(long requestID) => Request(requestID).mNeedItemId == -1 ? Furniture : Item;

    internal int _request_get_need_num(long requestID) => Request(requestID).mNeedNum;

    /// <summary>
    /// A colour of 0 or above is the one asked for; a negative one falls back to the normal colour
    /// of the wanted furniture.
    /// </summary>
    internal int _request_get_need_layout_color(long requestID) => Request(requestID) is { mLayoutOBJColorCategory: >= 0 and var colour }
        ? colour
        : FurnitureOf(Request(requestID).mNeedLayoutOBJId).mObjectColorNomal;

    internal int _request_get_reward_id(long requestID) =>
        Request(requestID) is { mRewardLayoutObjId: >= 0 and var furniture } ? furniture : Request(requestID).mRewardItemId;

    /// <summary>
    /// Looks at the item, whereas the ID above looks at the furniture first. The two agree as long
    /// as a request fills just one of the two columns and leaves the other negative.
    /// </summary>
    internal int _request_get_reward_category(long requestID) => Request(requestID).mRewardItemId < 0 ? Furniture : Item;

    internal int _request_get_reward_num(long requestID) => Request(requestID).mRewardNum;

    /// <summary>The window that celebrates a wish completes it.</summary>
    internal void _request_complete(long requestID) { }

    /// <summary>The first of the levels that a friendship has just reached; -1 if it hasn't grown.</summary>
    internal int _get_lovelity_rank_thistime_id(long characterID) =>
        mPlayerDataManager?.GetLoveParam((int)characterID).mListLevelUp is [var first, ..] ? first : -1;

    /// <summary>
    /// Without a row for this character and level the answer is -1; the category and number below
    /// answer likewise. In a row, an item of -1 hands over to the furniture.
    /// </summary>
    internal int _get_lovelity_reward_id(long charaID, long lovelityTypeID) => LevelReward(charaID, lovelityTypeID) switch
    {
        null => -1,
        { mRewardItem: -1 } row => row.mRewardLayout,
        { } row => row.mRewardItem,
    };

    internal int _get_lovelity_reward_category(long charaID, long lovelityTypeID) => LevelReward(charaID, lovelityTypeID) switch
    {
        null => -1,
        { mRewardItem: -1 } => Furniture,
        _ => Item,
    };

    internal int _get_lovelity_reward_num(long charaID, long lovelityTypeID) => LevelReward(charaID, lovelityTypeID)?.mRewardNum ?? -1;

    internal int _get_lovelity_behavior_id() => mCommonTalkEventManager?.GetLovelityBehaviorId() ?? -1;

    internal int _get_return_item_id() => mCommonTalkEventManager?.GetReturnGiftItemId() ?? -1;

    internal int _get_return_item_num() => mCommonTalkEventManager?.GetReturnGiftItemNum() ?? -1;

    private static CRequestData.SRequestData Request(long id) => CRequestData.GetData((int)id);

    /// <summary>
    /// Gives null where there is no such row, which the callers turn into -1.
    /// </summary>
    private static CCharacterLovelityRewardData.SCharacterLovelityRewardData? LevelReward(long character, long level) =>
        CCharacterLovelityRewardData.Find((int)character, level);
}
