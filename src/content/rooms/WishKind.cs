using static Quorel.CCharacterData;
using static Quorel.CCharacterSpeciesEnum;
using static Quorel.CCharacterSpeciesRoomLayoutData;
using static Quorel.CRequestData;
using Colour = Quorel.CLayoutObjectColorCategoryData.LAYOUT_OBJ_COLOR_CATEGORY;

namespace Quorel.Content;

/// <summary>
/// Builds nothing, but holds the villagers' wishes against the plans of their houses: a gift is shown only where the plan has
/// that piece in that colour.
/// </summary>
public sealed class WishKind : IContentKind
{
    private const string Wishes = "tables/Quest/RequestData.csv";

    public int Version => 1;

    public IEnumerable<ContentItem> List(SourceTree sources) => [new("wishes", sources.Exists(Wishes) ? [Wishes] : [])];

    public void Build(ContentItem item, SourceTree sources, ContentOutput output)
    {
        var tables = new StageTables(sources);
        var furniture = FurnitureRow.ReadAll(sources).ToDictionary(static f => f.Number);
        var houses = new Dictionary<int, List<(int Piece, int Look)>>();
        var sheet = TableSheet.Read(Wishes, sources.Text(Wishes));
        foreach (var (line, cells) in sheet.Rows)
        {
            // Numbers that lead nowhere are the tables' matter.
            if (!int.TryParse(sheet.Cell(cells, nameof(SRequestData.mREQUEST_ID)), out int id)) continue;
            var wish = tables.Rows<SRequestData>()[id];
            if (!furniture.TryGetValue(wish.mNeedLayoutOBJId, out var piece)) continue;
            int species = tables.Rows<SCharacterData>().GetValueOrDefault(wish.mCharacterId).mCharacterSpecies;
            int level = Math.Max(wish.mLeadBuildingLv, 1);
            int layout = tables.Rows<SCharacterSpeciesEnum>().GetValueOrDefault(species).mRoomLayoutId + level - 1;
            if (!houses.TryGetValue(layout, out var house))
            {
                var plans = tables.Rows<SCharacterSpeciesRoomLayoutData>().GetValueOrDefault(layout);
                houses[layout] = house = [.. Contents(plans.mLayoutDataPath, sources), .. Contents(plans.mLayoutDataPath2F, sources)];
            }

            string colour = wish.mLayoutOBJColorCategory < 0
                ? piece.Looks[0].Colour : ((Colour)wish.mLayoutOBJColorCategory).ToString().ToLowerInvariant();
            int places = house.Count(p => p.Piece == piece.Number && piece.Looks[p.Look].Colour == colour);
            if (places < wish.mNeedNum)
                output.Fault(Wishes, line,
                    $"the house of level {level} has room for {places} of {piece.Path} in {colour}, not {wish.mNeedNum}");
        }
    }

    private static IEnumerable<(int Piece, int Look)> Contents(string? plan, SourceTree sources)
    {
        if (!sources.Exists(plan + ".room")) return [];
        try
        {
            var room = RoomPlan.Read(sources.Text(plan + ".room"), sources);
            return room.mListLayoutValues!.Concat(room.mListLayoutChipValues!).Select(static p => (p.LayoutObjectId, p.LayoutObjectColor))
                .Append((room.mWallPaperLayoutObjectId, room.mWallPaperLayoutObjectColor))
                .Append((room.mFloorPaperLayoutObjectId, room.mFloorPaperLayoutObjectColor));
        }
        catch (PlanFault)
        {
            // It is told where the room is built.
            return [];
        }
    }
}
