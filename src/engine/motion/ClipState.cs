namespace Quorel.Engine;

/// <summary>How far a <see cref="ClipPlayer"/> has got with one of its clips; it keeps its time when it is stopped.</summary>
public sealed class ClipState
{
    private double time;

    internal ClipState(string name, MotionClip clip)
    {
        Name = name;
        Clip = clip;
        Wrap = clip.Wrap;
    }

    public string Name { get; }

    public MotionClip Clip { get; }

    /// <summary>1 is the clip's own pace, 0 pauses, below 0 it runs backward.</summary>
    public float Speed { get; set; } = 1;

    public ClipWrap Wrap { get; set; }

    public float Length => Clip.Length;

    /// <summary>Seconds from the clip's beginning. In a loop it starts again with each round.</summary>
    public float Time
    {
        get => (float)time;
        set
        {
            time = value;
            HasEnded = false;
        }
    }

    /// <summary>The time as a part of the length.</summary>
    public float NormalisedTime
    {
        get => (float)(time / Length);
        set => Time = value * Length;
    }

    /// <summary>It ran to its end by itself; played again, it starts from the beginning.</summary>
    internal bool HasEnded { get; private set; }

    /// <summary>What the clip moves; found when it is first played.</summary>
    internal (MotionTrack Track, int Slot)[]? Tracks { get; set; }

    internal void Advance(float seconds)
    {
        time += (double)seconds * Speed;
        if (Wrap == ClipWrap.Loop)
        {
            time -= Math.Floor(time / Length) * Length;
        }
        else if (Speed < 0 ? time <= 0 : time >= Length)
        {
            time = Speed < 0 ? 0 : Length;
            HasEnded = Wrap == ClipWrap.Once;
        }
    }
}
