namespace Quorel;

/// <summary>
/// A command to the game server. Its public fields are what it sends, in the order of the wire; the record of its answer
/// stands below it. <see cref="ServerExchange{TResult}"/> sends it.
/// </summary>
[SavedRecord]
public abstract class ServerAPI<TResult>(string cmd) where TResult : class, new()
{
    /// <summary>The command's name on the wire.</summary>
    public string Cmd => cmd;

    /// <summary>Whether it is sent in an account's name; only what leads to a token isn't.</summary>
    public virtual bool NeedsToken => true;

    /// <summary>Whether an answer has what must not be missing.</summary>
    public virtual bool IsWhole(TResult result) => true;

    /// <summary>The error that an answer means, though it doesn't call itself one.</summary>
    public virtual ProtocolErrors.ErrorCode? RefusalIn(TResult result) => null;
}
