using static Quorel.CLayoutObjectData;
using static Quorel.CLayoutObjectGimmickData;
using static Quorel.CLayoutObjectResourceData;
using Category = Quorel.CLayoutObjectCategoryData.LAYOUT_OBJ_CATEGORY;
using Colour = Quorel.CLayoutObjectColorCategoryData.LAYOUT_OBJ_COLOR_CATEGORY;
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

    public bool IsPaper => Category is Category.WALL_PAPER or Category.FLOOR_PAPER;

    /// <summary>Of the clip that shows its frames, if it moves.</summary>
    public string ClipPath => Path + "-frames";

    /// <summary>All of them, in the order of the table.</summary>
    public static List<FurnitureRow> ReadAll(SourceTree sources)
    {
        var tables = new StageTables(sources);
        var found = new List<FurnitureRow>();
        foreach (var (number, piece) in tables.Rows<SLayoutObjectData>())
        {
            if (!tables.Rows<SLayoutObjectResourceData>().TryGetValue(piece.mResourceId, out var resource)) continue;
            string path = resource.mResourcePath ?? resource.mTexturePathNomal ?? "";
            Gimmick[] gimmicks = tables.Rows<SLayoutObjectGimmickData>().TryGetValue(piece.mGimmickId, out var does)
                ? [(Gimmick)does.mAlways, (Gimmick)does.mAlways2, (Gimmick)does.mTap, (Gimmick)does.mTap2, (Gimmick)does.mTap3] : [];
            found.Add(new(
                number, path, (Category)piece.mObjectCategory, piece.mSizeX, piece.mSizeZ, [.. LooksOf(resource, path)], gimmicks));
        }
        return found;
    }

    private static IEnumerable<FurnitureLook> LooksOf(SLayoutObjectResourceData resource, string path)
    {
        (int Colour, string? Icon, string? Texture)[] looks =
        [
            (resource.mObjectColorNomal, resource.mIconAtlasNameNomal, path),
            (resource.mObjectColorChange1, resource.mIconAtlasNameChange1, resource.mTexturePathChange1),
            (resource.mObjectColorChange2, resource.mIconAtlasNameChange2, resource.mTexturePathChange2),
            (resource.mObjectColorChange3, resource.mIconAtlasNameChange3, resource.mTexturePathChange3),
        ];
        return
            from look in looks.TakeWhile(static look => look.Colour >= 0)
            select new FurnitureLook(((Colour)look.Colour).ToString().ToLowerInvariant(), look.Icon ?? "", look.Texture ?? "");
    }
}
