using System.Xml;
using System.Xml.Linq;
using SkiaSharp;

namespace Quorel.Content;

/// <summary>
/// Drawings: <c>pictures/**.svg</c>. A folder becomes an atlas with a sprite for each file, asked for by the folder's path,
/// and a plain material "Materials/NAME" beside it. A file <c>atlas.xml</c> in the folder may say otherwise:
/// <c>&lt;atlas path="UI/Atlas/Other" density="2"/&gt;</c>, or <c>&lt;pictures density="2" repeats="true"/&gt;</c> for a folder
/// whose drawings are textures of their own.
/// </summary>
public sealed class PictureKind : IContentKind
{
    /// <summary>Pixels a UI unit: more than a full-HD window shows, and enough for one of twice its width.</summary>
    private const float AtlasDensity = 3;

    private const float PictureDensity = 2;

    public int Version => 4;

    public IEnumerable<ContentItem> List(SourceTree sources)
    {
        foreach (var folder in sources.Files("pictures", ".svg").GroupBy(static f => f[..f.LastIndexOf('/')]))
        {
            string settings = folder.Key + "/atlas.xml";
            string[] common = sources.Exists(settings) ? [settings] : [];
            // What is wrong with the settings is told when the folder is built.
            if (common.Length > 0 && SourcePlace.TryParse(sources.Text(settings), settings)?.Name == "pictures")
            {
                foreach (string file in folder) yield return new ContentItem(file, [file, .. common]);
            }
            else
            {
                yield return new ContentItem(folder.Key, [.. folder, .. common]);
            }
        }
    }

    public void Build(ContentItem item, SourceTree sources, ContentOutput output)
    {
        bool isAtlas = !item.Name.EndsWith(".svg", StringComparison.Ordinal);
        string folder = isAtlas ? item.Name : item.Name[..item.Name.LastIndexOf('/')];
        var settings = ReadSettings(sources, folder);
        float density = settings.Attribute("density") is { } given ? (float)given : isAtlas ? AtlasDensity : PictureDensity;
        string usualPath = folder == "pictures" ? "" : folder["pictures/".Length..];
        string path = (string?)settings.Attribute("path") ?? usualPath;
        var painted = new List<Painted>();
        foreach (string file in item.Files.Where(static f => f.EndsWith(".svg", StringComparison.Ordinal)))
        {
            if (Paint(file, density, sources, output) is { } picture) painted.Add(picture);
        }
        if (painted.Count == 0) return;

        if (isAtlas)
        {
            var (atlas, places) = AtlasPacker.Pack(painted.ConvertAll(static p => p.Pixels));
            Add(output, path, atlas, false, [.. painted.Select((p, i) => p.SpriteAt(places[i]))]);
            int name = path.LastIndexOf('/') + 1;
            output.Add(AssetKind.Material, $"{path[..name]}Materials/{path[name..]}", "<material/>"u8.ToArray());
        }
        else
        {
            var sprite = painted[0].SpriteAt(default);
            bool repeats = (string?)settings.Attribute("repeats") == "true";
            Add(output, path.Length == 0 ? sprite.Name : $"{path}/{sprite.Name}", painted[0].Pixels, repeats, [sprite]);
        }
        foreach (var picture in painted) picture.Pixels.Dispose();
    }

    private static XElement ReadSettings(SourceTree sources, string folder)
    {
        string file = folder + "/atlas.xml";
        return sources.Exists(file) ? SourcePlace.Parse(sources.Text(file), file) : new XElement("atlas");
    }

    /// <summary>A drawing that can't be read is left out of its atlas.</summary>
    private static Painted? Paint(string file, float density, SourceTree sources, ContentOutput output)
    {
        try
        {
            var drawing = new SvgDrawing(file, sources);
            density = drawing.Density ?? density;
            return drawing.IsPicture ? new Painted(drawing, drawing.Paint(density), density) : null;
        }
        catch (Exception fault) when (fault is FormatException or IOException or XmlException)
        {
            output.Fault(file, fault);
            return null;
        }
    }

    private static void Add(ContentOutput output, string path, SKBitmap picture, bool repeats, Sprite[] sprites)
    {
        byte[] pixels = picture.Bytes;
        var texture = new Texture("", picture.Width, picture.Height, pixels) { Repeats = repeats, Shrinks = true };
        output.Add(AssetKind.Texture, path, PictureFile.Write(texture));
        output.Add(AssetKind.Sheet, path, PictureFile.Write(sprites));
    }

    private sealed record Painted(SvgDrawing Drawing, SKBitmap Pixels, float Density)
    {
        public Sprite SpriteAt(SKPointI place) => new()
        {
            Name = Path.GetFileNameWithoutExtension(Drawing.File),
            Texture = new Texture("", 1, 1),
            X = place.X,
            Y = place.Y,
            Width = Pixels.Width,
            Height = Pixels.Height,
            Density = Density,
            Border = Drawing.Edges,
            EdgesRepeat = Drawing.EdgesRepeat,
            Pivot = Drawing.Pivot,
        };
    }
}
