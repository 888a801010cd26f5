/*
 * Takes each letter along one path: Answer deals with maintenance, InWorld lends the shared World
 * under a lock, and CarryOut finds the command, checks the token, runs it and saves. The World is
 * opened on first use and kept between commands. When work fails with anything but a Refusal, it
 * is dropped, to be opened again from the file or, if the disk can't be written, replaced by one
 * in memory. Refusals become ordinary answers; other faults that remain reach the caller.
 */
namespace Quorel.Services;

/// <summary>
/// Answers commands, one after the other: finds out who speaks, has the command carried out, and writes down what it changed
/// together with the answer.
/// </summary>
internal sealed class CommandDesk(Func<string> file) : IDisposable
{
    /// <summary>Follows from the game's dice, which belong to the game's own thread.</summary>
    private readonly Random chance = new(Dice.Range(0, int.MaxValue));

    private readonly Lock counter = new();
    private readonly CommandBook book = Commands();
    private World? world;

    public TessilProtocolV1ResponseMaintenance? Maintenance { get; set; }

    public static byte[] Refuse(Letter letter, ProtocolErrors.ErrorCode code, string info = "") => Write(letter, new()
    {
        error = new() { is_error = true, code = code, name = code.ToString(), info = info },
    });

    public byte[] Answer(Letter letter)
    {
        if (MaintenanceFor(letter) is { } maintenance) return Write(letter, new() { mainte = maintenance });
        try
        {
            return InWorld(world => CarryOut(letter, world));
        }
        catch (Refusal refusal)
        {
            return Refuse(letter, refusal.Code, refusal.Info);
        }
        catch (Exception fault)
        {
            Log.Error($"The game server can't carry out {letter.Cmd}: {fault}");
            throw;
        }
    }

    /// <inheritdoc cref="AccountCommands.TakeUp"/>
    public bool TakeUp(SavedAccount saved) => InWorld(world => AccountCommands.TakeUp(world, saved));

    public void Dispose()
    {
        lock (counter) world?.Dispose();
    }

    private static CommandBook Commands()
    {
        var book = new CommandBook();
        AccountCommands.Enter(book);
        ItemCommands.Enter(book);
        ProgressCommands.Enter(book);
        PresentCommands.Enter(book);
        FriendCommands.Enter(book);
        TicketCommands.Enter(book);
        MinigameCommands.Enter(book);
        return book;
    }

    private static byte[] Write(Letter letter, TessilProtocolV1Response<TessilProtocolV1EmptyResult> answer)
    {
        (answer.ver, answer.id, answer.cmd) = ("1.0", letter.Id, letter.Cmd);
        return RecordJson.WriteBytes(answer);
    }

    private T InWorld<T>(Func<World, T> work)
    {
        lock (counter)
        {
            try
            {
                return work(world ??= Open(file()));
            }
            catch (Exception fault) when (fault is not Refusal)
            {
                // What was half done is forgotten; the file has the state before.
                world?.Dispose();
                world = null;
                if (!Store.IsUnwritable(fault)) throw;
                // No reason to stop the player, who hears of the disk when the save fails; the next start mends the file by the save.
                Log.Error($"The game server can't write {file()} and goes on without it: {fault.Message}");
                // The work runs a second time, on what could be read from the file. Tokens are
                // known only to the World that gave them, so a command that needs one is refused
                // here as EXPIRED_AUTH_TOKEN, and its sender must get a new one.
                return work(world = new World(Store.InMemory(file()), chance));
            }
        }
    }

    private World Open(string file)
    {
        try
        {
            return new World(Store.Open(file), chance);
        }
        catch (Exception fault) when (Store.IsDamaged(fault))
        {
            // The file must be closed before it is renamed: Store.Open and World's constructor
            // close it when reading fails.
            string aside = Store.SetAside(file);
            Log.Error($"The game server's file can't be read; it was renamed to {Path.GetFileName(aside)}: {fault.Message}");
            return new World(Store.Open(file), chance);
        }
    }

    private byte[] CarryOut(Letter letter, World world)
    {
        var entry = book.Find(letter.Cmd);
        if (!entry.NeedsToken)
        {
            // No account is known here, so the work behind such a command must not use
            // call.Account or call.Today.
            byte[] answer = entry.CarryOut(new Call(world, null!, letter));
            world.Save();
            return answer;
        }
        var account = world.OwnerOf(letter.Token, letter.Time);
        string request = $"{letter.Cmd} {letter.Id}";
        // Asked before Greet, so that a repeat changes nothing. Cmd is part of the key: id 7 under
        // two commands makes two requests.
        if (entry.Deed == Deed.ONCE && world.Store.ReadAnswer(account.user_id, request) is { } known) return known;

        var call = new Call(world, account, letter);
        world.Greet(account, letter);
        Residents.Remember(call);
        byte[] result = entry.CarryOut(call);
        if (entry.Deed != Deed.LOOK) world.Touch(account);
        // Answer and accounts go into one transaction, so a ONCE command is never stored as done
        // without its answer. LOOK is saved too, since Greet may have touched accounts on a new
        // day.
        world.Save(entry.Deed == Deed.ONCE ? (account.user_id, request, result) : null);
        return result;
    }

    /// <summary>
    /// The letter's own wish goes before the property: "1" gives maintenance, "2" a closed service
    /// as well. Without a wish Maintenance decides, where null lets the command through.
    /// </summary>
    private TessilProtocolV1ResponseMaintenance? MaintenanceFor(Letter letter) => letter.Maintenance == "" ? Maintenance : new()
    {
        is_maintenance_mode = true,
        is_closed_service = letter.Maintenance == "2",
        description = "Debug",
    };
}
