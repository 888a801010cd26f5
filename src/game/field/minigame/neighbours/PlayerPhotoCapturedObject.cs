namespace Quorel.Borrowed;

/// <summary>Marks a picture or a text that a photo shows.</summary>
public sealed class PlayerPhotoCapturedObject : Component;
