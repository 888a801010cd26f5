namespace Quorel;

/// <summary>Marks a picture or a text that a photo shows, though it belongs to the interface.</summary>
public sealed class PlayerPhotoCapturedObject : Component;
