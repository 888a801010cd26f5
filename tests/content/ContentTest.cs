using Quorel.Content;

namespace Quorel.Tests;

/// <summary>A test that writes sources into a folder of its own and builds content from them.</summary>
public abstract class ContentTest : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("quorel-").FullName;

    public virtual void Dispose()
    {
        Directory.Delete(folder, recursive: true);
        GC.SuppressFinalize(this);
    }

    protected void Write(string file, string text)
    {
        string path = Path.Combine(folder, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }

    /// <summary>Builds everything of a kind.</summary>
    protected ContentOutput Build(IContentKind kind)
    {
        var output = new ContentOutput();
        var sources = new SourceTree(folder);
        foreach (var item in kind.List(sources)) kind.Build(item, sources, output);
        return output;
    }
}
