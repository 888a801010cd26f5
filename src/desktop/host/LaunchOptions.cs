/*
 * Turns the command line into one object that Launcher and RoadRun read. Read walks the arguments
 * from the left, takes the options without a value itself and hands each name with its value to
 * Set. What neither understands ends in a DesktopException that carries the usage text. A repeated
 * option overwrites the earlier one, which RoadRun relies on when it appends --road and --data to
 * a command line; only Content gathers its values.
 */
using System.Globalization;

namespace Quorel.Desktop;

/// <summary>What the command line says.</summary>
public sealed class LaunchOptions
{
    /// <summary>A file of its own, so that it can be shown before anything is built.</summary>
    public static string Usage
    {
        get
        {
            using var text = new StreamReader(typeof(LaunchOptions).Assembly.GetManifestResourceStream("usage.txt")!);
            return text.ReadToEnd();
        }
    }

    public bool AsksForHelp { get; private set; }

    /// <summary>Folders of built content; where two have the same asset, the later one gives it.</summary>
    public List<string> Content { get; } = [];

    /// <summary>
    /// Null lets Launcher take its usual folder and a road a temporary one.
    /// </summary>
    public string? Data { get; private set; }

    public int Width { get; private set; } = 1280;

    public int Height { get; private set; } = 720;

    public TextLanguage? Language { get; private set; }

    public string? Road { get; private set; }

    public string Out { get; private set; } = ".";

    /// <summary>Show a road as it is played.</summary>
    public bool ShowsWindow { get; private set; }

    /// <exception cref="DesktopException">The command line can't be understood.</exception>
    public static LaunchOptions Read(ReadOnlySpan<string> args)
    {
        var options = new LaunchOptions();
        while (args.Length > 0)
        {
            string name = args[0];
            // A fresh object drops the options read so far. As a value it isn't noticed: "--data
            // --help" names a folder.
            if (name is "--help" or "-h") return new() { AsksForHelp = true };
            if (name == "--window")
            {
                options.ShowsWindow = true;
                args = args[1..];
                continue;
            }
            // An unknown name at the very end also lands here.
            if (args.Length < 2 || args[1].Length == 0) throw new DesktopException($"{name} isn't understood or lacks its value.\n{Usage}");
            options.Set(name, args[1]);
            args = args[2..];
        }
        return options;
    }

    private void Set(string name, string value)
    {
        switch (name)
        {
            case "--content":
                Content.Add(value);
                break;
            case "--data":
                Data = value;
                break;
            case "--road":
                Road = value;
                break;
            case "--out":
                Out = value;
                break;
            case "--language" when value is "en" or "jp":
                Language = value == "en" ? TextLanguage.English : TextLanguage.Japanese;
                break;
            // "1920x1080" passes; "100x100" is too narrow and "1920x1080x2" has three parts, so
            // both fall to the default case.
            case "--size" when value.Split('x') is [var width, var height]
                && int.TryParse(width, CultureInfo.InvariantCulture, out int w) && w is >= 160 and <= 8192
                && int.TryParse(height, CultureInfo.InvariantCulture, out int h) && h is >= 90 and <= 8192:
                (Width, Height) = (w, h);
                break;
            default:
                throw new DesktopException($"{name} {value} isn't understood.\n{Usage}");
        }
    }
}
