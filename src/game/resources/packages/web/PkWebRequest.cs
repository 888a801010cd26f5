namespace Quorel;

/// <summary>
/// A request to the package server, which the filters see first. It is sent once, waited for, read and disposed of; one that
/// a filter has refused has failed.
/// </summary>
/// <param name="wreq">None where the answer is at hand and nobody need be asked.</param>
internal abstract class PkWebRequest(WebRequest? wreq) : IDisposable
{
    private string? refusal;

    protected WebRequest? Request { get; } = wreq;

    /// <returns>What a routine has to wait for; none if nothing is on its way.</returns>
    public IAwaited? Send()
    {
        if (Request is null) return null;
        if (PkWebRequestFilterRegistry.GetInstance().FilterRequest(Request)) return Request.Send();
        refusal = $"Failed to filter web request: {Request.Url}";
        PkDebug.LogError(GetType().Name, refusal);
        return null;
    }

    public bool IsDone() => Request is null || refusal is not null || Request.IsDone;

    public bool IsError() => GetError() is not null;

    public string? GetError() => refusal ?? Request?.Error;

    /// <summary>Abandons what is still on its way.</summary>
    public void Dispose() => Request?.Dispose();
}
