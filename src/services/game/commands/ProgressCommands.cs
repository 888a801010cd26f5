/*
 * Lets a game read and extend an account's quests and lands, and play its stages. Enter puts each
 * command into the book with the function that answers it; those that change the account go in
 * with Deed.ONCE. A stage takes two commands: Start lays a StagePlay with a new id into the
 * account, and Finish accepts that id with its stage and clears it.
 */
using static Quorel.ProtocolErrors.ErrorCode;

namespace Quorel.Services;

/// <summary>Quests, lands and stages.</summary>
internal static class ProgressCommands
{
    public static void Enter(CommandBook book)
    {
        book.Add<ServerAPIGetQuestProgress, TessilProtocolV1GetQuestProgressResult>(
            (call, _) => new() { quest_ids = [.. call.Account.quests] });
        book.Add<ServerAPIGetLandProgress, TessilProtocolV1GetLandProgressResult>(
            (call, _) => new() { land_ids = [.. call.Account.lands] });
        // The initializers run from top to bottom, so quest_ids already holds an id that AddOnce
        // has just added.
        book.Add<ServerAPIAddQuestProgress, TessilProtocolV1AddQuestProgressResult>((call, command) => new()
        {
            is_added = AddOnce(call.Account.quests, command.add_quest_id),
            quest_ids = [.. call.Account.quests],
        }, Deed.ONCE);
        book.Add<ServerAPIAddLandProgress, TessilProtocolV1AddLandProgressResult>((call, command) => new()
        {
            is_added = AddOnce(call.Account.lands, command.add_land_id),
            land_ids = [.. call.Account.lands],
        }, Deed.ONCE);
        // Which fields are open is up to the game.
        book.Add<ServerAPIGetPlayableField, TessilProtocolV1GetPlayableFieldResult>((_, _) => new());
        book.Add<ServerAPIStartFieldStage, TessilProtocolV1StartFieldStageResult>(Start, Deed.ONCE);
        book.Add<ServerAPIFinishFieldStage, TessilProtocolV1FinishFieldStageResult>(Finish, Deed.ONCE);
    }

    private static TessilProtocolV1StartFieldStageResult Start(Call call, ServerAPIStartFieldStage command)
    {
        // A stage that was never finished, as when the program ended, is forgotten.
        call.Account.play = new() { id = World.NewId(), stage_id = command.field_stage_id };
        return new()
        {
            user_play_field_stage_id = call.Account.play.id,
            minigame_id = (uint)ServerMasterData.MinigameOf((int)command.field_stage_id, call.Time),
        };
    }

    private static TessilProtocolV1FinishFieldStageResult Finish(Call call, ServerAPIFinishFieldStage command)
    {
        var play = call.Account.play;
        // Between two stages the play has the id of a new StagePlay; the first test keeps a
        // command with that same id from finishing a stage that nobody started.
        if (play.id == "" || play.id != command.user_play_field_stage_id) throw new Refusal(NOT_EXIST_USER_PLAY_FIELD_STAGE_ID);
        if (play.stage_id != command.field_stage_id) throw new Refusal(IRREGULAR_USER_OR_FIELD_STAGE);
        if (command.get_exp < 0) throw new Refusal(OUTRANGE_GET_EXP);
        if (command.get_money < 0) throw new Refusal(OUTRANGE_GET_MONEY);
        // Cleared after the last check, so a refused command leaves the stage open for another
        // try, while an accepted id is refused the next time.
        call.Account.play = new();
        return new()
        {
            is_finished = true,
            add_exp = command.get_exp,
            add_money = command.get_money,
            // The items themselves come by a command of their own.
            added_items = command.get_items,
            delta_items = new()
            {
                last_modify_id = call.Account.items_modify_id,
                last_modify_utime = call.Account.items_modify_utime,
                user_items = [],
            },
            minigame = command.is_clear ? MinigameCommands.Note(call, command.field_stage_id, command.minigame) : new(),
        };
    }

    /// <summary>
    /// Changes the account's own list and adds no duplicate: to [3, 5], 5 gives false and no
    /// change, 7 gives true and [3, 5, 7].
    /// </summary>
    private static bool AddOnce(List<uint> list, uint id)
    {
        if (list.Contains(id)) return false;
        list.Add(id);
        return true;
    }
}
