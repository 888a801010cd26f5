namespace Quorel;

/// <summary>The answer to commands that are only to be confirmed.</summary>
[SavedRecord]
public sealed class TessilProtocolV1EmptyResult;
