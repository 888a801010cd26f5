using Quorel.Content;

namespace Quorel.Gallery;

/// <summary>Brings the gallery's own content up to date, which leans on the pictures, models and templates of the game.</summary>
public static class GalleryContent
{
    /// <param name="game">The folder with the game's built content, in the top folder of the project.</param>
    /// <returns>The folder with what was built; none when it has faults, which are told.</returns>
    public static string? Build(string game)
    {
        game = Path.GetFullPath(game);
        string top = Path.GetDirectoryName(game)!, output = Path.Combine(game, "gallery");
        ComponentType.Register(typeof(GalleryContent).Assembly);
        var report = ContentBuilder.Build(
            Path.Combine(top, "tests", "gallery", "content"), output, new ContentLibrary(Path.Combine(top, "content"), game));
        foreach (string fault in report.Faults) Console.Error.WriteLine(fault);
        return report.Faults.Count == 0 ? output : null;
    }
}
