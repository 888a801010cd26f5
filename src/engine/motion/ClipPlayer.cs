namespace Quorel.Engine;

/// <summary>
/// Moves a model by <see cref="MotionClip"/>s, one at a time. What any of its clips moves below the player stands as the
/// template has it while another clip says nothing about it; the player's own object stays where the last clip left it. A
/// clip may name objects that this model lacks, so that figures with and without a tail share it.
/// </summary>
public sealed class ClipPlayer : Component
{
    /// <summary>Clips that the template brings along; each plays under its own name.</summary>
    public MotionClip[] Clips = [];

    /// <summary>What plays when no name is given; without it the first clip.</summary>
    public MotionClip? DefaultClip;

    /// <summary>Play the default clip from the moment of creation.</summary>
    public bool StartsByItself;

    private readonly List<ClipState> states = [];
    private readonly List<PoseSlot> slots = [];
    private MotionTrack?[] tracks = [];
    private ClipState? current;
    private ClipWrap? wrap;
    private float fadeTime, fadeLength;
    private bool hasMoved;

    /// <summary>One for each clip, in the order in which they were added.</summary>
    public IReadOnlyList<ClipState> States => states;

    /// <summary>The clip that moves the model now.</summary>
    public ClipState? Current => current;

    public bool IsPlaying => current is not null;

    /// <summary>Set, it replaces the way in which all clips end, also those that are added later.</summary>
    [Authored]
    public ClipWrap? Wrap
    {
        get => wrap;
        set
        {
            wrap = value;
            foreach (var state in states) state.Wrap = value ?? state.Clip.Wrap;
        }
    }

    /// <summary>The state of a clip by name, or none.</summary>
    public ClipState? this[string name]
    {
        get
        {
            foreach (var state in states)
            {
                if (state.Name == name) return state;
            }
            return null;
        }
    }

    /// <summary>Adds a clip under a name; one that has the name already is replaced.</summary>
    public ClipState Add(MotionClip clip, string name)
    {
        Remove(name);
        var state = new ClipState(name, clip);
        if (wrap is { } own) state.Wrap = own;
        states.Add(state);
        return state;
    }

    public void Remove(string name)
    {
        if (this[name] is not { } state) return;
        if (ReferenceEquals(state, current)) current = null;
        states.Remove(state);
    }

    /// <summary>Plays the default clip.</summary>
    public void Play()
    {
        if (DefaultState is { } state) Start(state, 0);
    }

    /// <summary>
    /// Plays a clip from its state's time, or from the beginning if it had ended. One that plays already goes on.
    /// </summary>
    /// <returns>Whether there is such a clip.</returns>
    public bool Play(string name) => CrossFade(name, 0);

    /// <summary>Like <see cref="Play(string)"/>, but the model goes over into the new movement.</summary>
    public bool CrossFade(string name, float seconds = 0.2f)
    {
        if (this[name] is not { } state)
        {
            Log.ErrorOnce($"{Object.Path} has no clip \"{name}\".");
            return false;
        }
        Start(state, seconds);
        return true;
    }

    /// <summary>Whether this clip plays.</summary>
    public bool Plays(string name) => current?.Name == name;

    /// <summary>Stops what plays and rewinds it; the pose stays.</summary>
    public void Stop()
    {
        if (current is { } state) state.Time = 0;
        current = null;
    }

    public void Stop(string name)
    {
        if (Plays(name)) Stop();
        else if (this[name] is { } state) state.Time = 0;
    }

    protected internal override void OnCreated()
    {
        foreach (var clip in Clips) Add(clip, clip.Name);
        if (StartsByItself) Play();
    }

    protected internal override void OnAnimate()
    {
        if (current is not { } state) return;
        state.Advance(Clock.FrameTime);
        fadeTime += Clock.FrameTime;
        Pose(state, whole: false);
        if (state.HasEnded) current = null;
    }

    private ClipState? DefaultState
    {
        get
        {
            if (DefaultClip is null) return states.Count > 0 ? states[0] : null;
            foreach (var state in states)
            {
                if (ReferenceEquals(state.Clip, DefaultClip)) return state;
            }
            return Add(DefaultClip, DefaultClip.Name);
        }
    }

    private void Start(ClipState state, float fade)
    {
        if (ReferenceEquals(state, current)) return;
        if (state.HasEnded) state.Time = 0;
        state.Tracks ??= Bind(state.Clip);
        // There is nothing to fade from in a model that hasn't moved yet.
        fadeLength = hasMoved ? fade : 0;
        hasMoved = true;
        fadeTime = 0;
        if (fadeLength > 0)
        {
            foreach (var slot in slots) slot.StartFade();
        }
        current = state;
        Array.Clear(tracks);
        foreach (var (track, slot) in state.Tracks) tracks[slot] = track;
        Pose(state, whole: true);
    }

    /// <param name="whole">Also put what the clip says nothing about in its place.</param>
    private void Pose(ClipState state, bool whole)
    {
        float time = state.Time, part = fadeTime < fadeLength ? fadeTime / fadeLength : 1;
        bool fades = fadeLength > 0;
        if (part == 1) fadeLength = 0;
        for (int i = 0; i < slots.Count; i++)
        {
            var slot = slots[i];
            if (tracks[i] is null && (!(whole || fades) || ReferenceEquals(slot.Target, Object))) continue;
            var value = slot.Wanted(tracks[i], time);
            if (part < 1) slot.WriteFaded(value, part);
            else slot.Write(value);
        }
    }

    private (MotionTrack, int)[] Bind(MotionClip clip)
    {
        var found = new List<(MotionTrack, int)>(clip.Tracks.Count);
        foreach (var track in clip.Tracks)
        {
            var target = track.Path.Length == 0 ? Object : Object.Find(track.Path);
            if (target is null) continue;
            int slot = slots.FindIndex(s => ReferenceEquals(s.Target, target) && s.Property == track.Property);
            if (slot < 0)
            {
                slot = slots.Count;
                slots.Add(new PoseSlot(target, track.Property));
            }
            found.Add((track, slot));
        }
        if (found.Count == 0 && clip.Tracks.Count > 0)
            Log.ErrorOnce($"Clip \"{clip.Name}\" finds nothing to move in {Object.Path}.");
        if (tracks.Length < slots.Count) Array.Resize(ref tracks, slots.Count);
        return [.. found];
    }
}
