/*
 * Turns each effect source into a mono sound asset: it is read, played and encoded, unless a fault
 * was told.
 */
namespace Quorel.Content;

/// <summary>Effects: each sounds/**.sfx becomes one sound.</summary>
public sealed class SoundKind : IContentKind
{
    public int Version => 1;

    public IEnumerable<ContentItem> List(SourceTree sources) =>
        sources.Files("sounds", ".sfx").Select(file => new ContentItem(file, [file]));

    public void Build(ContentItem item, SourceTree sources, ContentOutput output)
    {
        var patch = SoundReader.Read(sources.Text(item.Name), (line, message) => output.Fault(item.Name, line, message));
        if (output.Faults.Count > 0) return;
        // A Loop above 0 makes the encoder take the sound itself, not silence, for what lies
        // beyond its ends.
        byte[] data = OggFile.Encode([SoundPlayer.Play(patch)], patch.Loop > 0);
        output.Add(AssetKind.Sound, patch.Path ?? Path.ChangeExtension(item.Name, null), data);
    }
}
