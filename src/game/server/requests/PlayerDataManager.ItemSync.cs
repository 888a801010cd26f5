using System.Runtime.InteropServices;

namespace Quorel;

/// <content>Items, which the server counts, too. Where both counts differ, the server's is right.</content>
public sealed partial class PlayerDataManager
{
    private const int ITEM_NUM_MAX = 9999;

    /// <summary>
    /// Gives the player items and saves. What would be too much of one is taken off the caller's records before they are sent.
    /// </summary>
    public void NetworkRequestAddUserItems(List<UserItem> list_add_item, Action? completion)
    {
        UserItem[] items = [];
        Request(() =>
        {
            foreach (var item in list_add_item)
            {
                int index = IndexOfItem(item.item_id);
                if (index < 0) continue;
                int room = Math.Max(0, ITEM_NUM_MAX - mPlayerData.mListItemParam[index].mCount);
                item.num = Math.Min(item.num, room);
            }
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
            foreach (var item in items)
            {
                if (item.item_id == TICKET_ID) mPlayerData.mLotteryTicket += item.num;
                else AddItem(item.item_id, item.num);
            }
            completion?.Invoke();
            SavePlayerData();
        });
    }

    /// <summary>Takes items from the player and saves. Lottery tickets are taken from the record by the caller.</summary>
    public void NetworkRequestConsumeUserItems(List<UserItem> list_consume_items, Action? completion)
    {
        UserItem[] items = [.. list_consume_items];
        Request(() => new ServerAPIConsumeUserItems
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
            SavePlayerData();
        });
    }

    /// <summary>Makes the held items those that the server counts, and saves.</summary>
    public void NetworkRequestCheckAndGetUserItems(Action? completion) =>
        Request(() => new ServerAPICheckAndGetUserItems(), result =>
        {
            MarkItems(result.last_modify_id, result.last_modify_utime);
            mPlayerData.mUserItemLastModifyId = result.last_modify_id;
            mPlayerData.mUserItemLastModifyUTime = result.last_modify_utime;
            TakeOver(result.user_items!);
            SavePlayerData();
            completion?.Invoke();
        }, code =>
        {
            if (code != ProtocolErrors.ErrorCode.INVALID_AUTH_REQUEST || !mPlayerData.mIsSendMovingWelcome) return false;
            BeginAnew();
            return true;
        });

    private static void MarkItems(string id, long time)
    {
        UserInfoManager.Instance.user_item_last_modify_id = id;
        UserInfoManager.Instance.user_item_last_modify_utime = time;
    }

    private void TakeOver(UserItem[] items)
    {
        var counts = new Dictionary<int, int>();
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
