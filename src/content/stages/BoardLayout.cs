/*
 * Turns a drawn board into a StageMapData by ordered steps that share the map and a dictionary of
 * its hexes by place. Drawn hexes go in first, from near to far and left to right, so a hex's id
 * equals its index both in the map's list and in the drawing. Neighbours and warps are joined
 * next, then obstacles are planted and the camera's corners marked, both of which may append
 * hidden hexes. The lists of what the board needs come last, when no more hexes are added.
 */
using HEX_CATEGORY = Quorel.StageHexParameter.HEX_CATEGORY;

namespace Quorel.Content;

/// <summary>Makes of a drawn board the layout that the game reads, and plants what grows round it.</summary>
internal sealed class BoardLayout
{
    private const string WarpWords = "warp to ";

    private readonly StageThings things;
    private readonly StageFile file;
    private readonly AuthoredBoard board;
    private readonly StageMapData map = new();
    /// <summary>
    /// Holds the same objects as the map's list, by place. Add fills both, so they stay in step.
    /// </summary>
    private readonly Dictionary<(int X, int Z), StageHexData> hexes = [];

    private BoardLayout(StageThings things, StageFile file, AuthoredBoard board)
    {
        this.things = things;
        this.file = file;
        this.board = board;
    }

    /// <exception cref="StageFault">The board is drawn wrong.</exception>
    public static StageMapData Build(StageThings things, StageFile file, AuthoredBoard board)
    {
        var layout = new BoardLayout(things, file, board);
        try
        {
            layout.Build();
        }
        catch (FormatException fault)
        {
            // Wrong names for the ground or for what grows around end up here and get the board's
            // line. A StageFault is no FormatException and passes with the line it has.
            throw new StageFault(board.Line, fault.Message);
        }
        return layout.map;
    }

    private void Build()
    {
        // Ground 12003 becomes model 12 and event 3.
        int ground = things.Ground(file.Ground);
        (map.mMapParam.mGroundId, map.mMapParam.mGroundModelId, map.mMapParam.mGroundEventId) = (ground, ground / 1000, ground % 1000);
        var drawn = board.Hexes();
        foreach (var hex in drawn) PutHex(hex, ground);
        // Needs the drawn hexes to be complete, since a neighbour may come later in the list.
        // Hidden hexes are added afterwards and so are nobody's neighbours.
        foreach (var hex in drawn) JoinNeighbours(hexes[(hex.X, hex.Z)]);
        LeadWarps(drawn);
        // Measured before planting, so hidden hexes don't widen the board. The drawing is sorted
        // by row, so its last hex has the greatest Z.
        map.mMapParam.mWidth = drawn.Max(static h => h.X) + 1;
        map.mMapParam.mDepth = drawn[^1].Z + 1;

        var start = Find(static h => h.mIsStart, "start");
        map.mStartHexId = start.mHexId;
        // Without a goal there is a next board, or the dice decide.
        var end = map.mListHexData.Find(static h => h.mHexParam.mIsClear || h.mHexParam.mIsAdvance)?.mHexParam ?? start;
        Array.Fill(map.mArrayDestinationHexId, end.mHexId);
        // The keys are copied because planting calls HiddenHex, which adds to the dictionary.
        new Surroundings(board.Id, [.. hexes.Keys], end.mIsClear ? (end.mHexX, end.mHexZ) : null)
            .Plant(file, (name, place) => things.PutObstacle(name, HiddenHex(place), ground));
        MarkCorners();
        ListNeeds();
    }

    private void PutHex(DrawnHex drawn, int ground)
    {
        if (!file.Legend.TryGetValue(drawn.Sign, out string? words))
            throw new StageFault(drawn.Line, $"the legend doesn't tell what \"{drawn.Sign}\" is");
        var hex = Add((drawn.X, drawn.Z));
        try
        {
            // The words name a sign and not a thing, so StageThings isn't asked; LeadWarps sets
            // the destination.
            if (words.StartsWith(WarpWords, StringComparison.Ordinal)) hex.mHexParam.mCategory = HEX_CATEGORY.WARP;
            else things.Put(words, hex, ground);
        }
        catch (FormatException fault)
        {
            throw new StageFault(drawn.Line, $"{drawn.Sign}: {fault.Message}");
        }
    }

    private StageHexData Add((int X, int Z) place)
    {
        // The id is the list's length before the hex is added. BuiltBoard.Turns relies on this
        // when it uses ids as indexes.
        var hex = new StageHexData();
        (hex.mHexParam.mHexId, hex.mHexParam.mHexX, hex.mHexParam.mHexZ) = (map.mListHexData.Count, place.X, place.Z);
        map.mListHexData.Add(hex);
        hexes.Add(place, hex);
        return hex;
    }

