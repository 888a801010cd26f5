using System.Xml.Linq;
using SkiaSharp;

namespace Quorel.Content;

/// <summary>
/// Pictures that are taken of models, in ink and two tones like the drawings, so that a villager's face never differs from the
/// villager: <c>pictures/**.photos</c>.
/// <code>
/// &lt;photos atlas="UI/Atlas/Faces" size="64 64" of="Head" without="Hat"&gt;   an atlas; "of": only this part fills the picture
///   &lt;photo name="101" model="people/tamsy" turn="20"/&gt;                     turned to the right, in degrees
/// &lt;/photos&gt;
/// &lt;photos folder="people" size="360 410" standing="true"&gt;          textures of their own; "standing": whole and at one scale
///   &lt;photo name="pip" model="people/pip" pose="people/wave" time="0.3"/&gt;   as this clip has it at that time
/// </code>
/// </summary>
public sealed class PhotoKind : IContentKind
{
    private const float AtlasDensity = 3, PictureDensity = 2;

    /// <summary>Changes with this assembly, as models do.</summary>
    public int Version { get; } = new ModelKind().Version;

    public IEnumerable<ContentItem> List(SourceTree sources)
    {
        foreach (string file in sources.Files("pictures", ".photos"))
        {
            // A file that makes no sense is one item, too, whose build tells the fault.
            var photos = SourcePlace.TryParse(sources.Text(file), file);
            if (photos is null || photos.Attribute("atlas") is not null) yield return new ContentItem(file, [file]);
            else foreach (var photo in photos.Elements()) yield return new ContentItem($"{file}/{Text(photo, "name")}", [file]);
        }
    }

    public void Build(ContentItem item, SourceTree sources, ContentOutput output)
    {
        var photos = Read(sources, item.Files[0]);
        if ((string?)photos.Attribute("atlas") is { } atlas)
        {
            var taken = photos.Elements().AsParallel().AsOrdered()
                .Select(photo => (Name: Text(photo, "name"), Picture: Take(photo, AtlasDensity, sources, output)))
                .Where(static p => p.Picture is not null).ToList();
            if (taken.Count == 0) return;
            var (whole, places) = AtlasPacker.Pack(taken.ConvertAll(static p => p.Picture!));
            int name = atlas.LastIndexOf('/') + 1;
            Add(output, atlas, whole, [.. taken.Select((p, i) => SpriteOf(p.Name, p.Picture!, places[i], AtlasDensity))]);
            output.Add(AssetKind.Material, $"{atlas[..name]}Materials/{atlas[name..]}", "<material/>"u8.ToArray());
            return;
        }
        string wanted = item.Name[(item.Name.LastIndexOf('/') + 1)..];
        var single = photos.Elements().First(photo => Text(photo, "name") == wanted);
        if (Take(single, PictureDensity, sources, output) is { } picture)
            Add(output, $"{Text(photos, "folder")}/{wanted}", picture, [SpriteOf(wanted, picture, default, PictureDensity)]);
    }

    private static XElement Read(SourceTree sources, string file) => SourcePlace.Parse(sources.Text(file), file);

    private static string Text(XElement element, string attribute) => (string?)element.Attribute(attribute) ?? "";

    /// <summary>A picture of a model; none, with a fault, when there is no such model.</summary>
    private static SKBitmap? Take(XElement photo, float density, SourceTree sources, ContentOutput output)
    {
        var (file, line) = SourcePlace.Of(photo);
        string path = $"models/{Text(photo, "model")}.xml";
        if (!sources.Exists(path))
        {
            lock (output) output.Fault(file, line, $"there is no {path}");
            return null;
        }
        // What is wrong with a model is told where it is built.
        if (SourcePlace.TryParse(sources.Text(path), path) is not { } source) return null;
        // Faces are seen larger than the figures that carry them.
        source.SetAttributeValue("detail", 600);
        if (new ModelReader(new ContentOutput(), path).Read(source.ToString(), "") is not { } model) return null;
        var album = photo.Parent!;
        string? of = (string?)photo.Attribute("of") ?? (string?)album.Attribute("of");
        if ((string?)photo.Attribute("pose") is { } pose)
        {
            string clip = $"models/{pose}.clip.xml";
            if (sources.Exists(clip)) Pose.Strike(model, Read(sources, clip), Number(photo, "time"));
            else lock (output) output.Fault(file, line, $"there is no {clip}");
        }
        var photographer =
            new Photographer(model, Number(photo, "turn"), Text(album, "without").Split(' ', StringSplitOptions.RemoveEmptyEntries));
        var size = new Vector2(AuthoredValue.Numbers(Text(album, "size"), 2));
        if ((bool?)album.Attribute("standing") ?? false) photographer.FrameStanding(size);
        else photographer.Frame(of, size);
        return photographer.Take(size, density);
    }

    private static float Number(XElement photo, string attribute) =>
        (float?)photo.Attribute(attribute) ?? (float?)photo.Parent!.Attribute(attribute) ?? 0;

    private static Sprite SpriteOf(string name, SKBitmap picture, SKPointI place, float density) => new()
    {
        Name = name,
        Texture = new Texture("", 1, 1),
        X = place.X,
        Y = place.Y,
        Width = picture.Width,
        Height = picture.Height,
        Density = density,
    };

    private static void Add(ContentOutput output, string path, SKBitmap picture, Sprite[] sprites)
    {
        var texture = new Texture("", picture.Width, picture.Height, picture.Bytes) { Shrinks = true };
        output.Add(AssetKind.Texture, path, PictureFile.Write(texture));
        output.Add(AssetKind.Sheet, path, PictureFile.Write(sprites));
    }
}
