namespace Quorel;

/// <summary>Fetches a file of the package server.</summary>
internal class PkWebGetRequest(WebRequest? wreq) : PkWebRequest(wreq)
{
    /// <param name="timeLimit">Seconds after which the request fails.</param>
    public static PkWebGetRequest Create(string url, double timeLimit) => new(Get(url, timeLimit));

    /// <summary>How much has arrived, 0 to 1.</summary>
    public float GetProgress() => Request?.Progress ?? 1;

    /// <summary>The file; none until it is there, and after a failure.</summary>
    public byte[]? GetData() => IsDone() && !IsError() ? Request?.Body : null;

    protected static WebRequest Get(string url, double timeLimit) => new("GET", url) { TimeLimit = timeLimit };
}
