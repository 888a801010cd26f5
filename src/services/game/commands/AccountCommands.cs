/*
 * Handles the commands by which a device gets an account, proves who it is, moves an account and
 * keeps its record. Welcome hands out a user_token, and Authenticate trades it, together with the
 * client_token, for an auth token from World.GiveToken. The handlers for moving info and the
 * record work on call.Account. The record is one text per user id in World.Store, and its write
 * time is what TimeOfRecord starts from. TakeUp is no command: it rebuilds a lost account around
 * its saved tokens.
 */
using System.Globalization;
using static Quorel.ProtocolErrors.ErrorCode;

namespace Quorel.Services;

/// <summary>Accounts, their tokens, moving them, and the copy of the player's record.</summary>
internal static class AccountCommands
{
    /// <summary>
    /// Saving, loading and TimeOfRecord must share this key; under another one, records already
    /// written would not be found.
    /// </summary>
    private const string Record = "record";

    public static void Enter(CommandBook book)
    {
        book.Add<ServerAPIWelcome, TessilProtocolV1WelcomeResult>(Welcome);
        book.Add<ServerAPIAuth, TessilProtocolV1AuthResult>(Authenticate);
        book.Add<ServerAPIHello, TessilProtocolV1EmptyResult>((_, _) => new());
        book.Add<ServerAPIGetMovingInfo, TessilProtocolV1GetMovingInfoResult>(TellMovingInfo);
        book.Add<ServerAPIChangeMovingToken, TessilProtocolV1ChangeMovingTokenResult>(ChangeMovingToken, Deed.REPLACE);
        book.Add<ServerAPISaveGameData, TessilProtocolV1EmptyResult>(SaveRecord, Deed.REPLACE);
        book.Add<ServerAPILoadGameData, TessilProtocolV1LoadGameDataResult>(LoadRecord);
        book.Add<ServerAPIGetGameDataLastModifyUtimeOnly, TessilProtocolV1GetGameDataLastModifyUtimeOnlyResult>(TellRecordTime);
    }

    /// <summary>Makes an account for a save whose own is lost. The game then fills it by the usual commands.</summary>
    /// <returns>False if the account is there, or has gone to another device.</returns>
    public static bool TakeUp(World world, SavedAccount saved)
    {
        if (Find(world, saved.UserToken, saved.ClientToken) is not null) return false;
        // Welcome puts the old user_token into former_tokens when an account moves. Finding the
        // saved token there means that the account lives on under new tokens, and a second one
        // would be a duplicate.
        if (saved.MayHaveMoved && world.Accounts.Any(a => a.former_tokens.Contains(saved.UserToken))) return false;
        var account = world.Create(saved.ClientToken, saved.UserId);
        // The saved token replaces whatever Create set, so that Authenticate accepts the pair the
        // game still holds.
        account.user_token = saved.UserToken;
        account.remembered_utime = TimeSupervision.GetUnixTime();
        world.Save();
        return true;
    }

    private static Account? Find(World world, string user_token, string client_token) =>
        user_token == "" ? null : world.Accounts.FirstOrDefault(a => a.user_token == user_token && a.client_token == client_token);

    private static TessilProtocolV1WelcomeResult Welcome(Call call, ServerAPIWelcome command)
    {
        if (command.token == "") throw new Refusal(INVALID_AUTH_REQUEST);
        var account = command.is_removal
            ? FindMoving(call.World, command)
            // Whoever didn't hear the answer asks again with the same token.
            : call.World.Accounts.FirstOrDefault(a => a.client_token == command.token);
        // Null comes from the lookup by client_token alone, as FindMoving throws instead. A
        // repeated removal that still passes FindMoving finds client_token already equal, skips
        // both branches and gets the same user_token again.
        if (account is null)
        {
            account = call.World.Create(command.token);
            account.user_token = UniqueToken.create();
            account.remembered_utime = call.Time;
        }
        else if (account.client_token != command.token)
        {
            // The old user_token must be noted before it is overwritten below, as TakeUp looks for
            // it. With both tokens changed, the previous device's pair no longer passes Find.
            account.former_tokens.Add(account.user_token);
            account.client_token = command.token;
            account.user_token = UniqueToken.create();
            call.World.EndTokens(account);
            call.World.Touch(account);
        }
        call.World.Save();
        call.World.Store.Flush();
        return new() { user_id = account.user_id, user_token = account.user_token, is_success_removal = command.is_removal };
    }

