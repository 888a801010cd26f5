using System.Runtime.CompilerServices;
using System.Xml;

namespace Quorel.Engine;

/// <summary>
/// Plays the named states of an <see cref="AnimatorFile"/> on the objects below it. A state sets everything that any state
/// of the file has a track for, at the template's value where it says nothing itself; what has a single value is set when
/// the state begins and then left to the game. Becoming shown starts the default state anew; switched off, the pose freezes.
/// </summary>
public sealed class UIAnimator : Component
{
    private static readonly ConditionalWeakTable<TextAsset, AnimatorFile> files = [];

    /// <summary>Path of the text asset with the states: that of the template with ".anim" behind it.</summary>
    public string States = "";

    /// <summary>1 runs, 0 holds.</summary>
    public float Speed = 1;

    private AnimatorFile? file;
    private PoseSlot?[] slots = [];
    private AnimatorState? current;
    private double time;
    private bool isAtRest;
    private int shownFor = -1;

    /// <summary>Name of the current state, from the very call that plays it.</summary>
    public string StateName => current?.Name ?? "";

    /// <summary>The clip of a state has the state's name.</summary>
    public string ClipName => StateName;

    /// <summary>Seconds that the current state lasts.</summary>
    public float Length => current?.Length ?? 1;

    /// <summary>Seconds since the current state began; setting it shows the pose of that time at once.</summary>
    public float Time
    {
        get => (float)time;
        set
        {
            if (current is not null) Enter(current, value);
        }
    }

    /// <summary>
    /// Time of the current state as a part of its length. It runs on past 1 when the state has ended, and in a loop its
    /// whole part counts the rounds. Without any state it is 1, so that nobody waits for ever.
    /// </summary>
    public float NormalisedTime => current is null ? 1 : (float)(time / current.Length);

    /// <summary>Pictures a second for which the clips are made.</summary>
    public float FrameRate => Clock.StepsPerSecond;

    /// <summary>The clips of all states.</summary>
    public IReadOnlyList<AnimatorState> Clips => file?.States ?? [];

    /// <summary>Gives an animator its states from code instead of by <see cref="States"/>.</summary>
    public void SetUp(AnimatorFile states)
    {
        file = states;
        slots = new PoseSlot?[states.Slots.Count];
        for (int i = 0; i < slots.Length; i++)
        {
            var (path, property) = states.Slots[i];
            var target = path.Length == 0 ? Object : Object.Find(path);
            if (target is null) Log.ErrorOnce($"Animator \"{states.Name}\" finds no \"{path}\" in {Object.Path}.");
            else slots[i] = new(target, property);
        }
        current = states.Default;
        time = 0;
        if (IsLive) Enter(states.Default, 0);
    }

    /// <summary>Plays a state from its beginning, unless it is the current one already.</summary>
    public void Play(string state)
    {
        if (StateName != state) Play(state, 0, 0);
    }

    /// <summary>Plays a state from any point of it, also when it is the current one.</summary>
    /// <param name="layer">There is only layer 0.</param>
    /// <param name="normalisedTime">0 for the beginning, 1 for the end; below 0 it counts back from the end.</param>
    public void Play(string state, int layer, float normalisedTime)
    {
        if (normalisedTime < 0) normalisedTime -= MathF.Floor(normalisedTime);
        if (file?.Find(state) is { } known)
        {
            Enter(known, (double)normalisedTime * known.Length);
            return;
        }
        Log.ErrorOnce($"The animator of {Object.Path} has no state \"{state}\".");
        // It counts as a state that has just ended and moved nothing.
        current = new(state, 1, false, new MotionTrack?[slots.Length]);
        time = 1;
        isAtRest = true;
    }

    /// <summary>Runs the current state on by some seconds at once, whatever the speed and even when switched off.</summary>
    public void Advance(float seconds)
    {
        if (current is not { } state) return;
        time += seconds;
        while (state.Next is { } next && time >= state.Length)
        {
            time -= state.Length;
            state = next;
        }
        if (!ReferenceEquals(state, current)) Enter(state, time);
        else if (!isAtRest) Pose(state, movingOnly: true);
    }

    /// <summary>Shows a clip's pose at a time in seconds; the current state stays current.</summary>
    public void Pose(string clip, float seconds)
    {
        if (file?.Find(clip) is { } state) Pose(state, seconds, movingOnly: false);
        else Log.ErrorOnce($"The animator of {Object.Path} has no clip \"{clip}\".");
    }

    protected internal override void OnCreated()
    {
        if (States.Length > 0 && Load(States) is { } found) SetUp(found);
    }

    protected internal override void OnEnabled()
    {
        if (file is not null && shownFor != Object.TimesShown) Enter(file.Default, 0);
        shownFor = Object.TimesShown;
    }

    protected internal override void OnAnimate()
    {
        if (Speed != 0) Advance(Clock.FrameTime * Speed);
    }

    private void Enter(AnimatorState state, double at)
    {
        current = state;
        time = at;
        Pose(state, movingOnly: false);
    }

    private void Pose(AnimatorState state, bool movingOnly)
    {
        isAtRest = !state.Loops && time >= state.Length;
        float at = (float)(state.Loops ? time % state.Length : Math.Min(time, state.Length));
        Pose(state, at, movingOnly);
    }

    private void Pose(AnimatorState state, float seconds, bool movingOnly)
    {
        // What becomes shown here may play another state of this animator at once; that one then has the last word.
        var playing = current;
        for (int i = 0; i < slots.Length && ReferenceEquals(playing, current); i++)
        {
            var track = state.Tracks[i];
            if (movingOnly && track is null or { IsStill: true }) continue;
            slots[i]?.Write(slots[i]!.Wanted(track, seconds));
        }
    }

    private static AnimatorFile? Load(string path)
    {
        if (Assets.Load<TextAsset>(path) is not { } text) return null;
        if (files.TryGetValue(text, out var known)) return known;
        try
        {
            var file = AnimatorFile.Read(path, text.Text);
            files.Add(text, file);
            return file;
        }
        catch (XmlException fault)
        {
            Log.ErrorOnce($"Animator \"{path}\": {fault.Message}");
            return null;
        }
    }
}
