using System.Collections.Concurrent;
using System.Globalization;

namespace Quorel.Engine;

/// <summary>What a road's pictures are taken with; a host without drawing has none.</summary>
public interface IRoadCamera
{
    /// <summary>Draws the present frame and saves it as NAME.png.</summary>
    void TakePicture(string name);
}

/// <summary>
/// Plays a road, a script of waits, taps and expectations, as fast as the host can run, and ends with a line of figures. An
/// error in the log fails the step in which it comes, unless an earlier "expect error WORDS" has announced it.
/// </summary>
public sealed class RoadPlayer(Host host, FrameFigures figures, IRoadCamera? camera, TextWriter output)
{
    /// <summary>Seconds of game time that a step waits when it names no limit.</summary>
    private const float Patience = 60;

    /// <summary>Seconds of game time in which what is to be touched may come into reach: somebody walks by, a window opens.</summary>
    private const float Reach = 20;

    private readonly ConcurrentQueue<string> errors = [];
    private readonly List<string> announced = [];

    /// <returns>Whether every step was done. The first that wasn't is told, and pictured as "failed".</returns>
    public bool Play(string text)
    {
        Log.Written += Hear;
        try
        {
            return PlaySteps(text);
        }
        finally
        {
            Log.Written -= Hear;
        }
    }

    private void Hear(LogLevel level, string text)
    {
        if (level == LogLevel.Error && !announced.Exists(text.Contains)) errors.Enqueue(text);
        else if (level == LogLevel.Warning) output.WriteLine(text);
    }

    private bool PlaySteps(string text)
    {
        var steps = new List<(RoadStep Step, Action Do)>();
        foreach (var step in RoadScript.Read(text))
        {
            // What can't be understood should not first be found minutes down the road.
            if (Understand(step.Words) is not { } action) return Fail(step, "This is no step of a road.");
            steps.Add((step, action));
        }
        foreach (var (step, action) in steps)
        {
            try
            {
                action();
                Expect(errors.IsEmpty, "The log has an error.");
            }
            catch (PlayingException fault)
            {
                Picture("failed");
                return Fail(step, fault.Message);
            }
        }
        output.WriteLine(figures);
        return true;
    }

    private bool Fail(RoadStep step, string reason)
    {
        output.WriteLine($"{step}\n  {reason}");
        foreach (string error in errors.Distinct()) output.WriteLine($"  {error}");
        return false;
    }

    private Action? Understand(string[] words) => words switch
    {
        ["wait", "scene", var name] => () => WaitForScene(name, Patience),
        ["wait", "scene", var name, var limit] when Number(limit) is { } seconds => () => WaitForScene(name, seconds),
        ["wait", "object", var path] => () => WaitForObject(path, Patience),
        ["wait", "object", var path, var limit] when Number(limit) is { } seconds => () => WaitForObject(path, seconds),
        ["wait", var time] when Number(time) is { } seconds => () => host.Run(seconds),
        ["tap", var at] => () => host.Hold(PlaceOf(at), 0),
        ["hold", var at, var time] when Number(time) is { } seconds => () => host.Hold(PlaceOf(at), seconds),
        ["drag", .. { Length: > 1 } way, var time] when Number(time) is { } seconds =>
            () => host.Drag([.. way.Select(PlaceOf)], seconds),
        ["type", .. { Length: > 0 } text] => () => host.Type(string.Join(' ', text)),
        ["key", var name] when Enum.TryParse(name, ignoreCase: true, out Key key) => () => host.Key(key),
        ["expect", "scene", var name] => () => Expect(RunningScene == name, $"The scene {RunningScene} runs."),
        ["expect", "object", var path] => () => Expect(Playing.FindShown(path) is not null, "It isn't there."),
        ["expect", "gone", var path] => () => Expect(Playing.FindShown(path) is null, "It is still there."),
        ["expect", "text", var path, var text] => () => ExpectText(path, text),
        ["expect", "error", var part] => () => announced.Add(part),
        ["shot", var name] => () => Picture(name),
        _ => null,
    };

    /// <summary>Drawing may take seconds, in which the game hasn't slept.</summary>
    private void Picture(string name)
    {
        camera?.TakePicture(name);
        host.ForgetTime();
    }

    private static string RunningScene => Roads.SceneName?.Invoke() ?? "";

    private static float? Number(string word) =>
        float.TryParse(word, CultureInfo.InvariantCulture, out float number) && float.IsFinite(number) ? number : null;

    /// <summary>
    /// A place is "x,y" in UI units from the top left, or an object that can be touched, or the first of several: "A|B".
    /// </summary>
    private Vector2 PlaceOf(string target)
    {
        if (target.Split(',') is [var x, var y] && Number(x) is { } left && Number(y) is { } top) return new(left, top);
        Vector2? place = null;
        PlayingException? reason = null;
        string[] paths = target.Split('|');
        host.RunUntil(() => (place = FirstInReach()) is not null, Reach);
        return place ?? throw reason!;

        Vector2? FirstInReach()
        {
            foreach (string path in paths)
            {
                try
                {
                    var found = Playing.PlaceOf(path);
                    if (!Playing.IsTooSoon(found)) return found;
                }
                catch (PlayingException fault)
                {
                    reason = fault;
                }
            }
            return null;
        }
    }

    private static void Expect(bool isTrue, string otherwise)
    {
        if (!isTrue) throw new PlayingException(otherwise);
    }

    private static void ExpectText(string path, string expected)
    {
        string shown = Playing.FindShown(path)?.GetBelow<Text>()?.Value ?? throw new PlayingException("There is no text.");
        Expect(shown == expected, $"It says \"{shown}\".");
    }

    private void WaitForScene(string name, float limit) =>
        Expect(host.RunUntil(() => RunningScene == name, limit), $"After {limit} s the scene {RunningScene} runs.");

    private void WaitForObject(string path, float limit) =>
        Expect(host.RunUntil(() => Playing.FindShown(path) is not null, limit), $"It didn't come within {limit} s.");
}
