using System.Text;

namespace Quorel.Content;

/// <summary>Remembers from one build to the next what was made of which sources: a line a fact, columns between tabs.</summary>
internal static class BuildMemory
{
    /// <summary>Another number here makes everything anew: for when assets are stored in another way.</summary>
    private const string Head = "quorel content 3";

    /// <summary>The items of the last build by kind and name; none after a build of another form.</summary>
    public static Dictionary<(string Kind, string Name), BuiltItem> Load(string file)
    {
        var items = new Dictionary<(string, string), BuiltItem>();
        if (!File.Exists(file)) return items;
        using var lines = File.OpenText(file);
        if (lines.ReadLine() != Head) return items;
        BuiltItem? item = null;
        while (lines.ReadLine() is { } line)
        {
            string[] part = line.Split('\t');
            switch (part[0])
            {
                case "item":
                    item = new BuiltItem(part[1], int.Parse(part[2]), part[3]);
                    items[(item.Kind, item.Name)] = item;
                    break;
                case "source": item!.Sources.Add((part[1], part[2])); break;
                case "asset": item!.Assets.Add(new(Enum.Parse<AssetKind>(part[1]), part[4], part[2], int.Parse(part[3]))); break;
                case "need": item!.Needs.Add(new(Enum.Parse<AssetKind>(part[1]), part[4], part[2], int.Parse(part[3]))); break;
                case "fault": item!.Faults.Add(part[1]); break;
                case "lack": item!.Lacks.Add(part[1]); break;
            }
        }
        return items;
    }

    public static byte[] Write(IEnumerable<BuiltItem> items)
    {
        var text = new StringBuilder(Head).Append('\n');
        foreach (var item in items)
        {
            text.Append($"item\t{item.Kind}\t{item.Version}\t{item.Name}\n");
            foreach (var (file, hash) in item.Sources) text.Append($"source\t{file}\t{hash}\n");
            foreach (var asset in item.Assets) text.Append($"asset\t{asset.Kind}\t{asset.File}\t{asset.Size}\t{asset.Path}\n");
            foreach (var need in item.Needs) text.Append($"need\t{need.Kind}\t{need.File}\t{need.Line}\t{need.Path}\n");
            foreach (string fault in item.Faults) text.Append($"fault\t{fault}\n");
            foreach (string lack in item.Lacks) text.Append($"lack\t{lack}\n");
        }
        return Encoding.UTF8.GetBytes(text.ToString());
    }
}
