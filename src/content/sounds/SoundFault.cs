namespace Quorel.Content;

/// <summary>Something in a line of a sound or music source that can't be read; the message says what was expected.</summary>
public sealed class SoundFault(string message) : Exception(message);
