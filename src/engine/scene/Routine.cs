using System.Collections;

namespace Quorel.Engine;

/// <summary>What a routine may wait for: it goes on in the first frame in which this has ended.</summary>
public interface IAwaited
{
    bool IsDone { get; }
}

/// <summary>
/// A C# iterator that goes on once a frame. It may yield null (the next frame), <see cref="Wait"/>, another routine or a
/// web request. It goes on while its owner is hidden and ends with it; its finally blocks run exactly once.
/// </summary>
public sealed class Routine : IAwaited
{
    private readonly Component owner;
    private readonly IEnumerator steps;
    private IAwaited? awaited;
    private int pausedIn;
    private bool isRunning;

    private Routine(Component owner, IEnumerator steps)
    {
        this.owner = owner;
        this.steps = steps;
    }

    public bool IsDone { get; private set; }

    internal static Routine Start(Component owner, IEnumerator steps)
    {
        var routine = new Routine(owner, steps);
        if (!owner.Exists())
        {
            routine.End();
            return routine;
        }
        (owner.Routines ??= []).Add(routine);
        Scene.Routines.Add(routine);
        routine.Advance();
        return routine;
    }

    public void Stop()
    {
        if (IsDone) return;
        IsDone = true;
        owner.Routines?.Remove(this);
        // A routine that ends itself runs on to its next pause; disposing it there runs its finally blocks.
        if (!isRunning) End();
    }

    internal void Resume()
    {
        if (IsDone || pausedIn == Clock.Frame || awaited is { IsDone: false }) return;
        Advance();
    }

    private void Advance()
    {
        isRunning = true;
        bool goesOn = false;
        try
        {
            goesOn = steps.MoveNext();
            // One that has ended itself waits for nothing more.
            if (goesOn && !IsDone) awaited = Find(steps.Current);
        }
        catch (Exception fault) when (Scene.Tolerates(fault))
        {
            goesOn = false;
            Log.Error($"Routine of {owner.GetType().Name} on {owner.Object.Path}: {fault}");
        }
        isRunning = false;
        pausedIn = Clock.Frame;
        if (IsDone) End();
        else if (!goesOn) Stop();
    }

    private IAwaited? Find(object? wanted) => wanted switch
    {
        null => null,
        IAwaited other => other,
        IEnumerator inner => Start(owner, inner),
        _ => throw new InvalidOperationException($"A routine can't wait for a {wanted.GetType().Name}."),
    };

    private void End()
    {
        IsDone = true;
        owner.Guard(_ => (steps as IDisposable)?.Dispose());
    }
}

/// <summary>A pause of some seconds of game time.</summary>
public sealed class Wait : IAwaited
{
    private readonly float end;

    private Wait(float end) => this.end = end;

    public bool IsDone => Clock.Time >= end;

    public static Wait Seconds(float seconds) => new(Clock.Time + seconds);
}
