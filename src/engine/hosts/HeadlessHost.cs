namespace Quorel.Engine;

/// <summary>
/// The real host without window, graphics card and sound. Its clock moves only when told, as fast as the machine can.
/// It begins with an empty scene and leaves an empty one behind, and faults of
/// the game's calls come out of the frame instead of being logged. <see cref="Playing"/> plays it like a person.
/// </summary>
public sealed class HeadlessHost : Host, IDisposable
{
    public HeadlessHost()
    {
        Reset();
        Scene.StopsAtFaults = true;
    }

    /// <summary>Whether frames wait for web requests under way, which would else time out within moments.</summary>
    public bool AwaitsWeb { get; set; } = true;

    public FrameFigures Figures { get; } = new();

    public void Dispose() => Reset();

    protected override void PollDevices()
    {
        if (AwaitsWeb) WebActivity.AwaitAll();
        Devices.Advance();
        Figures.BeginLogic();
    }

    protected override void Draw() => Figures.EndLogic();

    private static void Reset()
    {
        Scene.Reset();
        Clock.Reset();
        Devices.Reset();
        PointerEvents.Reset();
        Log.Reset();
        Platform.Reset();
    }
}
