using Category = Quorel.CLayoutObjectCategoryData.LAYOUT_OBJ_CATEGORY;
using Gimmick = Quorel.CLayoutObjectGimmickCategoryData.LAYOUT_OBJ_GIMMICK_CATEGORY;

namespace Quorel.Content;

/// <summary>One of the colours of a layout object: its name in small letters, and where its icon and its texture are found.</summary>
internal readonly record struct FurnitureLook(string Colour, string Icon, string Texture);

/// <summary>What the tables say of something that stands, lies or hangs in rooms, as far as its makers must know it.</summary>
/// <param name="Number">Its number among the layout objects.</param>
/// <param name="Path">The template's path, which is also that of the first look's texture; a paper has only the latter.</param>
/// <param name="Category">Its kind.</param>
/// <param name="Width">Cells along x, unturned.</param>
/// <param name="Depth">Cells along z.</param>
/// <param name="Looks">The colours that it has.</param>
/// <param name="Gimmicks">What it does by itself and when it is tapped.</param>
internal sealed record FurnitureRow(
    int Number, string Path, Category Category, int Width, int Depth, IReadOnlyList<FurnitureLook> Looks,
    IReadOnlyList<Gimmick> Gimmicks)
{
    /// <summary>Edge of a cell.</summary>
    public const float Cell = 0.5f;

    private const string Folder = "tables/LayoutObject/";

    private static readonly string[] gimmickColumns = ["mAlways", "mAlways2", "mTap", "mTap2", "mTap3"];

    public bool IsPaper => Category is Category.WALL_PAPER or Category.FLOOR_PAPER;

    /// <summary>Of the clip that shows its frames, if it moves.</summary>
    public string ClipPath => Path + "-frames";

    /// <summary>All of them, in the order of the table.</summary>
    public static List<FurnitureRow> ReadAll(SourceTree sources)
    {
        var resources = Sheet(sources, "LayoutObjectResourceData");
        var byNumber = resources.Rows.ToDictionary(r => resources.Cell(r.Cells, "mLAYOUT_OBJ_RESOURCE_ID"), static r => r.Cells);
        var gimmicks = Sheet(sources, "LayoutObjectGimmickData");
        var kinds = gimmicks.Rows.ToDictionary(
            r => gimmicks.Cell(r.Cells, "mLAYOUT_OBJ_GIMMICK_ID"),
            r => gimmickColumns.Select(c => gimmicks.Cell(r.Cells, c)).Where(static k => k != "").Select(Enum.Parse<Gimmick>)
                .ToArray());
        var objects = Sheet(sources, "LayoutObjectData");
        var found = new List<FurnitureRow>();
        foreach (var (_, cells) in objects.Rows)
        {
            string Text(string column) => objects.Cell(cells, column);
            if (!byNumber.TryGetValue(Text("mResourceId"), out string[]? resource)) continue;
            var looks = new List<FurnitureLook>();
            foreach (string look in (string[])["Nomal", "Change1", "Change2", "Change3"])
            {
                string colour = resources.Cell(resource, "mObjectColor" + look);
                if (colour == "") break;
                looks.Add(new(colour.ToLowerInvariant(),
                    resources.Cell(resource, "mIconAtlasName" + look), resources.Cell(resource, "mTexturePath" + look)));
            }
            string path = resources.Cell(resource, "mResourcePath");
            if (path != "") looks[0] = looks[0] with { Texture = path };
            found.Add(new(int.Parse(Text("mLAYOUT_OBJ_ID")), path == "" ? looks[0].Texture : path,
                Enum.Parse<Category>(Text("mObjectCategory")), int.Parse(Text("mSizeX")), int.Parse(Text("mSizeZ")), looks,
                kinds.GetValueOrDefault(Text("mGimmickId"), [])));
        }
        return found;
    }

    private static TableSheet Sheet(SourceTree sources, string name) =>
        TableSheet.Read($"{Folder}{name}.csv", sources.Text($"{Folder}{name}.csv"));
}
