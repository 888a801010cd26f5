namespace Quorel;

/// <summary>Why a script can't be read or can't go on.</summary>
public sealed class ScriptException(string message) : Exception(message);
