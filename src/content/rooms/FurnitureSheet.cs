using System.Globalization;
using System.Xml.Linq;
using SkiaSharp;
using Category = Quorel.CLayoutObjectCategoryData.LAYOUT_OBJ_CATEGORY;

namespace Quorel.Content;

/// <summary>
/// All pictures of a piece of furniture in one colour, side by side on a texture, and what shows them. What doesn't change
/// from pattern to pattern is painted once; patterns and their frames lie over it.
/// </summary>
internal sealed class FurnitureSheet
{
    /// <summary>
    /// Order numbers beside that of the piece: all shadows lie below all furniture, and what lies on the floor below them.
    /// The room's own number is lower still.
    /// </summary>
    private const int ShadowOrder = -2000, FloorOrder = -3000;

    /// <summary>The front covers what is in the piece, also if that sticks out by a cell.</summary>
    private const int FrontOrder = LayoutObjectUtility.SORTING_ORDER_INTERVAL * 3 / 2;

    private readonly FurnitureRow row;
    private readonly FurnitureModel model;
    private readonly List<FurnitureVariant> variants;
    private readonly List<Picture> pictures = [];
    private readonly int textureWidth, textureHeight;
    private readonly SKBitmap texture;

    /// <param name="Variant">The variant that it belongs to.</param>
    /// <param name="Pattern">0 for what all patterns share.</param>
    /// <param name="Frame">0 for what all frames of a pattern share.</param>
    /// <param name="View">Where it is seen.</param>
    /// <param name="Pixels">The picture.</param>
    /// <param name="IsShadow">Lies on the floor or the wall behind the rest.</param>
    /// <param name="IsFront">Lies over what passes through the piece.</param>
    private sealed record Picture(
        FurnitureVariant Variant, int Pattern, int Frame, ViewBox View, SKBitmap Pixels, bool IsShadow = false, bool IsFront = false)
    {
        public string MeshName => $"{Variant.Name}-{(IsShadow ? "shadow" : IsFront ? "front" : $"{Pattern}-{Frame}")}";

        public SKPointI Place { get; set; }
    }

    public FurnitureSheet(FurnitureRow row, FurnitureModel model)
    {
        this.row = row;
        this.model = model;
        variants = [.. FurnitureVariant.Of(row, model)];
        if (row.Category is not (Category.WALL or Category.FLOOR_CHIP)) model.AddTones();
        foreach (var variant in variants)
        {
            AddPictures(variant);
            if (row.Category != Category.FLOOR_CHIP) AddShadow(variant);
        }
        var (atlas, places) = AtlasPacker.Pack(pictures.ConvertAll(static p => p.Pixels));
        for (int i = 0; i < places.Length; i++) pictures[i].Place = places[i];
        (texture, textureWidth, textureHeight) = (atlas, atlas.Width, atlas.Height);
    }

    public byte[] PaintTexture() =>
        PictureFile.Write(new Texture("", textureWidth, textureHeight, texture.Bytes) { Shrinks = true });

    public IEnumerable<Mesh> MakeMeshes()
    {
        var size = new Vector2(textureWidth, textureHeight);
        foreach (var picture in pictures)
        {
            Vector2 place = new Vector2(picture.Place.X, picture.Place.Y) / size;
            Vector2 part = new Vector2(picture.Pixels.Width, picture.Pixels.Height) / size;
            var back = picture.IsShadow && picture.Variant.Back == CutOutBack.Screen ? CutOutBack.Floor : picture.Variant.Back;
            yield return CutOutMesh.Make($"{row.Path}/{picture.MeshName}", row.Path, picture.View, new(place, part.X, part.Y), back);
        }
    }

    public XElement MakeTemplate()
    {
        var root = Object(row.Path[(row.Path.LastIndexOf('/') + 1)..]);
        if (model.FrameSeconds > 0)
            root.Add(new XElement(nameof(ClipPlayer), new XAttribute(nameof(ClipPlayer.Clips), row.ClipPath)));
        foreach (var variant in variants)
            root.Add(Object(variant.Name, Enumerable.Range(1, model.Patterns).Select(i => MakePattern(variant, i))));
        return root;
    }

    /// <summary>Shows the frames one after the other, and ends with the first; none where the game's patterns do that.</summary>
    public XElement? MakeClip()
    {
        if (model.FrameSeconds == 0) return null;
        int frames = model.Parts.Max(static p => p.Frame);
        string Time(int frame) => (frame * model.FrameSeconds).ToString("0.###", CultureInfo.InvariantCulture);
        var clip = new XElement("clip", new XAttribute("length", Time(frames)));
        foreach (var picture in pictures.Where(static p => p.Frame > 0))
        {
            string keys = picture.Frame == 1 ? $"0: true; {Time(1)}: false; {Time(frames)}: true"
                : $"0: false; {Time(picture.Frame - 1)}: true; {Time(picture.Frame)}: false";
            clip.Add(new XElement("track", new XAttribute("path", $"{picture.Variant.Name}/pattern_1/{FrameName(picture)}"),
                new XAttribute("property", "visible"), new XAttribute("keys", keys)));
        }
        return clip;
    }

