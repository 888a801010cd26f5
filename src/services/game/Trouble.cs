namespace Quorel.Services;

public enum TroubleKind
{
    /// <summary>The command isn't heard, and nothing is answered.</summary>
    SILENCE,

    /// <summary>The work is done, but the line breaks before the answer.</summary>
    LOST_ANSWER,

    /// <summary>Somebody else answers.</summary>
    FOREIGN_ANSWER,

    /// <summary>The command is refused.</summary>
    REFUSAL,
}

/// <summary>Something that goes wrong once, for tests.</summary>
/// <param name="Cmd">The command that it happens to.</param>
/// <param name="Code">Why it is refused.</param>
public sealed record Trouble(TroubleKind Kind, string Cmd, ProtocolErrors.ErrorCode Code = 0);
