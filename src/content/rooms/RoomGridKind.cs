using System.Globalization;
using System.Text;
using System.Xml.Linq;

namespace Quorel.Content;

/// <summary>
/// The cells on which furniture stands and hangs, <c>rooms/NAME.grid</c>: one element, <c>&lt;grid cells="10"/&gt;</c>, becomes the
/// template rooms/NAME for a square room of so many cells a side. With <c>doorway="4"</c> nothing may stand on the four cells
/// before the landing.
/// </summary>
public sealed class RoomGridKind : IContentKind
{
    public int Version => 2;

    public IEnumerable<ContentItem> List(SourceTree sources) =>
        sources.Files("rooms", ".grid").Select(static f => new ContentItem(f, [f]));

    public void Build(ContentItem item, SourceTree sources, ContentOutput output)
    {
        var grid = RoomGrid.Read(item.Name, sources);
        string path = Path.ChangeExtension(item.Name, null);
        var root = new XElement("object", new XAttribute("name", path["rooms/".Length..]), new XAttribute("layer", "TownFloor"));
        for (int x = grid.First; x <= grid.Last; x++)
        {
            for (int z = grid.First; z <= grid.Last; z++)
            {
                var cell = Cell(x, z, grid.PlaceOf(x, z), new(FurnitureRow.Cell, 0.02f, FurnitureRow.Cell), default);
                if (grid.IsDoorway(x, z))
                {
                    cell.Element(nameof(TownObjectData))!.Add(
                        new XAttribute(nameof(TownObjectData.mObjectSpecies), TownObjectData.OBJECT_SPECIES.FLOOR_DISUSE));
                }
                root.Add(cell);
            }
        }
        // What hangs on a wall is marked on the floor before it; a touch finds it on the wall.
        const float height = 3, thickness = 0.1f, back = RoomGrid.WallDistance + thickness / 2;
        for (int i = grid.First; i <= grid.Last; i++)
        {
            root.Add(Cell(0, i, grid.PlaceOf(0, i), new(thickness, height, FurnitureRow.Cell), new(back, height / 2, 0)));
            root.Add(Cell(i, 0, grid.PlaceOf(i, 0), new(FurnitureRow.Cell, height, thickness), new(0, height / 2, -back)));
        }
        output.Add(AssetKind.Template, path, Encoding.UTF8.GetBytes(root.ToString(SaveOptions.DisableFormatting)));
    }

    private static XElement Cell(int x, int z, Vector3 place, Vector3 size, Vector3 centre)
    {
        var cell = new XElement("object", new XAttribute("name", $"{x:00}_{z:00}"), new XAttribute("at", Text(place)),
            new XAttribute("turn", $"0 {RoomView.Corner} 0"), new XElement(nameof(TownObjectData)));
        var collider = new XElement(nameof(BoxCollider), new XAttribute(nameof(BoxCollider.Size), Text(size)));
        if (centre != default) collider.Add(new XAttribute(nameof(BoxCollider.Centre), Text(centre)));
        cell.Add(collider);
        return cell;
    }

    private static string Text(Vector3 v) => string.Create(CultureInfo.InvariantCulture, $"{v.X:0.####} {v.Y:0.####} {v.Z:0.####}");
}
