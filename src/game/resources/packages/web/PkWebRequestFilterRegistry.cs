namespace Quorel;

/// <summary>The filters through which the package library's requests go, in the order in which they were added.</summary>
public sealed class PkWebRequestFilterRegistry
{
    private static readonly PkWebRequestFilterRegistry instance = new();

    private readonly List<PkWebRequestFilter> filters = [];

    public static PkWebRequestFilterRegistry GetInstance() => instance;

    public void AddFilter(PkWebRequestFilter filter) => filters.Add(filter);

    public bool RemoveFilter(PkWebRequestFilter filter) => filters.Remove(filter);

    /// <summary>Whether all let the request go; those behind one that refuses aren't asked.</summary>
    public bool FilterRequest(WebRequest wreq) => filters.TrueForAll(filter => filter.Filter(wreq));
}
