namespace Quorel.Engine;

/// <summary>
/// The real host without window, graphics card and sound. Its clock moves only when told, as fast as the machine can, and
/// <see cref="Playing"/> plays it like a person. It begins with an empty scene and leaves an empty one behind. Faults of the
/// game's calls come out of the frame instead of being logged.
/// </summary>
public sealed class HeadlessHost : Host, IDisposable
{
    private readonly string? ownFolder;

    /// <param name="dataFolder">Where the player's record lies; without one, in a folder that goes with this host.</param>
    public HeadlessHost(string? dataFolder = null)
    {
        Reset();
        Scene.StopsAtFaults = true;
        if (dataFolder is null) ownFolder = Path.Combine(Path.GetTempPath(), $"quorel-{Guid.NewGuid():N}");
        Platform.DataFolder = dataFolder ?? ownFolder!;
    }

    /// <summary>Whether frames wait for web requests under way, which would else time out within moments.</summary>
    public bool AwaitsWeb { get; set; } = true;

    public FrameFigures Figures { get; } = new();

    public void Dispose()
    {
        Reset();
        if (Directory.Exists(ownFolder)) Directory.Delete(ownFolder, recursive: true);
    }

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
