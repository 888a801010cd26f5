using static Quorel.LayoutObjectPlacement;

namespace Quorel;

/// <summary>
/// Finds the ways of toy trains. Rails are floor pieces of 2 x 2 cells, straight ones and bends; a route leads from anchor to
/// anchor with the cell halfway between, as a loop or from one end to the other. Trains on the same rails share a route.
/// </summary>
public sealed class TrainManger : SingletonComponent<TrainManger>
{
    /// <summary>From a rail piece to the next.</summary>
    public const int TRAIN_SIZE = 2;

    private readonly List<List<int>> mListRoute = [];
    private Dictionary<int, LayoutData> mDicFloorLayout = [];
    private Dictionary<int, LayoutData> mDicFloorLayoutChip = [];

    /// <summary>What a train runs on, and what may stand there without stopping it.</summary>
    private readonly record struct Rails(int Train, int Straight, int Corner, int Ignore)
    {
        public bool Has(int layout_obj_id) => layout_obj_id == Straight || layout_obj_id == Corner;

        public bool LetsPass(int layout_obj_id) => layout_obj_id == Train || (Ignore != LayoutData.FLOOR_VACANT && layout_obj_id == Ignore);
    }

    /// <summary>Takes the room's own maps, which it goes on changing, and forgets all routes.</summary>
    public void SetDicFloorLayoutAndClearRoute(
        Dictionary<int, LayoutData> dic_floor_layout, Dictionary<int, LayoutData> dic_floor_layout_chip)
    {
        mDicFloorLayout = dic_floor_layout;
        mDicFloorLayoutChip = dic_floor_layout_chip;
        mListRoute.Clear();
    }

    public bool ExistRoute(int floor_id) => GetRoute(floor_id) is not null;

    public List<int>? GetRoute(int floor_id) => mListRoute.Find(r => r.Contains(floor_id));

    /// <summary>Finds the route of a train that stands on a cell.</summary>
    /// <returns>False when it can't run.</returns>
    public bool CreateRoute(int floor_id, int layout_obj_id)
    {
        if (!mDicFloorLayout.ContainsKey(floor_id) || !mDicFloorLayoutChip.ContainsKey(floor_id)) return false;
        if (ExistRoute(floor_id)) return true;
        var gimmick = CLayoutObjectGimmickData.GetData(CLayoutObjectData.GetData(layout_obj_id).mGimmickId);
        var rails = new Rails(layout_obj_id, gimmick.mLayoutObjectId, gimmick.mLayoutObjectId2, gimmick.mLayoutObjectIgnore);
        int start = FindStart(floor_id, rails);
        if (start < 0 || !rails.Has(ChipAt(start).layoutObjectId)) return false;

        var (first, second) = EndsOf(start, rails);
        var anchors = new List<int>();
        if (Routing(anchors, first, start, rails))
        {
            anchors.Add(anchors[0]);
        }
        else
        {
            var beyond = new List<int>();
            Routing(beyond, second, start, rails);
            anchors.Reverse();
            anchors.Add(start);
            anchors.AddRange(beyond);
        }
        mListRoute.Add(FillIn(anchors, floor_id, start));
        return true;
    }

    /// <summary>A train may stand on a piece's second half, between two others; then the way begins with one of these.</summary>
    private int FindStart(int floor_id, Rails rails)
    {
        if (ChipAt(floor_id).layoutObjectId != LayoutData.FLOOR_FILLED) return floor_id;
        foreach (var (dx, dz) in (ReadOnlySpan<(int, int)>)[(1, 0), (0, 1)])
        {
            int next = GetOffsetFloorId(floor_id, dx, dz), before = GetOffsetFloorId(floor_id, -dx, -dz);
            if (!rails.Has(ChipAt(next).layoutObjectId) || !rails.Has(ChipAt(before).layoutObjectId)) continue;
            return IsPossibleArea(next, rails) ? next : IsPossibleArea(before, rails) ? before : -1;
        }
        return -1;
    }

