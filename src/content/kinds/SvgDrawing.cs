using System.Globalization;
using System.Text;
using System.Xml.Linq;
using SkiaSharp;
using Svg.Skia;

namespace Quorel.Content;

/// <summary>
/// A drawing under <c>pictures/</c>, measured in UI units by its viewBox. Beside plain SVG it may say at its root:
/// <list type="bullet">
/// <item><c>include="pots"</c>: take the styles and definitions of other files along (paths from <c>pictures/</c>);</item>
/// <item><c>edges="22 22 22 30"</c>: left, top, right and bottom edge of a nine-slice; <c>repeat="true"</c> repeats them
/// instead of stretching;</item>
/// <item><c>pivot="0.5 0"</c>, from the lower left; <c>density</c>: pixels a UI unit.</item>
/// </list>
/// <c>&lt;use href="icons/coin.svg" x="4" y="4" width="24" height="24"/&gt;</c> puts another drawing in. A file without a
/// viewBox only holds what others include.
/// </summary>
internal sealed class SvgDrawing
{
    private static readonly XNamespace svg = "http://www.w3.org/2000/svg";
    private static readonly string[] ownAttributes = ["include", "edges", "repeat", "pivot", "density"];

    private readonly SourceTree sources;
    private readonly XElement root;
    private readonly XElement shared = new(svg + "defs");
    private readonly HashSet<string> included = [];
    private readonly Vector4 box;

    public SvgDrawing(string file, SourceTree sources)
    {
        this.sources = sources;
        File = file;
        root = SourcePlace.Parse(sources.Text(file), file);
        if (root.Attribute("viewBox") is not { } viewBox) return;
        IsPicture = true;
        box = new(AuthoredValue.Numbers(viewBox.Value, 4));
    }

    public string File { get; }

    public bool IsPicture { get; }

    public Vector2 Size => new(box.Z, box.W);

    public float? Density => root.Attribute("density") is { } density ? AuthoredValue.Numbers(density.Value, 1)[0] : null;

    public Vector4 Edges => root.Attribute("edges") is { } edges ? new(AuthoredValue.Numbers(edges.Value, 4)) : default;

    public bool EdgesRepeat => (string?)root.Attribute("repeat") == "true";

    public Vector2 Pivot => root.Attribute("pivot") is { } pivot ? new(AuthoredValue.Numbers(pivot.Value, 2)) : new(0.5f);

    /// <summary>Paints the drawing: rows of RGBA with alpha multiplied in.</summary>
    public SKBitmap Paint(float density)
    {
        var image = new SKImageInfo(
            (int)MathF.Ceiling(box.Z * density), (int)MathF.Ceiling(box.W * density), SKColorType.Rgba8888, SKAlphaType.Premul);
        var bitmap = new SKBitmap(image);
        using var canvas = new SKCanvas(bitmap);
        canvas.Scale(density);
        using var picture = new SKSvg();
        if (picture.Load(new MemoryStream(Encoding.UTF8.GetBytes(Complete()))) is null)
            throw new FormatException("the drawing can't be read");
        canvas.DrawPicture(picture.Picture);
        return bitmap;
    }

    /// <summary>The drawing as plain SVG that needs no other file.</summary>
    private string Complete()
    {
        var whole = new XElement(root);
        Include(whole);
        whole.AddFirst(shared);
        foreach (string name in ownAttributes) whole.Attribute(name)?.Remove();
        whole.SetAttributeValue("width", box.Z.ToString(CultureInfo.InvariantCulture));
        whole.SetAttributeValue("height", box.W.ToString(CultureInfo.InvariantCulture));
        return whole.ToString(SaveOptions.DisableFormatting);
    }

    private void Include(XElement drawing)
    {
        string names = (string?)drawing.Attribute("include") ?? "";
        foreach (string name in names.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (!included.Add(name)) continue;
            var other = ReadOther(name + ".svg");
            Include(other);
            shared.Add(other.Elements(svg + "style"), other.Elements(svg + "defs").Elements());
        }
        foreach (var use in drawing.Descendants(svg + "use"))
        {
            if (use.Attribute("href") is not { } href || !href.Value.EndsWith(".svg", StringComparison.Ordinal)) continue;
            string id = href.Value.Replace('/', '-').Replace(".svg", "");
            if (included.Add(href.Value)) shared.Add(Symbol(id, href.Value));
            href.Value = "#" + id;
        }
    }

    private XElement Symbol(string id, string name)
    {
        var other = ReadOther(name);
        Include(other);
        return new XElement(svg + "symbol", new XAttribute("id", id), other.Attribute("viewBox"), other.Nodes());
    }

    private XElement ReadOther(string name) => SourcePlace.Parse(sources.Text("pictures/" + name), "pictures/" + name);
}
