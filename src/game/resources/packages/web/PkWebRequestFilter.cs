namespace Quorel;

/// <summary>Sees every request of the package library before it is sent.</summary>
public interface PkWebRequestFilter
{
    /// <summary>May change the request.</summary>
    /// <returns>Whether it may be sent.</returns>
    bool Filter(WebRequest wreq);
}
