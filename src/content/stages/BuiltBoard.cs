namespace Quorel.Content;

/// <summary>A finished board, and where it is written.</summary>
internal sealed record BuiltBoard(string File, int Line, StageMapData Map)
{
    /// <summary>Where the player leaves the board; none where the dice decide when it is over.</summary>
    public StageHexData? End => Map.mListHexData.Find(static h => h.mHexParam.mIsClear || h.mHexParam.mIsAdvance);

    /// <summary>
    /// How many turns the way to the end takes with a usual die, trees on it felled and monsters left aside; none where there
    /// is no way. Chests stay in the way for ever; a warp ends the turn.
    /// </summary>
    public float? Turns()
    {
        const float step = 1 / 3.5f, tree = 2;
        var turns = new Dictionary<int, float> { [Map.mStartHexId] = 0 };
        var open = new PriorityQueue<int, float>([(Map.mStartHexId, 0)]);
        while (open.TryDequeue(out int id, out float soFar))
        {
            var hex = Map.mListHexData[id];
            if (hex == End) return soFar;
            if (soFar > turns[id]) continue;
            if (hex.mWarpDestinationHexId >= 0) Reach(hex.mWarpDestinationHexId, soFar + 1);
            foreach (int next in hex.mHexParam.mListNeighbors)
            {
                var other = Map.mListHexData[next];
                if (!other.mHexParam.mEnabled || other.mTreasureBoxId >= 0) continue;
                Reach(next, soFar + step + (other.mTreeId >= 0 ? tree : 0));
            }
        }
        return null;

        void Reach(int next, float then)
        {
            if (turns.TryGetValue(next, out float known) && known <= then) return;
            turns[next] = then;
            open.Enqueue(next, then);
        }
    }
}
