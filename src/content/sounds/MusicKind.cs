/*
 * Turns each score into an encoded sound asset: Build parses the text, plays it and encodes it.
 * Instrument files pass through the same Build but are only parsed, which tells their faults under
 * their own names. A fault in either stops the item before anything is added to the output.
 */
namespace Quorel.Content;

/// <summary>Music: each music/**.mml becomes one piece, played by the instruments of music/instruments.</summary>
public sealed class MusicKind : IContentKind
{
    private const string Instruments = "music/instruments/";
    private const string InstrumentEnding = ".sfx";

    public int Version => 1;

    /// <summary>Instruments are items of their own, which make no asset, so that their faults are told once.</summary>
    public IEnumerable<ContentItem> List(SourceTree sources) =>
        sources.Files("music", ".mml").Concat(sources.Files("music", InstrumentEnding))
            .Select(file => new ContentItem(file, [file]));

    public void Build(ContentItem item, SourceTree sources, ContentOutput output)
    {
        string text = sources.Text(item.Name);
        if (item.Name.EndsWith(InstrumentEnding))
        {
            SoundReader.Read(text, Fault);
            return;
        }
        var score = MusicReader.Read(text, name => Instrument(name, sources), Fault);
        // After a fault the reader leaves the score without its notes or length, so it must not
        // reach the player.
        if (output.Faults.Count > 0) return;
        float[][] sound = new MusicPlayer(score).Play();
        output.Add(AssetKind.Sound, score.Path ?? Path.ChangeExtension(item.Name, null), OggFile.Encode(sound, !score.PlaysOnce));

        void Fault(int line, string message) => output.Fault(item.Name, line, message);
    }

    private static SoundPatch Instrument(string name, SourceTree sources)
    {
        string file = Instruments + name + InstrumentEnding;
        if (!sources.Exists(file)) throw new SoundFault($"expected an instrument; there is no {file}");
        // The first fault told ends the read with one SoundFault, which MusicReader reports at the
        // track line that named the instrument.
        return SoundReader.Read(sources.Text(file), (_, _) => throw new SoundFault($"{file} has faults"));
    }
}
