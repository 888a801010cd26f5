/*
 * Answers a script's questions about the quest of the current event, about other quests by ID, and
 * about the player's items, furniture, followers and waiting carpenters. EventParam and Quest lead
 * from the player's data to the row of the current quest. Where there is no player data, answers
 * fall back to values such as 0 or -1. The one command that writes is _data_set, whose value
 * _quest_get_selected reads back.
 */
using static Quorel.PlayerDwarfParameter;

namespace Quorel;

/// <content>Questions about the quest whose event plays, about others, and about what the player has.</content>
public sealed partial class C_Command
{
    /// <summary>What a reward or a wish consists of.</summary>
    private const int Item = 0, Furniture = 1;

    private PlayerEventParameter EventParam => mPlayerDataManager?.GetEventParam() ?? default;

    /// <summary>
    /// Looked up anew at each use, so the answers follow the event parameters as they stand at that
    /// moment.
    /// </summary>
    private CQuestData.SQuestData Quest => CQuestData.GetData(EventParam.mQuestId);

    internal int _general_get_triggerid() => EventParam.mTriggerId;

    internal int _general_get_offererid() => Quest.mOffererID;

    /// <summary>
    /// Rewards are numbered from 1. The item comes first, the furniture only if the item is
    /// negative: (-1, 12) gives 12. Index 3 has the default row, whose item 0 is returned as 0.
    /// </summary>
    internal int _general_get_rewardid(long index) => QuestReward(index) switch
    {
        { Item: >= 0 and var item } => item,
        { Furniture: >= 0 and var furniture } => furniture,
        _ => 0,
    };

    /// <summary>
    /// Tests in the same order as the ID, so both speak of the same reward; with neither filled it
    /// says Item.
    /// </summary>
    internal int _general_get_rewardcategory(long index) => QuestReward(index) is { Item: < 0, Furniture: >= 0 } ? Furniture : Item;

    internal int _general_get_rewardnum(long index) => QuestReward(index).Num;

    internal int _general_get_objectivenameid() => 0;

    internal int _general_get_objectivenum() => 0;

    internal int _general_get_destinationnameid() => 0;

    internal int _general_get_guaranteenum() => Quest.mMoney;

    internal int _getscenarioprogression() => mPlayerDataManager?.GetStoryProgress() ?? 0;

    internal int _getquestid() => 0;

    internal int _getqueststatus(long questID) => (int)(mPlayerDataManager?.GetQuestParamById((int)questID).mStatus ?? 0);

    internal int _getquestprogress(long questID) => mPlayerDataManager?.GetQuestProgressById((int)questID) ?? 0;

    /// <summary>
    /// Reads what _data_set stored for a quest, but takes the quest's ID, while _data_set writes to
    /// that of the current event.
    /// </summary>
    internal int _quest_get_selected(long questID) => mPlayerDataManager?.GetQuestValue((int)questID) ?? 0;

    /// <summary>Nothing is remembered of a replay.</summary>
    internal void _data_set(long val)
    {
        if (EventParam is { mMode: DefineEvent.MODE.REAL } param) mPlayerDataManager!.SetQuestValue(param.mQuestId, (int)val);
    }

    internal int _get_player_item_num(long itemID) => mPlayerDataManager?.GetItemParamById((int)itemID).mCount ?? 0;

    /// <summary>Counts what isn't placed anywhere.</summary>
    internal int _get_player_layout_object_num(long layoutObjID, long layoutObjColor)
    {
        var resource = FurnitureOf((int)layoutObjID);
        // Turns a colour into the number under which the player's stock is counted: the second
        // changed colour gives 2, and a colour that matches none of the three gives 0, as the
        // normal one does. If two columns hold the same colour, the lower number wins.
        int colour = layoutObjColor == resource.mObjectColorChange1 ? 1
            : layoutObjColor == resource.mObjectColorChange2 ? 2
            : layoutObjColor == resource.mObjectColorChange3 ? 3 : 0;
        return mPlayerDataManager?.GetLayoutObjectNumNotIncludedPlaced((int)layoutObjID, colour) ?? 0;
    }

    internal int _get_layout_color_normal(long layoutObjID, long layoutObjColor) =>
        FurnitureOf((int)layoutObjID).mObjectColorNomal == layoutObjColor ? 1 : 0;

    /// <summary>One of the villagers who go to stages with the player.</summary>
    internal int _character_get_followerid(long followerIndex) =>
        followerIndex is 0 or 1 ? mPlayerDataManager?.GetFieldVillagerId((int)followerIndex) ?? -1 : -1;

    /// <summary>The carpenters who wait for the scene in which their work begins.</summary>
    internal int _get_dwarf_num()
    {
        int count = 0;
        foreach (var dwarf in mPlayerDataManager?.GetDwarfParam() ?? [])
        {
            // The same test and order as in _get_dwarf_id, so the valid indexes there run from 0
            // to this count less 1; a change to one has to be made in both.
            if (dwarf.mDwarfState == DWARF_STATE.EVENT_WAIT) count++;
        }
        return count;
    }

    internal int _get_dwarf_id(long list_index)
    {
        foreach (var dwarf in mPlayerDataManager?.GetDwarfParam() ?? [])
        {
            // The index goes down only for a carpenter who waits, since && skips the second half
            // for others. With the states waiting, busy, waiting, index 1 finds the third. An
            // index past the last one who waits ends in -1.
            if (dwarf.mDwarfState == DWARF_STATE.EVENT_WAIT && list_index-- == 0) return dwarf.mCharacterId;
        }
        return -1;
    }

    /// <summary>
    /// Any index but 1 and 2 gives zeros, not -1, so it reads as item 0 with a number of 0.
    /// </summary>
    private (int Item, int Furniture, int Num) QuestReward(long index) => index switch
    {
        1 => (Quest.mReward01ItemId, Quest.mReward01LayoutObjectID, Quest.mReward01Num),
        2 => (Quest.mReward02ItemId, Quest.mReward02LayoutObjectID, Quest.mReward02Num),
        _ => default,
    };

    /// <summary>
    /// Two steps: the layout object names its resource, and the colours stand in the resource's
    /// row.
    /// </summary>
    private static CLayoutObjectResourceData.SLayoutObjectResourceData FurnitureOf(int id) =>
        CLayoutObjectResourceData.GetData(CLayoutObjectData.GetData(id).mResourceId);
}
