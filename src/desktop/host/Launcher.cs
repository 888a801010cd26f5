using System.Globalization;
using System.Reflection;

namespace Quorel.Desktop;

/// <summary>Starts a program on this engine: command line, content, the first object, play.</summary>
public static class Launcher
{
    /// <param name="args">See <see cref="LaunchOptions.Usage"/>.</param>
    /// <param name="startTemplate">The template of the object with which everything begins.</param>
    /// <param name="assemblies">Where the components that templates name are found, beside the engine's own.</param>
    /// <returns>The exit code: 0, 1 for a road that failed, 2 when the program can't start.</returns>
    public static int Run(string[] args, string startTemplate, params ReadOnlySpan<Assembly> assemblies)
    {
        try
        {
            var options = LaunchOptions.Read(args);
            if (options.AsksForHelp)
            {
                Console.Write(LaunchOptions.Usage);
                return 0;
            }
            foreach (var assembly in assemblies) ComponentType.Register(assembly);
            SetLanguage(options.Language ?? Platform.SystemLanguage);
            MountContent(options.Content);
            return options.Road is null ? Play(options, startTemplate) : RoadRun.Play(options, startTemplate);
        }
        catch (DesktopException fault)
        {
            Console.Error.WriteLine(fault.Message);
            return 2;
        }
    }

    /// <summary>Makes the object with which everything begins.</summary>
    /// <exception cref="DesktopException">The content has no such template.</exception>
    internal static void Start(string template)
    {
        var start = Assets.Load<SceneObject>(template)
            ?? throw new DesktopException($"The content has no template \"{template}\" to start with.");
        Scene.Instantiate(start);
    }

    private static int Play(LaunchOptions options, string startTemplate)
    {
        using var data = DataLock.Take(options.Data ?? UsualDataFolder);
        using var host = new DesktopHost("Quorel", options.Width, options.Height);
        if (Assets.Load<Texture>("UI/Icon/window") is { } icon) host.SetIcon(icon);
        if (options.Data is null) Platform.PicturesFolder = Path.Combine(PicturesFolder, "Screenshots");
        Start(startTemplate);
        var wished = options.Language;
        host.Run(afterStep: () =>
        {
            if (wished is null || wished == Text.Language) return;
            Console.Error.WriteLine("--language counts only for a new game; the saved one keeps its language.");
            wished = null;
        });
        return 0;
    }

    /// <summary>What the environment says, else ~/.local/share/Quorel or what other systems have in its place.</summary>
    private static string UsualDataFolder => Environment.GetEnvironmentVariable("QUOREL_DATA") is { Length: > 0 } folder
        ? folder
        : Path.Combine(Environment.GetFolderPath(
            Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Quorel");

    private static string PicturesFolder =>
        Environment.GetFolderPath(Environment.SpecialFolder.MyPictures, Environment.SpecialFolderOption.DoNotVerify);

    /// <exception cref="DesktopException">There is no built content.</exception>
    private static void MountContent(List<string> folders)
    {
        if (folders.Count == 0)
        {
            string beside = Path.Combine(Platform.ApplicationFolder, "content");
            folders = [Directory.Exists(beside) ? beside : ".content"];
        }
        foreach (string folder in folders)
        {
            if (!Assets.Mount(folder)) throw new DesktopException("The game needs its built content; ./play makes it.");
        }
    }

    /// <summary>Numbers and dates are written as the game's language has them, whatever the machine's settings say.</summary>
    private static void SetLanguage(TextLanguage language)
    {
        Text.Language = language;
        var culture = CultureInfo.GetCultureInfo(language == TextLanguage.English ? "en-US" : "ja-JP");
        CultureInfo.CurrentCulture = CultureInfo.DefaultThreadCurrentCulture = culture;
    }
}
