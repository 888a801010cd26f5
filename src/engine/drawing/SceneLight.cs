namespace Quorel.Engine;

/// <summary>
/// The light of a place. The numbers are those of a sunny table; a place that wants others has one of these in its
/// template. The one that was shown last counts.
/// </summary>
public sealed class SceneLight : Component
{
    /// <summary>
    /// The way to the sun as seen by a camera that looks toward -z: from the upper left, in front. Cameras that look the
    /// other way, like those of windows, see it turned, so that every model is lit from the same side.
    /// </summary>
    public Vector3 ToSun = new(0.68f, 0.80f, 0.52f);

    /// <summary>Light of the sun, of the sky above and what the ground throws back.</summary>
    public Colour Sun = new(1.06f, 0.91f, 0.64f), Sky = new(0.40f, 0.44f, 0.53f), Bounce = new(0.50f, 0.38f, 0.27f);

    /// <summary>What far things fade to; only cameras with perspective see it.</summary>
    public Colour Haze = new(0.812f, 0.918f, 0.949f);

    /// <summary>Distance at which haze begins, and the further distance at which it would hide everything.</summary>
    public float HazeStart = 24, HazeDepth = 60;

    /// <summary>Painted sky and hills that fill the view behind everything, for cameras that wipe all.</summary>
    public Texture? Backdrop;

    private static readonly SceneLight standard = new();
    private static readonly List<SceneLight> live = [];

    public static SceneLight Current => live.Count > 0 ? live[^1] : standard;

    protected internal override void OnEnabled() => live.Add(this);

    protected internal override void OnDisabled() => live.Remove(this);
}
