/*
 * Writes headings and aligned lines to the console; a figure wider than its column pushes the goal
 * along uncut.
 */
namespace Quorel.Bench;

/// <summary>Prints figures in columns, beside their goals.</summary>
internal static class Report
{
    public static void Heading(string text) => Console.WriteLine($"\n{text}");

    public static void Line(string what, object figure, string? goal = null) =>
        Console.WriteLine($"  {what,-30}{figure,-44}{(goal is null ? "" : "goal: " + goal)}".TrimEnd());
}
