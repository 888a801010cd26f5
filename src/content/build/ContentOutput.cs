using System.Xml;

namespace Quorel.Content;

/// <summary>An asset that another one needs, and the place that says so.</summary>
public readonly record struct ContentNeed(AssetKind Kind, string Path, string File, int Line);

/// <summary>Takes the assets that a kind makes of one item, what they need of others, and the faults that it finds.</summary>
public sealed class ContentOutput
{
    public List<(AssetKind Kind, string Path, byte[] Data)> Assets { get; } = [];

    public List<ContentNeed> Needs { get; } = [];

    public List<string> Faults { get; } = [];

    /// <summary>Those of the faults that may come of another one: something is missing.</summary>
    public HashSet<string> Lacks { get; } = [];

    /// <param name="path">The name by which the game asks, without an ending.</param>
    public void Add(AssetKind kind, string path, byte[] data) => Assets.Add((kind, path, data));

    /// <summary>Notes a reference; once everything is built, the builder checks that it leads to an asset.</summary>
    public void Need(AssetKind kind, string path, string file, int line) => Needs.Add(new(kind, path, file, line));

    public void Fault(string file, int line, string message) =>
        Faults.Add($"{file}:{line}: {message}".ReplaceLineEndings(" ").Replace('\t', ' '));

    /// <summary>Tells a fault that may come of another one, which then stands before it.</summary>
    public void Lack(string file, int line, string message)
    {
        Fault(file, line, message);
        Lacks.Add(Faults[^1]);
    }

    /// <summary>Tells why a file couldn't be read; what is wrong may stand in another one that it uses.</summary>
    public void Fault(string file, Exception fault)
    {
        var xml = fault as XmlException;
        // What a file can be blamed for reads as a message; anything else is a fault of the kind itself.
        bool isOfFile = fault is XmlException or FormatException or IOException;
        Fault(xml?.SourceUri is { Length: > 0 } source ? source : file, xml?.LineNumber ?? 1, isOfFile ? fault.Message : fault.ToString());
    }
}
