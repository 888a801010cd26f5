
using static Quorel.CQuestEnum;

namespace Quorel;

/// <content>What the server is told of quests, lands and stages.</content>
public sealed partial class PlayerDataManager
{
    /// <summary>Asks whether the server knows a quest as completed.</summary>
    public void NetworkRequestGetQuestProgress(int quest_id, Action<bool>? completion) =>
        Request(() => new ServerAPIGetQuestProgress(), result => completion?.Invoke(result.quest_ids.Contains((uint)quest_id)));

    /// <summary>
    /// Sets a quest's status. The server is told of completed quests only, and the quest changes when it has answered; any
    /// other status counts at once, and <paramref name="completion"/> doesn't run.
    /// </summary>
    public void NetworkRequestAddQuestProgress(int quest_id, QUEST_STATUS quest_status, Action? completion)
    {
        if (quest_status != QUEST_STATUS.QUEST_COMPLETE)
        {
            SetQuestStatusById(quest_id, quest_status);
            return;
        }
        Deal(() => new ServerAPIAddQuestProgress { add_quest_id = (uint)quest_id }, _ =>
        {
            SetQuestStatusById(quest_id, quest_status);
            completion?.Invoke();
        });
    }

    /// <summary>Tells of a land that was found, notes it in the picture book and saves.</summary>
    public void NetworkRequestAddLandProgress(int land_id, Action? completion) =>
        Deal(() => new ServerAPIAddLandProgress { add_land_id = (uint)land_id }, _ =>
        {
            AddOnce(mPlayerData.mListDiscoveredLand, land_id);
            completion?.Invoke();
        });

    /// <summary>Sets out to a stage, and saves.</summary>
    public void NetworkRequestStartFieldStage(int field_stage_id, Action? completion) =>
        Request(() => new ServerAPIStartFieldStage { field_stage_id = (uint)field_stage_id }, result =>
        {
            SetStagePlay(result.user_play_field_stage_id);
            SavePlayerData();
            if (!CheckVersionUpdate()) completion?.Invoke();
        });

    /// <summary>
    /// Ends the stage play under way, and saves. The record gets nothing of what is told here: the caller gives it afterwards,
    /// the items by <see cref="NetworkRequestAddUserItems"/>.
    /// </summary>
    public void NetworkRequestFinishFieldStage(
        int field_stage_id, bool is_clear, int get_exp, int get_money, List<UserItem> list_user_item, Action? completion) =>
        FinishFieldStage(() => new()
        {
            field_stage_id = (uint)field_stage_id,
            is_clear = is_clear,
            get_exp = get_exp,
            get_money = get_money,
            get_items = [.. list_user_item],
            want_get_delta_user_items = true,
            last_modify_id = UserInfoManager.Instance.user_item_last_modify_id ?? "",
            last_modify_utime = UserInfoManager.Instance.user_item_last_modify_utime,
        }, completion);

    /// <summary>The same for a minigame.</summary>
    public void NetworkRequestFinishFieldStage(
        int field_stage_id, bool is_clear, int get_exp, int get_money, List<UserItem> list_user_item,
        FinishFieldStageMinigameScore score, Action? completion) => FinishFieldStage(() => new()
        {
            field_stage_id = (uint)field_stage_id,
            is_clear = is_clear,
            get_exp = get_exp,
            get_money = get_money,
            get_items = [.. list_user_item],
            minigame = score,
        }, completion);

    private void FinishFieldStage(Func<ServerAPIFinishFieldStage> prepare, Action? completion) => Deal(() =>
    {
        var command = prepare();
        command.user_play_field_stage_id = UserInfoManager.Instance.user_play_field_stage_id ?? "";
        return command;
    }, result =>
    {
        if (result.delta_items is { } items)
        {
            MarkItems(items.last_modify_id, items.last_modify_utime);
            mPlayerData.mUserItemLastModifyId = items.last_modify_id;
            mPlayerData.mUserItemLastModifyUTime = items.last_modify_utime;
        }
        SetStagePlay(null);
        completion?.Invoke();
    });

    private void SetStagePlay(string? play) =>
        UserInfoManager.Instance.user_play_field_stage_id = mPlayerData.mUserPlayFieldStageId = play;
}
