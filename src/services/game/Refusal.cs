namespace Quorel.Services;

/// <summary>Ends a command that the server doesn't carry out. Nothing may have been changed before.</summary>
internal sealed class Refusal(ProtocolErrors.ErrorCode code, string info = "") : Exception($"{code} {info}")
{
    public ProtocolErrors.ErrorCode Code => code;

    public string Info => info;
}
