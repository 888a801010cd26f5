namespace Quorel;

/// <summary>A clip or a sound that starts at some moment of an action.</summary>
[SavedRecord]
public sealed class ActionFileDataLight
{
    public float targetTime;

    /// <summary>What is played.</summary>
    public string? path;

    /// <summary>The table row by which it is loaded.</summary>
    public int id;

    public int flag;
    public bool use;

    /// <summary>Whether it has had its turn in this round of the action.</summary>
    public bool played;

    public bool isLoop;

    /// <summary>When it stops; -1 lets it run out.</summary>
    public float endTime = -1;

    public bool ended;

    /// <summary>One of its group is played, all others are left out.</summary>
    public bool isRandom;

    public int randomGroup;
    public bool isRandomPlay;

    public ActionFileDataLight Clone() => (ActionFileDataLight)MemberwiseClone();
}
