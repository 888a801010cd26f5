using static Quorel.CCharacterData;
using static Quorel.CCharacterSpeciesEnum;
using static Quorel.CCharacterSpeciesRoomLayoutData;
using static Quorel.CRequestData;
using Colour = Quorel.CLayoutObjectColorCategoryData.LAYOUT_OBJ_COLOR_CATEGORY;

namespace Quorel.Content;

/// <summary>
/// Builds nothing, but holds the villagers' wishes against the plans of their houses: a gift is shown only where the plan has
/// that piece in that colour. All but papers moves along when the house grows. Peoples may share plans, but not their gifts.
/// </summary>
public sealed class WishKind : IContentKind
{
    private const string Wishes = "tables/Quest/RequestData.csv";

    public int Version => 3;

    public IEnumerable<ContentItem> List(SourceTree sources) => [new("wishes", sources.Exists(Wishes) ? [Wishes] : [])];

    public void Build(ContentItem item, SourceTree sources, ContentOutput output)
    {
        var tables = new StageTables(sources);
        var furniture = FurnitureRow.ReadAll(sources).ToDictionary(static f => f.Number);
        var peoples = tables.Rows<SCharacterSpeciesEnum>();
        var layouts = tables.Rows<SCharacterSpeciesRoomLayoutData>();
        var houses = new Dictionary<(int People, int Layout), House>();
        var sheet = TableSheet.Read(Wishes, sources.Text(Wishes));
        foreach (var (line, cells) in sheet.Rows)
        {
            // Numbers that lead nowhere are the tables' matter.
            if (!int.TryParse(sheet.Cell(cells, nameof(SRequestData.mREQUEST_ID)), out int id)) continue;
            var wish = tables.Rows<SRequestData>()[id];
            if (!furniture.TryGetValue(wish.mNeedLayoutOBJId, out var piece)) continue;
            int species = tables.Rows<SCharacterData>().GetValueOrDefault(wish.mCharacterId).mCharacterSpecies;
            int rooms = peoples.GetValueOrDefault(species).mRoomLayoutId;
            string colour = wish.mLayoutOBJColorCategory < 0
                ? piece.Looks[0].Colour : ((Colour)wish.mLayoutOBJColorCategory).ToString().ToLowerInvariant();

            int level = Math.Max(wish.mLeadBuildingLv, 1), first = rooms + level - 1, last = first;
            if (!layouts.ContainsKey(first))
            {
                output.Fault(Wishes, line, $"whoever wishes for {piece.Path} has no house of level {level}");
                continue;
            }
            // Larger houses follow, and then those of other peoples.
            while (!piece.IsPaper && layouts.ContainsKey(last + 1) && peoples.Values.All(p => p.mRoomLayoutId != last + 1))
                last++;
            for (int layout = first; layout <= last; layout++)
            {
                if (!houses.TryGetValue((species, layout), out var house))
                    houses[(species, layout)] = house = new(layouts[layout], sources);
                if (house.Take(piece, colour, wish.mNeedNum) is { } fault)
                    output.Fault(Wishes, line, $"the house of level {layout - rooms + 1} {fault}");
            }
        }
    }

    /// <summary>The furniture of a house of one level, and the gifts that it shows.</summary>
    private sealed class House(SCharacterSpeciesRoomLayoutData plans, SourceTree sources)
    {
        private readonly (int Piece, int Look)[] downstairs = [.. Contents(plans.mLayoutDataPath, sources)];
        private readonly (int Piece, int Look)[] upstairs = [.. Contents(plans.mLayoutDataPath2F, sources)];
        private readonly Dictionary<(int Piece, string Colour), int> gifts = [];

        /// <returns>What is wrong, if anything.</returns>
        public string? Take(FurnitureRow piece, string colour, int count)
        {
            int wanted = gifts[(piece.Number, colour)] = gifts.GetValueOrDefault((piece.Number, colour)) + count;
            int down = Places(downstairs), up = Places(upstairs);
            if (down + up < wanted)
                return $"has room for {down + up} of {piece.Path} in {colour}, not {wanted}: see {plans.mLayoutDataPath}.room";
            // Each floor counts the gifts anew, so that only what comes at once and fills all places can be shared out.
            return piece.IsPaper || down == 0 || up == 0 || down + up == count
                ? null : $"shows one {piece.Path} in {colour} on both floors: see {plans.mLayoutDataPath2F}.room";

            int Places((int Piece, int Look)[] floor) =>
                floor.Count(p => p.Piece == piece.Number && piece.Looks[p.Look].Colour == colour);
        }

        private static IEnumerable<(int Piece, int Look)> Contents(string? plan, SourceTree sources)
        {
            if (!sources.Exists(plan + ".room")) return [];
            try
            {
                var room = RoomPlan.Read(sources.Text(plan + ".room"), sources);
                return room.mListLayoutValues!.Concat(room.mListLayoutChipValues!)
                    .Select(static p => (p.LayoutObjectId, p.LayoutObjectColor))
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
}
