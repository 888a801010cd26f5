using System.Diagnostics.CodeAnalysis;

namespace Quorel.Engine;

/// <summary>
/// A piece of behaviour on a <see cref="SceneObject"/>. Its life: created (inside the call that adds it, also on hidden
/// objects), enabled each time it becomes live, started once, stepped once a frame while live, disabled, removed.
/// Live means that it is enabled and that its object and all parents are shown.
/// Public fields are what templates set and what copies take over; private fields start anew in a copy.
/// </summary>
public abstract class Component
{
    private bool enabled = true;

    /// <summary>The object that carries this component; it stays readable after destruction.</summary>
    public SceneObject Object { get; internal set; } = null!;

    /// <summary>Switches the steps on and off; methods and fields stay usable.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            if (Object is not null) RefreshLive();
        }
    }

    /// <summary>Whether the component is enabled and shown, and so takes its steps.</summary>
    public bool IsLive { get; private set; }

    internal bool IsCreated { get; private set; }

    internal bool IsRemoved { get; private set; }

    internal bool IsStarted { get; private set; }

    /// <summary>Grows with every component made; the elder steps first.</summary>
    internal long Age { get; private set; }

    /// <summary>The frame in which the component last became live; it steps from the next one on.</summary>
    internal int LiveSince { get; private set; }

    internal List<Routine>? Routines { get; set; }

    /// <summary>Components with a lower number step earlier in the frame, whatever their age.</summary>
    protected internal virtual int Order => 0;

    /// <summary>Runs once, inside the call that makes the component, before that call returns.</summary>
    protected internal virtual void OnCreated() { }

    /// <summary>Runs each time the component becomes live, the first time inside the call that makes it.</summary>
    protected internal virtual void OnEnabled() { }

    /// <summary>Runs once before the first step.</summary>
    protected internal virtual void OnStart() { }

    /// <summary>Runs once a frame, for the first time in the frame after the component became live.</summary>
    protected internal virtual void OnStep() { }

    /// <summary>Runs after the routines: for what moves by itself, like animators and particles.</summary>
    protected internal virtual void OnAnimate() { }

    /// <summary>Runs after all steps and animation: for what follows something else.</summary>
    protected internal virtual void OnLateStep() { }

    /// <summary>Runs after the late steps, before drawing: for what arranges children or returns to its bounds.</summary>
    protected internal virtual void OnSettle() { }

    /// <summary>Runs each time the component ceases to be live, also just before it is removed.</summary>
    protected internal virtual void OnDisabled() { }

    /// <summary>Runs once when the component or its object is destroyed.</summary>
    protected internal virtual void OnRemoved() { }

    /// <summary>The window won or lost the player's attention.</summary>
    protected internal virtual void OnFocus(bool hasFocus) { }

    /// <summary>The device suspended the program or woke it again.</summary>
    protected internal virtual void OnPause(bool isPaused) { }

    /// <summary>The program is about to end in good order; everything is still there.</summary>
    protected internal virtual void OnQuit() { }

    public T? Get<T>() where T : class => Object.Get<T>();

    /// <summary>Starts a routine; its first stretch runs inside this call. It ends with this component.</summary>
    public Routine StartRoutine(System.Collections.IEnumerator steps) => Routine.Start(this, steps);

    public void StopRoutines()
    {
        while (Routines is { Count: > 0 }) Routines[^1].Stop();
    }

    /// <summary>Removes this component alone; its object stays.</summary>
    public void Destroy()
    {
        if (IsRemoved) return;
        Object.Remove(this);
        Retire();
    }

    internal void Create()
    {
        if (IsCreated || IsRemoved) return;
        IsCreated = true;
        Age = Scene.NextAge();
        Scene.Register(this);
        Guard(static c => c.OnCreated());
    }

    internal void RefreshLive()
    {
        bool live = IsCreated && !IsRemoved && enabled && Object.IsShown;
        if (live == IsLive) return;
        IsLive = live;
        if (live)
        {
            LiveSince = Clock.Frame;
            if (!IsStarted) Scene.AwaitStart(this);
            Guard(static c => c.OnEnabled());
        }
        else
        {
            Guard(static c => c.OnDisabled());
        }
    }

    internal void RunStart()
    {
        if (IsStarted || !IsLive) return;
        IsStarted = true;
        Guard(static c => c.OnStart());
    }

    /// <summary>The last calls of a component whose object has already left the scene or has let go of it.</summary>
    internal void Retire()
    {
        if (IsRemoved) return;
        IsRemoved = true;
        if (IsLive)
        {
            IsLive = false;
            Guard(static c => c.OnDisabled());
        }
        StopRoutines();
        if (!IsCreated) return;
        Scene.Unregister();
        Guard(static c => c.OnRemoved());
    }

    /// <summary>Runs a call of the game's; a fault in it is told with its place, and the frame goes on.</summary>
    internal void Guard(Action<Component> call)
    {
        try
        {
            call(this);
        }
        catch (Exception fault) when (Scene.Tolerates(fault))
        {
            Log.Error($"{GetType().Name} on {Object.Path}: {fault}");
        }
    }

    [Obsolete("A destroyed component counts as none: use Exists() or Is().", true)]
    public static bool operator ==(Component? a, object? b) => ReferenceEquals(a, b);

    [Obsolete("A destroyed component counts as none: use Exists() or Is().", true)]
    public static bool operator !=(Component? a, object? b) => !ReferenceEquals(a, b);

    public sealed override bool Equals(object? other) => ReferenceEquals(this, other);

    public sealed override int GetHashCode() => System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(this);
}

/// <summary>The tests for "is there still something": a destroyed object or component counts as none.</summary>
public static class Existence
{
    public static bool Exists([NotNullWhen(true)] this SceneObject? item) => item is { IsDestroyed: false };

    public static bool Exists([NotNullWhen(true)] this Component? item) => item is { IsRemoved: false };

    /// <summary>Whether both are the same and still there.</summary>
    public static bool Is([NotNullWhen(true)] this SceneObject? item, [NotNullWhen(true)] SceneObject? other) =>
        ReferenceEquals(item, other) && item.Exists();

    /// <inheritdoc cref="Is(SceneObject?, SceneObject?)"/>
    public static bool Is([NotNullWhen(true)] this Component? item, [NotNullWhen(true)] Component? other) =>
        ReferenceEquals(item, other) && item.Exists();
}