    /// <summary>A place outside of the board, on which something may stand, but nobody.</summary>
    private StageHexData HiddenHex((int X, int Z) place)
    {
        // A drawn hex is returned as it is and stays enabled; a new one is shut.
        if (hexes.TryGetValue(place, out var known)) return known;
        var hex = Add(place);
        hex.mHexParam.mEnabled = false;
        return hex;
    }

    private void JoinNeighbours(StageHexData hex)
    {
        var about = hex.mHexParam;
        about.mNeighborHexBackLeft = Join(HexStep.BackLeft);
        about.mNeighborHexBackRight = Join(HexStep.BackRight);
        about.mNeighborHexLeft = Join(HexStep.Left);
        about.mNeighborHexRight = Join(HexStep.Right);
        about.mNeighborHexForwardLeft = Join(HexStep.ForwardLeft);
        about.mNeighborHexForwardRight = Join(HexStep.ForwardRight);

        // Returns the id of the hex that the step leads to, or -1 where none stands. From (2, 1),
        // in an odd row, BackLeft leads to (2, 0) and BackRight to (3, 0).
        int Join(HexStep step)
        {
            if (!hexes.TryGetValue(step.From(about.mHexX, about.mHexZ), out var other)) return -1;
            about.mListNeighbors.Add(other.mHexParam.mHexId);
            return other.mHexParam.mHexId;
        }
    }

    private void LeadWarps(IReadOnlyList<DrawnHex> drawn)
    {
        foreach (var hex in drawn)
        {
            string words = file.Legend[hex.Sign];
            if (!words.StartsWith(WarpWords, StringComparison.Ordinal)) continue;
            char sign = words[^1];
            // The index in the drawing serves as the hex's id, since PutHex added the hexes in
            // this order. Of several hexes with the sign, the first in the nearest row is taken.
            int end = drawn.ToList().FindIndex(h => h.Sign == sign);
            hexes[(hex.X, hex.Z)].mWarpDestinationHexId = end >= 0 ? end
                : throw new StageFault(hex.Line, $"{hex.Sign} leads to {sign}, which isn't on the board");
        }
    }

    private StageHexParameter Find(Predicate<StageHexParameter> which, string what) =>
        map.mListHexData.Find(h => which(h.mHexParam))?.mHexParam ?? throw new StageFault(board.Line, $"the board has no {what}");

    /// <summary>
    /// The camera moves between two hexes near opposite corners, as the board's edge needn't stand in the middle of the picture.
    /// Where the board has none there, hidden ones serve.
    /// </summary>
    private void MarkCorners()
    {
        var (width, depth) = (map.mMapParam.mWidth, map.mMapParam.mDepth);
        // The halves keep the near corner from passing the far one on small boards: 8 by 6 gives
        // (1, 2) and (6, 4), while 2 by 2 gives (1, 1) for both.
        var near = HiddenHex((Math.Min(1, width / 2), Math.Min(2, depth / 2))).mHexParam;
        var far = HiddenHex((Math.Max(width - 2, width / 2), Math.Max(depth - 2, depth / 2))).mHexParam;
        near.mIsCameraLimitLB = far.mIsCameraLimitRF = true;
        (map.mCameraLimitHexIdLB, map.mCameraLimitHexIdRF) = (near.mHexId, far.mHexId);
    }

    private void ListNeeds()
    {
        foreach (var hex in map.mListHexData)
        {
            things.AddMonsters(hex, map.mListEnemyId);
            AddTo(map.mListTreeId, hex.mTreeId);
            AddTo(map.mListTreasureBoxId, hex.mTreasureBoxId);
            AddTo(map.mListManaPointId, hex.mManaPointId);
            AddTo(map.mListObstacleId, hex.mObstacleId1);
            AddTo(map.mListObstacleId, hex.mObstacleId2);
            AddTo(map.mListObstacleId, hex.mObstacleId3);
        }
        // These count hexes and not ids: three trees of one id make one entry in the list but 3 in
        // the total.
        map.mTotalTreeNum = map.mListHexData.Count(static h => h.mTreeId >= 0);
        map.mTotalTreasureBoxNum = map.mListHexData.Count(static h => h.mTreasureBoxId >= 0);
    }

    private static void AddTo(List<int> list, int id)
    {
        // An id below 0 stands for nothing there.
        if (id >= 0 && !list.Contains(id)) list.Add(id);
    }
}
