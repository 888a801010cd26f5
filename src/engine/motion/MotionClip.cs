namespace Quorel.Engine;

/// <summary>Recorded movement: tracks that set properties of named objects over time.</summary>
public sealed class MotionClip(string name, float length)
{
    public string Name { get; } = name;

    /// <summary>Seconds.</summary>
    public float Length { get; } = length;
}
