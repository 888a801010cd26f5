using static Quorel.LayoutObjectPlacement;

namespace Quorel;

/// <summary>
/// Where people can stand in a furnished room: on cells that nothing covers, as many as each of them is wide, and not in a corner
/// that furniture closes off.
/// </summary>
public sealed class StandingRoom
{
    private readonly Dictionary<int, SceneObject> mDictionaryCell = [];
    private readonly List<int> mListFree = [];

    /// <param name="floor_root">The room's cells.</param>
    /// <param name="dic_layout">What stands on them.</param>
    public StandingRoom(SceneObject floor_root, Dictionary<int, LayoutData> dic_layout)
    {
        foreach (var cell in floor_root.Children)
        {
            if (cell.Get<TownObjectData>() is not { mObjectSpecies: TownObjectData.OBJECT_SPECIES.FLOOR }) continue;
            int id = ToFloorId(cell.Name);
            mDictionaryCell[id] = cell;
            // A wall's cells lie over those of the floor before it.
            if (!IsWall(id) && (!dic_layout.TryGetValue(id, out var data) || data.layoutObjectId == LayoutData.FLOOR_VACANT))
                mListFree.Add(id);
        }
        mListFree.RemoveAll(id => IsClosed(ToFloorXZ(id)));

        bool IsClosed(FloorVector cell)
        {
            var (x, z) = cell;
            if (IsFilled(x, z - 1) && IsFilled(x - 1, z - 1)) return true;
            if (IsFilled(x + 1, z) && IsFilled(x + 1, z + 1)) return true;
            // Something wide hangs on the wall right behind.
            return mDictionaryCell.ContainsKey(ToFloorId(x + 1, z))
                ? !mDictionaryCell.ContainsKey(ToFloorId(x, z - 1)) && IsFilled(x, 0)
                : IsFilled(0, z);
        }

        bool IsFilled(int x, int z) =>
            dic_layout.TryGetValue(ToFloorId(x, z), out var data) && data.layoutObjectId == LayoutData.FLOOR_FILLED;
    }

    /// <summary>Cells along each side of the square that somebody needs.</summary>
    public static int GetCharacterLayoutSize(float character_diameter) =>
        (int)MathF.Ceiling(character_diameter / LayoutObjectUtility.FLOOR_CHIP_SIZE);

    /// <summary>Finds somebody any place that is wide enough, and takes it.</summary>
    /// <param name="out_floor_id">The square's left cell; -1 without one.</param>
    public bool GetVillagerPosition(float character_diameter, out Vector3 pos, out int out_floor_id)
    {
        int size = GetCharacterLayoutSize(character_diameter);
        for (int left = mListFree.Count; left > 0; left--)
        {
            int any = Dice.Range(0, left);
            (mListFree[any], mListFree[left - 1]) = (mListFree[left - 1], mListFree[any]);
            if (Take(mListFree[left - 1], size, out pos, out out_floor_id)) return true;
        }
        (pos, out_floor_id) = (default, -1);
        return false;
    }

    /// <summary>Takes the place that is wide enough and nearest to a point.</summary>
    /// <inheritdoc cref="GetVillagerPosition"/>
    public bool GetNearestPosition(Vector3 point, float character_diameter, out Vector3 pos, out int out_floor_id)
    {
        // Of two as near the same is taken every time.
        mListFree.Sort((a, b) => (DistanceTo(a), a).CompareTo((DistanceTo(b), b)));
        int size = GetCharacterLayoutSize(character_diameter);
        foreach (int id in mListFree)
        {
            if (Take(id, size, out pos, out out_floor_id)) return true;
        }
        (pos, out_floor_id) = (default, -1);
        return false;

        float DistanceTo(int id) => Vector3.DistanceSquared(mDictionaryCell[id].Position, point);
    }

    private bool Take(int floor_id, int size, out Vector3 pos, out int out_floor_id)
    {
        (pos, out_floor_id) = (default, -1);
        var (x, z) = ToFloorXZ(floor_id);
        for (int i = 0; i < size * size; i++)
        {
            if (!mListFree.Contains(ToFloorId(x + i % size, z - i / size))) return false;
        }
        // The square's middle lies behind its first cell: rooms are turned by half a right angle.
        float back = LayoutObjectUtility.FLOOR_CHIP_SIZE * (size - 1) * 0.5f * 1.414f;
        (pos, out_floor_id) = (mDictionaryCell[floor_id].Position - Vector3.UnitZ * back, floor_id);
        for (int i = 0; i < size * size; i++) mListFree.Remove(ToFloorId(x + i % size, z - i / size));
        return true;
    }
}
