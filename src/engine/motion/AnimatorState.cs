namespace Quorel.Engine;

/// <summary>A named course of a <see cref="UIAnimator"/>: a pose, a movement, or one after the other.</summary>
public sealed class AnimatorState
{
    internal AnimatorState(string name, float length, bool loops, MotionTrack?[] tracks)
    {
        Name = name;
        Length = length;
        Loops = loops;
        Tracks = tracks;
    }

    public string Name { get; }

    /// <summary>Seconds, always above 0.</summary>
    public float Length { get; }

    public bool Loops { get; }

    /// <summary>The state to which this one passes on at its end.</summary>
    public AnimatorState? Next { get; internal set; }

    /// <summary>One place for everything that the animator sets; empty where this state leaves the template's value.</summary>
    internal MotionTrack?[] Tracks { get; }
}
