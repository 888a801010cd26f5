using System.Text;

namespace Quorel.Content;

/// <summary>
/// Villagers' rooms, <c>rooms/NAME.room</c>, read by <see cref="RoomPlan"/>: each becomes a file of texts by key, enciphered like
/// the player's own files, with the layout under one of them.
/// </summary>
public sealed class RoomLayoutKind : IContentKind
{
    private const string Key = "LayoutParam";

    public int Version => IContentKind.VersionOfRecords;

    public IEnumerable<ContentItem> List(SourceTree sources) =>
        sources.Files("rooms", ".room").Select(static f => new ContentItem(f, [f]));

    public void Build(ContentItem item, SourceTree sources, ContentOutput output)
    {
        try
        {
            string layout = RecordJson.Write(RoomPlan.Read(sources.Text(item.Name), sources));
            string file = RecordJson.Write(new SerializableDictionary<string, string>(new() { [Key] = layout }));
            using var cipher = new BlockCipher(Setting(sources, "save.key"), Setting(sources, "save.vector"));
            string secret = Convert.ToBase64String(cipher.Encipher(Encoding.UTF8.GetBytes(file)));
            output.Add(AssetKind.Text, Path.ChangeExtension(item.Name, null), Encoding.ASCII.GetBytes(secret));
        }
        catch (PlanFault fault)
        {
            output.Fault(item.Name, fault.Line, fault.Message);
        }
    }

    private static byte[] Setting(SourceTree sources, string name)
    {
        string line = sources.Text("files/GameSettings.txt").Split('\n').First(l => l.StartsWith(name, StringComparison.Ordinal));
        return Encoding.UTF8.GetBytes(line[(line.IndexOf('=') + 1)..].Trim());
    }
}
