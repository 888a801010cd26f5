namespace Quorel.Content;

/// <summary>
/// The plays: each scene of <c>events/**.event</c> becomes a compiled script, and what is said in a quest its message table.
/// <c>events/README.md</c> tells how they are written. They are built together, as they share names and directions.
/// </summary>
public sealed class EventKind : IContentKind
{
    /// <summary>The game's code tells what plays can say.</summary>
    public int Version => IContentKind.VersionOfRecords;

    public IEnumerable<ContentItem> List(SourceTree sources) => [new("events", [.. sources.Files("events", ".event")])];

    public void Build(ContentItem item, SourceTree sources, ContentOutput output)
    {
        var words = new Vocabulary(sources);
        var tables = new MessageTables(sources);
        foreach (string file in item.Files)
        {
            try
            {
                var play = Play.Read(file, sources);
                var compiler = new SceneCompiler(play, words, output);
                foreach (var scene in play.Scenes) output.Add(AssetKind.Text, scene.Asset, compiler.Compile(scene));
                if (!compiler.Messages.IsEmpty) tables.Write(play.Messages, compiler.Messages, output);
            }
            catch (PlayFault fault)
            {
                output.Fault(file, fault.Line, fault.Message);
            }
        }
    }
}
