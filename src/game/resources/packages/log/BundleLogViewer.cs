/*
 * Keeps a short queue of log lines and redraws it as one text whenever a line is added. While the
 * component lives, written lines reach Hear, which translates their level, and then HandleLog,
 * which filters and queues them. OnCreated makes the label that HandleLog and SetMaxLogCount write
 * to, so neither may run before it.
 */
namespace Quorel;

/// <summary>Shows a developer the latest lines of the program's log, in front of everything at the top of the screen.</summary>
public sealed class BundleLogViewer : Component
{
    private const float LineHeight = 20, Margin = 10;

    /// <summary>The least grave level that is shown.</summary>
    public PkLogType filter = PkLogType.Warning;

    private readonly Queue<string> logs = new();
    private int maxLogCount = 5;
    private Text label = null!;

    public static BundleLogViewer Instantiate() => SceneObject.Create(nameof(BundleLogViewer)).Add<BundleLogViewer>();

    public void SetMaxLogCount(int count)
    {
        maxLogCount = count;
        // One row per line: 5 lines make a height of 100.
        label.Rect.Size = new(Canvas.Reference.X - Margin * 2, count * LineHeight);
    }

    public void HandleLog(string logString, PkLogType type)
    {
        // A smaller value is graver: with the filter at Warning (2), Error (0) passes and Log (3)
        // is dropped. Exception is the largest (4), so it needs its own test to pass.
        if (type != PkLogType.Exception && type > filter) return;
        if (logs.Count >= maxLogCount) logs.TryDequeue(out _);
        logs.Enqueue(logString);
        label.Value = string.Join('\n', logs);
    }

    protected override void OnCreated()
    {
        var canvas = Object.Add<Canvas>();
        if (Canvas.Live.Where(static c => c.Camera.Exists()).MaxBy(static c => c.Camera!.Depth) is { } front)
        {
            (canvas.Camera, canvas.SortingLayer, canvas.SortingOrder) = (front.Camera, front.SortingLayer, front.SortingOrder + 1);
            Object.Position = front.Object.Position;
        }
        label = SceneObject.Create("Text_Log", Object).Add<Text>();
        (label.Size, label.Align, label.Tags, label.Wraps, label.Colour) = (14, Align.TopLeft, false, false, Colour.White);
        label.Value = "BundleLogViewer was created.";
        label.Object.Add<Outline>();
        label.Rect.Pivot = new(0.5f, 1);
        label.Rect.AnchoredPosition = new(0, Canvas.Reference.Y / 2 - Margin);
        SetMaxLogCount(maxLogCount);
        Log.Written += Hear;
    }

    /// <summary>
    /// Without this, the event would still hold the removed component and call it.
    /// </summary>
    protected override void OnRemoved() => Log.Written -= Hear;

    private void Hear(LogLevel level, string text) =>
        HandleLog(text, level == LogLevel.Error ? PkLogType.Error : level == LogLevel.Warning ? PkLogType.Warning : PkLogType.Log);
}
