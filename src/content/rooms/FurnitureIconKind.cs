using System.Text;
using SkiaSharp;
using Category = Quorel.CLayoutObjectCategoryData.LAYOUT_OBJ_CATEGORY;

namespace Quorel.Content;

/// <summary>
/// The icons of furniture, drawn in ink like all icons, from the models of which its pictures are taken. A hundred numbers share
/// an atlas.
/// </summary>
public sealed class FurnitureIconKind : IContentKind
{
    private const float Size = 64, Density = 3, Margin = 3;

    /// <summary>How far one surface lies behind another, in UI units, where a line parts them.</summary>
    private const float Gap = 3.4f;

    /// <summary>Changes with this assembly, as models do.</summary>
    public int Version { get; } = new ModelKind().Version;

    public IEnumerable<ContentItem> List(SourceTree sources)
    {
        if (!sources.Files("furniture", ".xml").Any()) return [];
        return FurnitureRow.ReadAll(sources).Where(static r => !r.IsPaper).GroupBy(static r => r.Number / 100)
            .Select(group => new ContentItem(AtlasOf(group.Key), [.. group.Select(r => FileOf(r, sources)).Distinct()]));
    }

    public void Build(ContentItem item, SourceTree sources, ContentOutput output)
    {
        var icons = FurnitureRow.ReadAll(sources)
            .Where(r => !r.IsPaper && AtlasOf(r.Number / 100) == item.Name)
            .SelectMany(r => r.Looks.Select((look, i) => (Row: r, look.Icon, Look: i)))
            .AsParallel().AsOrdered()
            .Select(icon => (icon.Icon, Picture: Draw(icon.Row, icon.Look, sources, output)))
            .Where(static icon => icon.Picture is not null).ToList();
        if (icons.Count == 0) return;
        var (atlas, places) = AtlasPacker.Pack(icons.ConvertAll(static icon => icon.Picture!));
        var texture = new Texture("", atlas.Width, atlas.Height, atlas.Bytes) { Shrinks = true };
        output.Add(AssetKind.Texture, item.Name, PictureFile.Write(texture));
        output.Add(AssetKind.Sheet, item.Name, PictureFile.Write([.. icons.Select((icon, i) => new Sprite
        {
            Name = icon.Icon,
            Texture = texture,
            X = places[i].X,
            Y = places[i].Y,
            Width = icon.Picture!.Width,
            Height = icon.Picture.Height,
            Density = Density,
        })]));
        output.Add(AssetKind.Material, item.Name.Replace("/UI_", "/Materials/UI_"), Encoding.UTF8.GetBytes("<material/>"));
    }

    private static string AtlasOf(int hundred) => $"UI/Atlas/UI_Icon_Furniture_Atlas_{hundred / 1000:00}_{hundred % 1000:000}";

    /// <summary>Where it was built: the town's symbols are whole models.</summary>
    private static string FileOf(FurnitureRow row, SourceTree sources) =>
        sources.Exists($"models/{row.Path}.xml") ? $"models/{row.Path}.xml" : $"{row.Path}.xml";

    private static SKBitmap? Draw(FurnitureRow row, int look, SourceTree sources, ContentOutput output)
    {
        string file = FileOf(row, sources);
        if (!sources.Exists(file))
        {
            lock (output) output.Lack("tables/LayoutObject/LayoutObjectData.csv", 1, $"{row.Number} has no icon without {file}");
            return null;
        }
        // What is wrong with a model is told where it is built.
        if (FurnitureModel.Read(file, look, sources, new ContentOutput()) is not { } model) return null;
        // What hangs is seen more from the front, and a fence is shown going on.
        bool isSeenFromFront = row.Category is Category.WALL or Category.LANDMARK;
        var variant = new FurnitureVariant(
            row.Category == Category.FENCE ? "connect_left" : "", isSeenFromFront ? 20 : RoomView.Corner, default, CutOutBack.Screen);
        var toRoom = variant.ToRoom;
        var corners = model.Corners;
        var seen = new Vector3[corners.Length];
        var box = ViewBox.None;
        for (int i = 0; i < seen.Length; i++)
        {
            seen[i] = RoomView.See(Vector3.Transform(corners[i].Position, toRoom));
            if (IsSeen(model.Parts[corners[i].Carrier])) box = box.Join(seen[i]);
        }
        var film = new Film(new(Size), Density) { Pen = row.Category == Category.FLOOR_CHIP ? 2 : 2.8f };
        float scale = MathF.Min((Size - Margin * 2) / box.Size.X, (Size - Margin * 2) / box.Size.Y) * film.PixelsPerUnit;
        var centre = (box.Min + box.Max) / 2;
        foreach (var triangles in model.Triangles)
        {
            for (int i = 0; i < triangles.Count; i += 3)
            {
                var part = model.Parts[corners[triangles[i]].Carrier];
                if (IsSeen(part)) film.Expose(At(triangles[i]), At(triangles[i + 1]), At(triangles[i + 2]));
            }
        }
        return film.Develop(Gap * film.PixelsPerUnit);

        bool IsSeen(FurniturePart part) => part.IsSeen(variant.Name, pattern: 1, frame: 1);

        Film.Point At(int index)
        {
            ref var corner = ref model.Corners[index];
            var normal = RoomView.See(Vector3.TransformNormal(corner.Normal, toRoom));
            var place = new Vector3((centre.X - seen[index].X) * scale + film.Width / 2f,
                (centre.Y - seen[index].Y) * scale + film.Height / 2f, seen[index].Z * scale);
            // Ink can't be seen through: glass is drawn behind what it holds.
            if (model.Parts[corner.Carrier].IsGlass) place.Z -= 2 * scale;
            return new(place, normal with { X = -normal.X }, corner.Colour, corner.Glow);
        }
    }
}
