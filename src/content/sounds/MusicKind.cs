namespace Quorel.Content;

/// <summary>Music: each music/**.mml becomes one piece, played by the instruments of music/instruments.</summary>
public sealed class MusicKind : IContentKind
{
    private const string Instruments = "music/instruments";

    public int Version => 1;

    public IEnumerable<ContentItem> List(SourceTree sources)
    {
        string[] instruments = [.. sources.Files(Instruments, ".sfx")];
        foreach (string file in instruments) yield return new ContentItem(file, [file]);
        foreach (string file in sources.Files("music", ".mml")) yield return new ContentItem(file, [file, .. instruments]);
    }

    /// <summary>An instrument is an item of its own only so that its faults are told once; it makes no asset.</summary>
    public void Build(ContentItem item, SourceTree sources, ContentOutput output)
    {
        if (item.Name.StartsWith(Instruments)) ReadInstrument(item.Name, sources, (line, message) => output.Fault(item.Name, line, message));
        else BuildPiece(item, sources, output);
    }

    private static void BuildPiece(ContentItem item, SourceTree sources, ContentOutput output)
    {
        int faults = output.Faults.Count;
        var instruments = new Dictionary<string, SoundPatch>();
        foreach (string file in item.Files.Skip(1))
        {
            bool isSound = true;
            instruments[Path.GetFileNameWithoutExtension(file)] = ReadInstrument(file, sources, (_, _) => isSound = false);
            if (!isSound) output.Fault(item.Name, 1, $"can't be played, since {file} has faults");
        }
        var score = MusicReader.Read(sources.Text(item.Name), instruments.Keys, (line, message) => output.Fault(item.Name, line, message));
        if (output.Faults.Count > faults) return;
        float[][] sound = new MusicPlayer(score, instruments).Play();
        output.Add(AssetKind.Sound, score.Path ?? Path.ChangeExtension(item.Name, null), OggFile.Encode(sound, !score.PlaysOnce));
    }

    private static SoundPatch ReadInstrument(string file, SourceTree sources, Action<int, string> fault) =>
        SoundReader.Read(sources.Text(file), fault);
}
