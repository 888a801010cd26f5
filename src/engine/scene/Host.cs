namespace Quorel.Engine;

/// <summary>
/// Runs the game frame by frame: news of the devices, pointer events, the scene's steps, drawing. The desktop's host
/// does so in a window 30 times a second, the headless one whenever it is told.
/// </summary>
public abstract class Host
{
    /// <summary>One whole frame.</summary>
    public void Step()
    {
        Clock.Advance();
        PollDevices();
        Scene.Step(PointerEvents.Dispatch);
        Draw();
    }

    /// <summary>Brings touches, keys and typed text up to date.</summary>
    protected abstract void PollDevices();

    protected abstract void Draw();
}