    /// <summary>
    /// Both numbers arrive as text. A malformed number, an unknown user, a resident and a wrong
    /// token all end in the same refusal.
    /// </summary>
    private static Account FindMoving(World world, ServerAPIWelcome command) =>
        uint.TryParse(command.moving_user_id, CultureInfo.InvariantCulture, out uint user)
        && ulong.TryParse(command.moving_token, CultureInfo.InvariantCulture, out ulong token)
        && world.TryFind(user) is { IsResident: false } account && account.moving_token == token
            ? account
            : throw new Refusal(INVALID_MOVING_TOKEN);

    private static TessilProtocolV1AuthResult Authenticate(Call call, ServerAPIAuth command)
    {
        var account = Find(call.World, command.user_token, command.client_token) ?? throw new Refusal(INVALID_AUTH_REQUEST);
        var (token, end) = call.World.GiveToken(account, call.Time);
        return new() { user_id = account.user_id, is_auth = true, auth_token = token, expire_auth_token = end };
    }

    private static TessilProtocolV1GetMovingInfoResult TellMovingInfo(Call call, ServerAPIGetMovingInfo command)
    {
        // TimeOfRecord is never later than call.Time, so the elapsed seconds can't be negative. At
        // time 900, a record from 700 gives 200 seconds; one stamped 1000, or none, gives 0.
        long saved = TimeOfRecord(call);
        return new()
        {
            user_id = call.Account.user_id.ToString(CultureInfo.InvariantCulture),
            moving_token = call.Account.moving_token.ToString(CultureInfo.InvariantCulture),
            last_modify_utime = (ulong)saved,
            elapsed_sec = (int)(call.Time - saved),
        };
    }

    private static TessilProtocolV1ChangeMovingTokenResult ChangeMovingToken(Call call, ServerAPIChangeMovingToken command)
    {
        // The new token must be set first, because TellMovingInfo reads it from the account. From
        // here on FindMoving refuses the old one.
        call.Account.moving_token = World.NewMovingToken();
        var info = TellMovingInfo(call, new());
        return new() { user_id = info.user_id, moving_token = info.moving_token, last_modify_utime = info.last_modify_utime };
    }

    private static TessilProtocolV1EmptyResult SaveRecord(Call call, ServerAPISaveGameData command)
    {
        call.World.Store.WriteText(call.Account.user_id, Record, RecordJson.Write(command.game_data), call.Time);
        return new();
    }

    /// <summary>
    /// The tuple pattern doesn't match null, so it both tests for a record and unpacks it.
    /// </summary>
    private static TessilProtocolV1LoadGameDataResult LoadRecord(Call call, ServerAPILoadGameData command) =>
        call.World.Store.ReadText(call.Account.user_id, Record) is var (text, time)
            ? new() { game_data = RecordJson.Read<PlayerDataSave>(text), last_modify_utime = (ulong)time }
            : throw new Refusal(NOT_EXIST_STORED_DATA_FOR_THIS_USER);

    private static TessilProtocolV1GetGameDataLastModifyUtimeOnlyResult TellRecordTime(
        Call call, ServerAPIGetGameDataLastModifyUtimeOnly command)
    {
        // The cast to ulong below relies on the cap in TimeOfRecord: a negative difference would
        // wrap to a huge number.
        long saved = TimeOfRecord(call);
        return new() { last_modify_utime = (ulong)saved, elapsed_sec = (ulong)(call.Time - saved) };
    }

    /// <summary>Now, if there is none, or if the clock was ahead then.</summary>
    private static long TimeOfRecord(Call call) =>
        Math.Min(call.World.Store.ReadText(call.Account.user_id, Record)?.Time ?? call.Time, call.Time);
}
