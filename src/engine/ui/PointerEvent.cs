namespace Quorel.Engine;

/// <summary>A finger as the components under it see it. It is the same object for the whole touch.</summary>
public sealed class PointerEvent
{
    public int Finger { get; internal init; }

    /// <summary>In pixels of the logical screen from the bottom left.</summary>
    public Vector2 Position { get; internal set; }

    /// <summary>Where the finger went down.</summary>
    public Vector2 StartPosition { get; internal set; }

    /// <summary>The last movement in UI units; when the finger is lifted, that of the frame before if it moved then.</summary>
    public Vector2 Delta { get; internal set; }

    /// <summary>Where the finger is in the world of the user interface, whose units are UI units.</summary>
    public Vector2 WorldPosition { get; internal set; }

    /// <summary>The front element under the finger, if there is one.</summary>
    public SceneObject? Hit { get; internal set; }

    public bool IsDragging { get; internal set; }
}
