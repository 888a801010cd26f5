namespace Quorel;

/// <summary>Something that breaks the package library's own rules.</summary>
public sealed class PkException(string message, Exception? inner = null) : Exception(message, inner);
