namespace Quorel.Desktop;

/// <summary>Something that this machine lacks; the message says it to whoever started the program.</summary>
public sealed class DesktopException(string message) : Exception(message);
