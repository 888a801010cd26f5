using System.Xml;
using System.Xml.Linq;
using SkiaSharp;

namespace Quorel.Content;

/// <summary>
/// Pictures put together of drawings and of photos of models: <c>collages/**.collage</c>.
/// <code>
/// &lt;collages folder="cards" size="480 360"&gt;                          textures of their own, or "atlas" for sprites of one sheet
///   &lt;collage name="letter"&gt;                                         from the back to the front
///     &lt;drawing file="cards/beach"/&gt;                                 collages/cards/beach.svg, over the whole or "at" a place
///     &lt;photo model="people/pip" at="240 330" size="120 160" turn="20"/&gt;  standing on this point, turned to the right
///   &lt;/collage&gt;
/// &lt;/collages&gt;
/// </code>
/// A photo may leave parts out by <c>without="Hat"</c>, and <c>pen="0.5"</c> makes its ink thinner, as for what stands far off.
/// With <c>pieces="UI/Atlas/Parts" cut="4 3"</c> there is also a sheet with the pictures' pieces, "letter-01" and so on, row by row.
/// </summary>
public sealed class CollageKind : IContentKind
{
    private const float PictureDensity = 2;

    /// <summary>Changes with this assembly, as models do.</summary>
    public int Version { get; } = new ModelKind().Version;

    public IEnumerable<ContentItem> List(SourceTree sources) =>
        sources.Files("collages", ".collage").Select(static f => new ContentItem(f, [f]));

    public void Build(ContentItem item, SourceTree sources, ContentOutput output)
    {
        var all = SourcePlace.Parse(sources.Text(item.Name), item.Name);
        float density = (float?)all.Attribute("density") ?? PictureDensity;
        var size = new Vector2(AuthoredValue.Numbers((string?)all.Attribute("size") ?? "", 2));
        var pictures = all.Elements().AsParallel().AsOrdered()
            .Select(c => new Painted((string?)c.Attribute("name") ?? "", Paint(c, size, density, sources, output))).ToList();
        if (pictures.Count == 0) return;
        if ((string?)all.Attribute("atlas") is { } atlas) AddAtlas(output, atlas, pictures, density);
        if ((string?)all.Attribute("folder") is { } folder)
        {
            foreach (var picture in pictures)
                Add(output, $"{folder}/{picture.Name}", picture.Pixels, [picture.SpriteAt(default, density)]);
        }
        if ((string?)all.Attribute("pieces") is not { } pieces) return;
        float[] cut = AuthoredValue.Numbers((string?)all.Attribute("cut") ?? "", 2);
        AddAtlas(output, pieces, [.. pictures.SelectMany(p => p.Cut((int)cut[0], (int)cut[1]))], density);
    }

    private static SKBitmap Paint(XElement collage, Vector2 size, float density, SourceTree sources, ContentOutput output)
    {
        var picture = new SKBitmap(new SKImageInfo(
            (int)MathF.Ceiling(size.X * density), (int)MathF.Ceiling(size.Y * density), SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(picture);
        foreach (var layer in collage.Elements())
        {
            var at = layer.Attribute("at") is { } place ? new Vector2(AuthoredValue.Numbers(place.Value, 2)) * density : Vector2.Zero;
            bool isPhoto = layer.Name == "photo";
            string path = isPhoto ? $"models/{(string?)layer.Attribute("model")}.xml"
                : $"collages/{(string?)layer.Attribute("file")}.svg";
            if (!sources.Exists(path))
            {
                var (file, line) = SourcePlace.Of(layer);
                lock (output) output.Fault(file, line, $"there is no {path}");
                continue;
            }
            using var painted = isPhoto ? Take(layer, path, density, sources) : Draw(path, density, sources, output);
            using var image = SKImage.FromBitmap(painted);
            float pen = isPhoto ? Number(layer, "pen", 1) : 1, width = image.Width * pen, height = image.Height * pen;
            var corner = isPhoto ? at - new Vector2(width / 2, height) : at;
            canvas.DrawImage(image, SKRect.Create(corner.X, corner.Y, width, height),
                new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        }
        return picture;
    }

    /// <summary>A drawing that can't be read is left out.</summary>
    private static SKBitmap Draw(string path, float density, SourceTree sources, ContentOutput output)
    {
        try
        {
            return new SvgDrawing(path, sources).Paint(density);
        }
        catch (XmlException fault)
        {
            lock (output) output.Fault(path, fault);
            return new SKBitmap(1, 1);
        }
    }

    /// <summary>A photo whose ink is as thin as the pen says once it is drawn so much smaller.</summary>
    private static SKBitmap Take(XElement photo, string path, float density, SourceTree sources)
    {
        // What is wrong with a model is told where it is built.
        if (SourcePlace.TryParse(sources.Text(path), path) is not { } source) return new SKBitmap(1, 1);
        source.SetAttributeValue("detail", 400);
        if (new ModelReader(new ContentOutput(), path).Read(source.ToString(), "") is not { } model) return new SKBitmap(1, 1);
        string[] without = ((string?)photo.Attribute("without") ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var photographer = new Photographer(model, Number(photo, "turn", 0), without);
        var size = new Vector2(AuthoredValue.Numbers((string?)photo.Attribute("size") ?? "100 100", 2)) / Number(photo, "pen", 1);
        photographer.Frame(null, size);
        return photographer.Take(size, density);
    }

    private static float Number(XElement photo, string attribute, float usual) => (float?)photo.Attribute(attribute) ?? usual;

    private static void AddAtlas(ContentOutput output, string path, List<Painted> pictures, float density)
    {
        var (whole, places) = AtlasPacker.Pack(pictures.ConvertAll(static p => p.Pixels));
        Add(output, path, whole, [.. pictures.Select((p, i) => p.SpriteAt(places[i], density))]);
        int name = path.LastIndexOf('/') + 1;
        output.Add(AssetKind.Material, $"{path[..name]}Materials/{path[name..]}", "<material/>"u8.ToArray());
    }

    private static void Add(ContentOutput output, string path, SKBitmap picture, Sprite[] sprites)
    {
        var texture = new Texture("", picture.Width, picture.Height, picture.Bytes) { Shrinks = true };
        output.Add(AssetKind.Texture, path, PictureFile.Write(texture));
        output.Add(AssetKind.Sheet, path, PictureFile.Write(sprites));
    }

    private sealed record Painted(string Name, SKBitmap Pixels)
    {
        public IEnumerable<Painted> Cut(int columns, int rows)
        {
            int width = Pixels.Width / columns, height = Pixels.Height / rows;
            for (int i = 0; i < columns * rows; i++)
            {
                var piece = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
                using var canvas = new SKCanvas(piece);
                using var whole = SKImage.FromBitmap(Pixels);
                canvas.DrawImage(whole, -(i % columns) * width, -(i / columns) * height, SKSamplingOptions.Default);
                yield return new Painted($"{Name}-{i + 1:00}", piece);
            }
        }

        public Sprite SpriteAt(SKPointI place, float density) => new()
        {
            Name = Name,
            Texture = new Texture("", 1, 1),
            X = place.X,
            Y = place.Y,
            Width = Pixels.Width,
            Height = Pixels.Height,
            Density = density,
        };
    }
}
