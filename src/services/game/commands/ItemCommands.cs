/*
 * Keeps the item list of an account, with at most one entry per item_id added by Give. Add and
 * Consume test the whole request before they change anything, and both end in Mark, which sets a
 * new modify id and time. Check compares that id with the one the game remembers. Give also serves
 * the present box.
 */
using static Quorel.ProtocolErrors.ErrorCode;

namespace Quorel.Services;

/// <summary>The items of an account.</summary>
internal static class ItemCommands
{
    public static void Enter(CommandBook book)
    {
        book.Add<ServerAPICheckAndGetUserItems, TessilProtocolV1CheckAndGetUserItemsResult>(Check);
        // Repeating either of these two would add or take the items again; both are entered with
        // Deed.ONCE.
        book.Add<ServerAPIAddUserItems, TessilProtocolV1AddUserItemsResult>(Add, Deed.ONCE);
        book.Add<ServerAPIConsumeUserItems, TessilProtocolV1ConsumeUserItemsResult>(Consume, Deed.ONCE);
    }

    /// <summary>Gives an account items, up to what it can hold.</summary>
    /// <returns>What it holds of them now.</returns>
    public static UserItem[] Give(Call call, params ReadOnlySpan<UserItem> items)
    {
        // A loop of its own, so that a refusal leaves the account untouched.
        foreach (var item in items)
        {
            if (item.num < 0) throw new Refusal(INVALID_PROTOCOL_FORMAT, "Nobody can be given less than nothing.");
        }
        foreach (var item in items)
        {
            // The sum is made as a long, since two large ints could overflow before the cap
            // applies. What exceeds ITEM_MAX is dropped, and giving 0 of an item not held makes no
            // entry.
            if (Held(call, item.item_id) is { } held) held.num = (int)Math.Min((long)held.num + item.num, DefineCommon.ITEM_MAX);
            else if (item.num > 0)
                call.Account.items.Add(new() { item_id = item.item_id, num = Math.Min(item.num, DefineCommon.ITEM_MAX) });
        }
        return Mark(call, items);
    }

    private static TessilProtocolV1CheckAndGetUserItemsResult Check(Call call, ServerAPICheckAndGetUserItems command)
    {
        var (id, time) = (call.Account.items_modify_id, call.Account.items_modify_utime);
        // Any different id counts as modified; ids have no order here. The items are sent even if
        // nothing changed, unless only a check is wanted.
        bool isModified = command.last_modify_id != id;
        return new()
        {
            is_modified = isModified,
            last_modify_id = id,
            last_modify_utime = time,
            user_items = command.is_only_check ? []
                : [.. call.Account.items.Where(i => command.item_filter.Length == 0 || command.item_filter.Contains(i.item_id))],
        };
    }

    private static TessilProtocolV1AddUserItemsResult Add(Call call, ServerAPIAddUserItems command)
    {
        // Must run before the answer is built, which reads the modify id that Give has just
        // renewed.
        var changed = Give(call, command.add_items);
        return new()
        {
            last_modify_id = call.Account.items_modify_id,
            last_modify_utime = call.Account.items_modify_utime,
            user_items = command.want_get_delta_user_items ? changed : [],
        };
    }

    private static TessilProtocolV1ConsumeUserItemsResult Consume(Call call, ServerAPIConsumeUserItems command)
    {
        // Entries for the same item are summed first: with 5 held, two entries of 3 would each
        // pass alone, but 6 is refused. Nothing is taken until each group has passed.
        foreach (var wanted in command.consume_items.GroupBy(i => i.item_id))
        {
            if (wanted.Any(i => i.num < 0)) throw new Refusal(INVALID_PROTOCOL_FORMAT, "Nobody can take less than nothing.");
            if ((Held(call, wanted.Key)?.num ?? 0) < wanted.Sum(i => (long)i.num)) throw new Refusal(NOT_ENOUGH_CONSUME_ITEM_NUM);
        }
        foreach (var item in command.consume_items)
        {
            // Null here means that the wanted total was 0, as the test above refuses anything
            // more.
            if (Held(call, item.item_id) is { } held) held.num -= item.num;
        }
        var changed = Mark(call, command.consume_items);
        // Items used up leave the list, but the answer still names them with num 0.
        call.Account.items.RemoveAll(i => i.num == 0);
        return new()
        {
            last_modify_id = call.Account.items_modify_id,
            last_modify_utime = call.Account.items_modify_utime,
            user_items = command.want_get_delta_user_items ? changed : [],
        };
    }

    private static UserItem? Held(Call call, int item_id) => call.Account.items.Find(i => i.item_id == item_id);

    private static UserItem[] Mark(Call call, ReadOnlySpan<UserItem> changed)
    {
        call.Account.items_modify_id = World.NewId();
        call.Account.items_modify_utime = call.Time;
        var now = new List<UserItem>();
        foreach (var item in changed)
        {
            // An item named twice is reported once, with what is held now.
            if (now.Exists(i => i.item_id == item.item_id)) continue;
            now.Add(Held(call, item.item_id) ?? new() { item_id = item.item_id });
        }
        return [.. now];
    }
}