    private XElement MakePattern(FurnitureVariant variant, int pattern)
    {
        var shown = pictures.Where(p => p.Variant == variant && (p.Pattern == 0 || p.Pattern == pattern));
        var element = Object($"pattern_{pattern}", shown.Select(p =>
        {
            int order = variant.Back == CutOutBack.Floor ? FloorOrder : p.IsShadow ? ShadowOrder
                : p.IsFront ? FrontOrder : p.Pattern > 0 ? 1 : 0;
            var item = Object(p.Frame > 0 ? FrameName(p) : $"mesh_{order}",
                [new XElement(nameof(MeshRenderer), new XAttribute("Mesh", $"{row.Path}/{p.MeshName}"))]);
            // The game turns what stands and hangs towards the camera, but not what lies on the floor.
            if (variant.Back == CutOutBack.Floor) item.Add(new XAttribute("turn", $"{-RoomView.Pitch} {-RoomView.Corner} 0"));
            if (p.Frame > 1) item.Add(new XAttribute("active", "false"));
            return item;
        }));
        // Where there are several, the game goes on by one as soon as the piece is there.
        if (pattern < model.Patterns) element.Add(new XAttribute("active", "false"));
        return element;
    }

    /// <summary>The game reads the order up to the blank, and finds frames by "anim".</summary>
    private static string FrameName(Picture picture) => $"mesh_2 anim_{picture.Frame}";

    private static XElement Object(string name, IEnumerable<XElement>? inside = null) =>
        new("object", new XAttribute("name", name), inside);

    private void AddPictures(FurnitureVariant variant)
    {
        var seen = See(variant);
        foreach (var (pattern, frame, isFront) in model.Parts.Select(static p => (p.Pattern, p.Frame, p.IsFront)).Distinct().Order())
        {
            bool[] own = Array.ConvertAll(model.Parts, p =>
                p.Pattern == pattern && p.Frame == frame && p.IsFront == isFront && p.IsSeen(variant.Name, pattern, frame));
            var box = ViewBox.None;
            for (int i = 0; i < seen.Length; i++)
                if (own[model.Corners[i].Carrier]) box = box.Join(seen[i].Place);
            if (box.IsEmpty) continue;
            box = box.Framed(1.5f / FurnitureModel.Density, FurnitureModel.Density);
            var film = new SceneryFilm(box, FurnitureModel.Density);
            foreach (bool isGlass in (bool[])[false, true]) Expose(film, variant, pattern, frame, seen, isGlass);
            byte layer = new FurniturePart(pattern, frame, "", false, isFront).Layer;
            pictures.Add(new Picture(variant, pattern, frame, box, film.Develop(layer), IsFront: isFront));
        }
    }

    private void Expose(SceneryFilm film, FurnitureVariant variant, int pattern, int frame, SceneryFilm.Point[] seen, bool isGlass)
    {
        var corners = model.Corners;
        foreach (var triangles in model.Triangles)
        {
            for (int i = 0; i < triangles.Count; i += 3)
            {
                var part = model.Parts[corners[triangles[i]].Carrier];
                if (part.IsGlass != isGlass || !part.IsSeen(variant.Name, pattern, frame)) continue;
                film.Expose(seen[triangles[i]], seen[triangles[i + 1]], seen[triangles[i + 2]], part.Layer, isGlass ? 0.35f : 1);
            }
        }
    }

    private void AddShadow(FurnitureVariant variant)
    {
        var triangles = new List<Vector3>();
        var corners = model.Corners;
        var toRoom = variant.ToRoom;
        foreach (int index in model.Triangles.SelectMany(static t => t))
        {
            if (model.Parts[corners[index].Carrier].IsSeen(variant.Name, 1, 1))
                triangles.Add(Vector3.Transform(corners[index].Position, toRoom));
        }
        var (view, pixels) = FurnitureShadow.Paint(triangles, variant.Back);
        pictures.Add(new Picture(variant, 0, 0, view, pixels, IsShadow: true));
    }

    private SceneryFilm.Point[] See(FurnitureVariant variant)
    {
        var toRoom = variant.ToRoom;
        var seen = new SceneryFilm.Point[model.Corners.Length];
        for (int i = 0; i < seen.Length; i++)
        {
            ref var corner = ref model.Corners[i];
            var normal = Vector3.TransformNormal(corner.Normal, toRoom);
            float glow = variant.Back == CutOutBack.LeftWall ? MathF.Max(corner.Glow, RoomShell.LeftGlow) : corner.Glow;
            seen[i] = new(RoomView.See(Vector3.Transform(corner.Position, toRoom)),
                RoomLight.Paint(corner.Colour, normal, corner.Gloss, glow));
        }
        return seen;
    }
}
