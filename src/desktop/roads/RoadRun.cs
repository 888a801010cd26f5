using System.Diagnostics;

namespace Quorel.Desktop;

/// <summary>Plays a road through the real program, unseen unless asked otherwise, and takes its pictures.</summary>
internal sealed class RoadRun(DesktopHost host, FrameFigures figures, string folder) : IRoadCamera
{
    /// <summary>How often a photographed frame is drawn again to learn what drawing takes.</summary>
    private const int Measurements = 3;

    /// <returns>The exit code: 0, or 1 when a step failed.</returns>
    /// <exception cref="DesktopException">The road can't be read, or the program can't start.</exception>
    public static int Play(LaunchOptions options, string startTemplate)
    {
        var (road, rest) = Divide(Read(options.Road!));
        var figures = new FrameFigures();
        using (DataLock.Take(options.Data ?? MakeDataFolder()))
        using (var host = new DesktopHost("Quorel", options.Width, options.Height, options.ShowsWindow) { Figures = figures })
        {
            Launcher.Start(startTemplate);
            var player = new RoadPlayer(host, figures, new RoadRun(host, figures, options.Out), Console.Out);
            if (!player.Play(road)) return 1;
            Broadcast.Quit();
        }
        return rest is null ? 0 : PlayInNewProgram(rest);
    }

    public void TakePicture(string name)
    {
        string file = Path.Combine(folder, name + ".png");
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        host.DrawNow();
        host.Renderer.SavePng(file);
        for (int i = 0; i < Measurements; i++)
        {
            long start = Stopwatch.GetTimestamp();
            host.DrawNow();
            host.Renderer.Finish();
            figures.AddDrawing(Stopwatch.GetElapsedTime(start));
        }
    }

    /// <summary>Unless told otherwise, a road begins as a new player and leaves the real player's record alone.</summary>
    private static string MakeDataFolder()
    {
        var folder = Directory.CreateTempSubdirectory("quorel-road-");
        // Until the program ends, the game's server has a file open there, which not every system deletes.
        AppDomain.CurrentDomain.ProcessExit += (_, _) => folder.Delete(recursive: true);
        return folder.FullName;
    }

    /// <summary>Parts a road at its first "restart". The rest keeps its line numbers.</summary>
    private static (string Now, string? Later) Divide(string road)
    {
        string[] lines = road.ReplaceLineEndings("\n").Split('\n');
        int end = Array.FindIndex(lines, static line => line.Trim() == "restart");
        return end < 0 ? (road, null)
            : (string.Join('\n', lines[..end]), new string('\n', end + 1) + string.Join('\n', lines[(end + 1)..]));
    }

    /// <summary>Lets the program, now closed, be started once more by the same player.</summary>
    /// <returns>The exit code.</returns>
    private static int PlayInNewProgram(string road)
    {
        string file = Path.GetTempFileName();
        try
        {
            File.WriteAllText(file, road);
            string[] command = Environment.GetCommandLineArgs();
            bool isRunByHost = Path.GetFileNameWithoutExtension(Environment.ProcessPath) == "dotnet";
            // Of an option that is given twice the last one counts.
            string[] arguments = [.. command[(isRunByHost ? 0 : 1)..], "--road", file, "--data", Platform.DataFolder];
            using var program = Process.Start(Environment.ProcessPath!, arguments);
            program.WaitForExit();
            return program.ExitCode;
        }
        finally
        {
            File.Delete(file);
        }
    }

    private static string Read(string file)
    {
        try
        {
            return File.ReadAllText(file);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            throw new DesktopException($"The road can't be read: {fault.Message}");
        }
    }
}
