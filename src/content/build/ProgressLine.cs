using System.Diagnostics;

namespace Quorel.Content;

/// <summary>Counts along while a build takes its time; a short one says nothing.</summary>
internal sealed class ProgressLine
{
    private static readonly TimeSpan pause = TimeSpan.FromSeconds(3);

    private readonly Stopwatch silence = Stopwatch.StartNew();

    public void Show(int done, int all)
    {
        lock (silence)
        {
            if (silence.Elapsed < pause) return;
            silence.Restart();
            Console.WriteLine($"content: {done} of {all} items…");
        }
    }
}
