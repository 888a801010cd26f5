using System.Text.Json;

namespace Quorel.Services;

/// <summary>What a command does to the accounts.</summary>
internal enum Deed
{
    /// <summary>Nothing.</summary>
    LOOK,

    /// <summary>It puts something new in the place of something old: doing it again does no harm.</summary>
    REPLACE,

    /// <summary>It must be done once only; who asks again under the same number gets the same answer.</summary>
    ONCE,
}

/// <summary>Which commands there are, and who carries them out.</summary>
internal sealed class CommandBook
{
    private readonly Dictionary<string, Entry> entries = [];

    /// <summary>Commands that come without an account are carried out by this alone.</summary>
    public void Add<TCommand, TResult>(Func<Call, TCommand, TResult> carryOut, Deed deed = Deed.LOOK)
        where TCommand : ServerAPI<TResult>, new()
        where TResult : class, new()
    {
        var command = new TCommand();
        entries.Add(command.Cmd, new(deed, command.NeedsToken, call => RecordJson.WriteBytes(new TessilProtocolV1Response<TResult>
        {
            ver = "1.0",
            id = call.Letter.Id,
            cmd = call.Letter.Cmd,
            result = carryOut(call, Read<TCommand>(call.Letter)),
        })));
    }

    public Entry Find(string cmd) => entries.GetValueOrDefault(cmd) ?? throw Nonsense("There is no such command.");

    private static TCommand Read<TCommand>(Letter letter) where TCommand : new()
    {
        try
        {
            return RecordJson.Read<TCommand>(letter.Param);
        }
        catch (Exception fault) when (fault is JsonException or FormatException or InvalidOperationException)
        {
            throw Nonsense("The parameters can't be read.");
        }
    }

    private static Refusal Nonsense(string info) => new(ProtocolErrors.ErrorCode.INVALID_PROTOCOL_FORMAT, info);

    public sealed record Entry(Deed Deed, bool NeedsToken, Func<Call, byte[]> CarryOut);
}
