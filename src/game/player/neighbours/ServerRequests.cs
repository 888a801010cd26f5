/*
 * Carries out requests on the spot as extension methods on PlayerDataManager, so a completion runs
 * before its request returns. Hello takes the server time from TimeSupervision, and Welcome and
 * CheckAndGetUserItems end in it. The other two change the record through the manager's own
 * operations.
 */
using static Quorel.CQuestEnum;

namespace Quorel.Borrowed;

/// <summary>Requests that succeed at once and know only this device; those of the request layer hide them.</summary>
public static class ServerRequests
{
    private const int TICKET = 200000001;

    public static void NetworkRequestHello(this PlayerDataManager player, Action? completion)
    {
        ServerInfoManager.Instance.last_server_utime = TimeSupervision.GetUnixTime();
        completion?.Invoke();
    }

    public static void NetworkRequestWelcome(this PlayerDataManager player, Action? completion)
    {
        // Comes before Hello so that the completion finds the new record; one held until now is
        // dropped.
        player.mPlayerData = new PlayerData();
        player.NetworkRequestHello(completion);
    }

    public static void NetworkRequestCheckAndGetUserItems(this PlayerDataManager player, Action? completion) =>
        player.NetworkRequestHello(completion);

    public static void NetworkRequestAddUserItems(this PlayerDataManager player, List<UserItem> items, Action? completion)
    {
        foreach (var item in items)
        {
            if (item.item_id == TICKET) player.SetLotteryTicket(player.GetLotteryTicket() + item.num);
            else player.AddItem(item.item_id, item.num);
        }
        // Runs before the save, so what it changes in the record is saved too.
        completion?.Invoke();
        player.SavePlayerData();
    }

    public static void NetworkRequestAddQuestProgress(
        this PlayerDataManager player, int quest_id, QUEST_STATUS status, Action? completion)
    {
        player.SetQuestStatusById(quest_id, status);
        // Other statuses are stored without a callback, so a caller mustn't wait for one.
        if (status == QUEST_STATUS.QUEST_COMPLETE) completion?.Invoke();
    }
}
