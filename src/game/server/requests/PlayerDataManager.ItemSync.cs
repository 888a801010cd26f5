using System.Runtime.InteropServices;
using static Quorel.DefineCommon;

namespace Quorel;

/// <content>Items, which the server counts, too.</content>
public sealed partial class PlayerDataManager
{
    /// <summary>
    /// Gives the player items and saves. What would be too much of one is taken off the caller's records before they are sent.
    /// </summary>
    public void NetworkRequestAddUserItems(List<UserItem> list_add_item, Action? completion)
    {
        UserItem[] items = [];
        Deal(() =>
        {
            foreach (var item in list_add_item) item.num = Math.Min(item.num, RoomFor(item.item_id));
            items = [.. list_add_item];
            return new ServerAPIAddUserItems
            {
                add_items = items,
                want_get_delta_user_items = true,
                last_modify_utime = UserInfoManager.Instance.user_item_last_modify_utime,
                last_modify_id = UserInfoManager.Instance.user_item_last_modify_id ?? "",
            };
        }, result =>
        {
            MarkItems(result.last_modify_id, result.last_modify_utime);
            foreach (var item in items) KeepItem(item.item_id, item.num);
            completion?.Invoke();
        });
    }

    /// <summary>Takes items from the player and saves. Lottery tickets are taken from the record by the caller.</summary>
    public void NetworkRequestConsumeUserItems(List<UserItem> list_consume_items, Action? completion)
    {
        UserItem[] items = [.. list_consume_items];
        Deal(() => new ServerAPIConsumeUserItems
        {
            consume_items = items,
            want_get_delta_user_items = true,
            last_modify_utime = UserInfoManager.Instance.user_item_last_modify_utime,
            last_modify_id = UserInfoManager.Instance.user_item_last_modify_id ?? "",
        }, result =>
        {
            MarkItems(result.last_modify_id, result.last_modify_utime);
            foreach (var item in items)
            {
                if (item.item_id != TICKET_ID) RemoveItem(item.item_id, item.num);
            }
            completion?.Invoke();
        });
    }

    /// <summary>Makes the held items those that the server counts, and saves.</summary>
    public void NetworkRequestCheckAndGetUserItems(Action? completion) => CountItems(items =>
    {
        TakeOver(items);
        SavePlayerData();
        completion?.Invoke();
    });

    /// <summary>
    /// Makes the server's counts those of the record, and saves. That undoes the server's half of a deal that was never whole,
    /// and fills up a server that has lost its memory. Only presents that were being taken stay, as they can't go back.
    /// </summary>
    public void NetworkRequestSettleItems(Action? completion) => CountItems(items =>
    {
        var there = items.DistinctBy(i => i.item_id).ToDictionary(i => i.item_id, i => i.num);
        UserItem[] right = [.. mPlayerData.mListItemParam.Select(i => i.mItemId).Union(there.Keys).Union([TICKET_ID])
            .Select(id => new UserItem { item_id = id, num = RightCount(id) })];
        TakeOver(right);
        mPlayerData.mLotteryTicket = mServerTicketNum;
        claims.Meet(OpenClaims.Presents);
        SavePlayerData();
        Correct(Differences(1), Differences(-1), completion);

        int RightCount(int id) => Math.Min(
            claims.IsOpen(OpenClaims.Presents) ? Math.Max(CountOf(id), there.GetValueOrDefault(id)) : CountOf(id), ITEM_MAX);

        UserItem[] Differences(int sign) => [.. right
            .Select(i => new UserItem { item_id = i.item_id, num = sign * (i.num - there.GetValueOrDefault(i.item_id)) })
            .Where(i => i.num > 0)];
    });

    /// <summary>
    /// Lottery tickets once counted on the device only. This brings the server's count to that of such a record, once in the
    /// record's life; any other record takes the count that the server has just told.
    /// </summary>
    public void NetworkRequestSendTicketNum(Action completion)
    {
        if (GetSendTicketNumFlag()) SetLotteryTicket(mServerTicketNum);
        int own = GetLotteryTicket();
        // The server is given at least a new player's tickets before it takes away again, so that it never takes from nothing.
        int added = own == mServerTicketNum ? 0 : Math.Max(START_TICKETS, own - mServerTicketNum);
        Correct(Tickets(added), Tickets(Math.Min(mServerTicketNum + added, ITEM_MAX) - own), () =>
        {
            if (!GetSendTicketNumFlag()) SetSendTicketNumFlag(true);
            completion();
        });

        static UserItem[] Tickets(int num) => num > 0 ? [new() { item_id = TICKET_ID, num = num }] : [];
    }

    private void CountItems(Action<UserItem[]> counted) => Request(() => new ServerAPICheckAndGetUserItems(), result =>
    {
        MarkItems(result.last_modify_id, result.last_modify_utime);
        mPlayerData.mUserItemLastModifyId = result.last_modify_id;
        mPlayerData.mUserItemLastModifyUTime = result.last_modify_utime;
        counted(result.user_items!);
    }, code =>
    {
        if (code != ProtocolErrors.ErrorCode.INVALID_AUTH_REQUEST) return false;
        if (TryTakeUpAccount()) CountItems(counted);
        else if (mPlayerData.mIsSendMovingWelcome) BeginAnew();
        else return false;
        return true;
    });

    /// <summary>Changes the server's counts alone.</summary>
    private void Correct(UserItem[] missing, UserItem[] surplus, Action? completion)
    {
        if (missing.Length > 0)
        {
            Request(() => new ServerAPIAddUserItems { add_items = missing }, result =>
            {
                MarkItems(result.last_modify_id, result.last_modify_utime);
                Correct([], surplus, completion);
            });
        }
        else if (surplus.Length > 0)
        {
            Request(() => new ServerAPIConsumeUserItems { consume_items = surplus }, result =>
            {
                MarkItems(result.last_modify_id, result.last_modify_utime);
                completion?.Invoke();
            });
        }
        else
        {
            completion?.Invoke();
        }
    }

    private static void MarkItems(string id, long time)
    {
        UserInfoManager.Instance.user_item_last_modify_id = id;
        UserInfoManager.Instance.user_item_last_modify_utime = time;
    }

    private void TakeOver(UserItem[] items)
    {
        var counts = new Dictionary<int, int>();
        // The server leaves out what is used up.
        mServerTicketNum = 0;
        foreach (var item in items)
        {
            if (item.item_id == TICKET_ID) mServerTicketNum = item.num;
            else if (item.num >= 1) counts.TryAdd(item.item_id, item.num);
        }
        mPlayerData.mListItemParam.RemoveAll(held => !counts.ContainsKey(held.mItemId));
        foreach (ref var held in CollectionsMarshal.AsSpan(mPlayerData.mListItemParam)) held.mCount = counts[held.mItemId];
        foreach (var (item, num) in counts)
        {
            if (IndexOfItem(item) < 0) AddItem(item, num);
        }
    }
}