    private static List<int> FillIn(List<int> anchors, int floor_id, int start)
    {
        var route = new List<int> { anchors[0] };
        for (int i = 1; i < anchors.Count; i++)
        {
            route.Add((anchors[i - 1] + anchors[i]) / 2);
            route.Add(anchors[i]);
        }
        if (floor_id == start || route.Contains(floor_id)) return route;
        if (route[0] == start) route.Insert(0, floor_id);
        else if (route[^1] == start) route.Add(floor_id);
        return route;
    }

    /// <summary>Follows the rails and notes their anchors.</summary>
    /// <returns>Whether they lead back to where they have been.</returns>
    private bool Routing(List<int> list_floor_id, int target_floor_id, int pre_floor_id, Rails rails)
    {
        while (CheckChip(target_floor_id, pre_floor_id, rails, out int next))
        {
            if (list_floor_id.Contains(target_floor_id)) return true;
            if (!IsPossibleArea(target_floor_id, rails)) return false;
            list_floor_id.Add(target_floor_id);
            (target_floor_id, pre_floor_id) = (next, target_floor_id);
        }
        return false;
    }

    /// <summary>Whether the piece on a cell joins the one before, and where it leads.</summary>
    private bool CheckChip(int target_floor_id, int pre_floor_id, Rails rails, out int next_floor_id)
    {
        next_floor_id = 0;
        if (!rails.Has(ChipAt(target_floor_id).layoutObjectId)) return false;
        var (first, second) = EndsOf(target_floor_id, rails);
        next_floor_id = second == pre_floor_id ? first : second;
        return first == pre_floor_id || second == pre_floor_id;
    }

    /// <summary>The anchors of the pieces that the one on a cell joins.</summary>
    private (int First, int Second) EndsOf(int floor_id, Rails rails)
    {
        var chip = ChipAt(floor_id);
        const int x = TRAIN_SIZE * 100, z = TRAIN_SIZE;
        var (first, second) = chip.layoutObjectId == rails.Corner
            ? chip.layoutObjectRot switch { 0 => (-z, -x), 1 => (z, -x), 2 => (z, x), _ => (-z, x) }
            : chip.layoutObjectRot == 0 ? (x, -x) : (z, -z);
        return (floor_id + first, floor_id + second);
    }

    /// <summary>Whether nothing stands in the way on a rail piece.</summary>
    private bool IsPossibleArea(int floor_id, Rails rails)
    {
        var chip = ChipAt(floor_id);
        if (!chip.IsAnchor) return false;
        // A bend has one cell without rails; what stands there is in nobody's way.
        int free = chip.layoutObjectId != rails.Corner ? -1 : chip.layoutObjectRot switch { 0 => 2, 1 => 3, 2 => 1, _ => 0 };
        var piece = new Footprint(ToFloorXZ(floor_id), TRAIN_SIZE, TRAIN_SIZE);
        for (int i = 0; i < piece.Count; i++)
        {
            if (!mDicFloorLayout.TryGetValue(ToFloorId(piece[i]), out var on)) return false;
            if (i == 0 && rails.LetsPass(on.layoutObjectId)) return true;
            if (i == free || on.layoutObjectId == LayoutData.FLOOR_VACANT || rails.LetsPass(on.layoutObjectId)) continue;
            if (on.layoutObjectId != LayoutData.FLOOR_FILLED || !IsIgnoreArea(piece[i], rails)) return false;
        }
        return true;
    }

    /// <summary>Whether a covered cell is covered by something that trains pass, which has its anchor beside it.</summary>
    private bool IsIgnoreArea(FloorVector cell, Rails rails)
    {
        return IsPassed(-1, 0) || IsPassed(0, 1) || IsPassed(-1, 1);

        bool IsPassed(int dx, int dz) =>
            mDicFloorLayout.TryGetValue(ToFloorId(cell.x + dx, cell.z + dz), out var on) && rails.LetsPass(on.layoutObjectId);
    }

    private LayoutData ChipAt(int floor_id) => mDicFloorLayoutChip.TryGetValue(floor_id, out var chip) ? chip : Vacant;
}
