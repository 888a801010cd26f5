namespace Quorel;

/// <summary>The server's answer to a command. What it leaves out is none.</summary>
[SavedRecord]
public sealed class TessilProtocolV1Response<TResult> where TResult : class, new()
{
    public string? ver;

    /// <summary>The number of the request that it answers.</summary>
    public string? id;

    public string? cmd;
    public TessilProtocolV1ResponseError? error;
    public TessilProtocolV1ResponseMaintenance? mainte;
    public TResult? result;
}
