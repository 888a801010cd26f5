namespace Quorel.Content;

/// <summary>What gives each material, pipe and wave its colour.</summary>
public static class Timbres
{
    /// <summary>One of the ways in which a body vibrates: pitch and ringing time against the lowest, and its share.</summary>
    public readonly record struct Partial(double Ratio, double Level, double Ring);

    public static readonly Dictionary<string, Partial[]> Materials = new()
    {
        ["wood"] = [new(1, 1, 1), new(2.57, 0.4, 0.5), new(4.9, 0.2, 0.28), new(7.3, 0.1, 0.18)],
        ["marimba"] = [new(1, 1, 1), new(3.94, 0.3, 0.3), new(9.3, 0.1, 0.12)],
        ["kalimba"] = [new(1, 1, 1), new(2.01, 0.12, 0.6), new(5.4, 0.2, 0.22), new(8.9, 0.07, 0.1)],
        ["bell"] = [new(1, 1, 1), new(2.756, 0.45, 0.55), new(5.404, 0.2, 0.3), new(8.93, 0.08, 0.16)],
        ["glass"] = [new(1, 1, 1), new(2.32, 0.5, 0.7), new(4.25, 0.25, 0.45), new(6.63, 0.12, 0.3)],
        ["gong"] =
        [
            new(1, 1, 1), new(1.48, 0.7, 0.8), new(2.06, 0.55, 0.7), new(2.71, 0.45, 0.5),
            new(3.84, 0.3, 0.35), new(5.2, 0.18, 0.25),
        ],
        ["coin"] = [new(1, 0.8, 0.8), new(1.52, 1, 1), new(2.43, 0.6, 0.6), new(3.41, 0.3, 0.4)],
        ["drum"] =
        [
            new(1, 1, 1), new(1.59, 0.7, 0.6), new(2.14, 0.5, 0.45), new(2.65, 0.45, 0.35), new(3.6, 0.35, 0.22),
            new(5.2, 0.3, 0.13), new(7.9, 0.25, 0.08), new(11.3, 0.15, 0.05),
        ],
        ["pot"] = [new(1, 1, 1), new(1.83, 0.5, 0.6), new(2.9, 0.35, 0.4), new(4.6, 0.15, 0.25)],
    };

    /// <summary>Levels of the harmonics, from the ground tone up.</summary>
    public static readonly Dictionary<string, double[]> Pipes = new()
    {
        ["flute"] = [1, 0.42, 0.16, 0.07, 0.03],
        ["ocarina"] = [1, 0.05, 0.07, 0.01],
        ["recorder"] = [1, 0.12, 0.3, 0.05, 0.1, 0.02],
        ["reed"] = [1, 0.06, 0.55, 0.08, 0.3, 0.06, 0.16, 0.04, 0.07],
        ["horn"] = [1, 0.75, 0.55, 0.35, 0.22, 0.13, 0.08, 0.04],
        ["accordion"] = [1, 0.5, 0.6, 0.3, 0.35, 0.15, 0.2, 0.1, 0.1, 0.05],
    };

    public static readonly Dictionary<string, double[]> Waves = new()
    {
        ["sine"] = [1],
        ["triangle"] = Series(15, n => n % 2 == 0 ? 0 : (n % 4 == 1 ? 1.0 : -1.0) / (n * n)),
        ["square"] = Series(25, n => n % 2 == 0 ? 0 : 1.0 / n),
        ["saw"] = Series(25, n => 1.0 / n),
    };

    /// <summary>White, with as much power in each octave, and falling twice as fast.</summary>
    public static readonly string[] Noises = ["white", "soft", "deep"];

    private static double[] Series(int count, Func<int, double> level) => [.. Enumerable.Range(1, count).Select(level)];
}
