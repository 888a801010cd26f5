using static Quorel.CSkillExtentTypeData;
using static Quorel.DefineField;

namespace Quorel;

/// <summary>
/// Circles, lines and cones on the board, and what skills make of them. Circles and distances follow the lists of neighbours,
/// lines and cones the directions; the nearest hexes come first. All lists belong to the caller.
/// </summary>
public partial class FieldHexManager
{
    private static readonly FIELD_DIRECTION[] directions =
    [
        FIELD_DIRECTION.FORWARD_LEFT, FIELD_DIRECTION.FORWARD_RIGHT, FIELD_DIRECTION.RIGHT,
        FIELD_DIRECTION.BACK_RIGHT, FIELD_DIRECTION.BACK_LEFT, FIELD_DIRECTION.LEFT,
    ];

    private static readonly FIELD_CONE_DIRECTION[] cones =
        [FIELD_CONE_DIRECTION.FORWARD, FIELD_CONE_DIRECTION.RIGHT, FIELD_CONE_DIRECTION.LEFT];

    public List<int> GetHexAll() => mListHexController.ConvertAll(static h => h.GetHexId());

    /// <summary>The hexes up to some steps away, the middle first.</summary>
    public List<int> GetHexInCircle(int center_hex_id, int range) =>
        Around(center_hex_id, range).ConvertAll(static h => h.Hex);

    /// <summary>The hexes just so many steps away.</summary>
    public List<int> GetHexOnArc(int center_hex_id, int range)
    {
        var arc = Around(center_hex_id, range);
        arc.RemoveAll(h => h.Distance != range);
        return arc.ConvertAll(static h => h.Hex);
    }

    public bool IsTargetHexInRange(int start_hex_id, int target_hex_id, int range) =>
        GetHexInCircle(start_hex_id, range).Contains(target_hex_id);

    /// <summary>The hexes in one direction, without the first.</summary>
    public List<int> GetLineHexByDirection(int start_hex_id, FIELD_DIRECTION direction, int range)
    {
        var line = new List<int>();
        for (int hex = start_hex_id; line.Count < range; line.Add(hex))
        {
            hex = Known(hex)?.GetNeighborHexByDirection(direction) ?? -1;
            if (hex < 0) break;
        }
        return line;
    }

    /// <summary>The lines that a skill along lines takes: all, or those through its target.</summary>
    public List<int> GetLineHexByTargetHex(int start_hex_id, int target_hex_id, int range, SKILL_EXTENT_TYPE skill_extent_type)
    {
        if (skill_extent_type is < SKILL_EXTENT_TYPE.LINE_ALL_DIRECTION or > SKILL_EXTENT_TYPE.LINE_SINGLE_DIRECTION)
        {
            SystemLog.OutputLogError("範囲が直線以外のスキルで, 直線を参照しようとしました.");
            return [];
        }
        var rays = Array.ConvertAll(directions, d => GetLineHexByDirection(start_hex_id, d, range));
        if (skill_extent_type == SKILL_EXTENT_TYPE.LINE_ALL_DIRECTION) return [.. rays.SelectMany(static r => r)];

        int found = Array.FindIndex(rays, r => r.Contains(target_hex_id));
        if (found < 0)
        {
            SystemLog.OutputLogError("指定の Hex が, どの直線にも含まれません.");
            return [];
        }
        if (skill_extent_type == SKILL_EXTENT_TYPE.LINE_SINGLE_DIRECTION) return rays[found];
        // An axis begins with the ray that stands first in the order of directions.
        return [.. rays[found % 3], .. rays[found % 3 + 3]];
    }

    /// <summary>The hexes of a third of the surroundings, without the first.</summary>
    public List<int> GetConeHexByDirection(int start_hex_id, FIELD_CONE_DIRECTION direction, int range)
    {
        var cone = new List<int>();
        if (direction is < FIELD_CONE_DIRECTION.FORWARD or > FIELD_CONE_DIRECTION.LEFT)
            SystemLog.OutputLogError("扇形の方位の指定が不正です.");
        else AddCone(cone, start_hex_id, (FIELD_DIRECTION)((int)direction * 2 - 1), range);
        return cone;
    }

    /// <summary>The cone that holds the target; an empty list if none does.</summary>
    public List<int> GetConeHexByTargetHex(int user_hex_id, int target_hex_id, int range)
    {
        var direction = GetConeDirectionByTargetHex(user_hex_id, target_hex_id, range);
        return direction == FIELD_CONE_DIRECTION.NONE ? [] : GetConeHexByDirection(user_hex_id, direction, range);
    }

    public FIELD_CONE_DIRECTION GetConeDirectionByTargetHex(int user_hex_id, int target_hex_id, int range) =>
        Array.Find(cones, c => GetConeHexByDirection(user_hex_id, c, range).Contains(target_hex_id));

    /// <summary>Where a skill may be aimed.</summary>
    public List<int> GetHexInSkillExtent(int user_hex_id, int range, SKILL_EXTENT_TYPE skill_extent_type)
    {
        switch (skill_extent_type)
        {
            case SKILL_EXTENT_TYPE.USER: return [user_hex_id];
            case SKILL_EXTENT_TYPE.SINGLE or SKILL_EXTENT_TYPE.CIRCLE: return GetHexInCircle(user_hex_id, range);
            case >= SKILL_EXTENT_TYPE.LINE_ALL_DIRECTION and <= SKILL_EXTENT_TYPE.LINE_SINGLE_DIRECTION:
                return GetLineHexByTargetHex(user_hex_id, -1, range, SKILL_EXTENT_TYPE.LINE_ALL_DIRECTION);
            case SKILL_EXTENT_TYPE.CONE: return [.. cones.SelectMany(c => GetConeHexByDirection(user_hex_id, c, range))];
            case SKILL_EXTENT_TYPE.ALL: return GetHexAll();
        }
        SystemLog.OutputLogError("スキル範囲タイプが不定です.");
        return [];
    }

    /// <summary>What a skill that is aimed at the target hits.</summary>
    public List<int> GetHexInSkillTarget(int user_hex_id, int target_hex_id, int range, SKILL_EXTENT_TYPE skill_extent_type) =>
        skill_extent_type switch
        {
            SKILL_EXTENT_TYPE.SINGLE => [target_hex_id],
            >= SKILL_EXTENT_TYPE.LINE_ALL_DIRECTION and <= SKILL_EXTENT_TYPE.LINE_SINGLE_DIRECTION =>
                GetLineHexByTargetHex(user_hex_id, target_hex_id, range, skill_extent_type),
            SKILL_EXTENT_TYPE.CONE => GetConeHexByTargetHex(user_hex_id, target_hex_id, range),
            _ => GetHexInSkillExtent(user_hex_id, range, skill_extent_type),
        };

    /// <summary>What there is to strike near a hex. One that holds two things comes twice.</summary>
    /// <param name="is_no_action">Only chests can be opened then.</param>
    /// <param name="is_kuacka">As a duck, the player can only peck at enemies.</param>
    public List<int> GetAttackHexInRange(int hex_id, int range, bool is_no_action, bool is_kuacka)
    {
        var targets = new List<int>();
        foreach (int id in GetHexInCircle(hex_id, range))
        {
            if (Known(id) is not { } hex) continue;
            if (hex.mIsTreasureBox && !is_kuacka) targets.Add(id);
            if (hex.mIsTree && !is_no_action && !is_kuacka) targets.Add(id);
            if (hex.mIsEnemy && !is_no_action) targets.Add(id);
        }
        return targets;
    }

    /// <summary>The hexes up to some steps away with their distance, whatever stands on them, the near ones first.</summary>
    private List<(int Hex, int Distance)> Around(int center, int range, bool onlyEnabled = false)
    {
        if (range < 0) return [];
        var found = new List<(int Hex, int Distance)> { (center, 0) };
        var known = new HashSet<int> { center };
        for (int i = 0; i < found.Count && found[i].Distance < range; i++)
        {
            foreach (int next in GetListNeighbors(found[i].Hex))
            {
                if ((!onlyEnabled || IsEnable(next)) && known.Add(next)) found.Add((next, found[i].Distance + 1));
            }
        }
        return found;
    }

    /// <summary>Adds what can be reached by steps in a direction and the one after it.</summary>
    private void AddCone(List<int> cone, int from, FIELD_DIRECTION first, int steps)
    {
        if (steps <= 0 || Known(from) is not { } hex) return;
        for (var direction = first; direction <= first + 1; direction++)
        {
            int next = hex.GetNeighborHexByDirection(direction);
            if (next < 0 || cone.Contains(next)) continue;
            cone.Add(next);
            AddCone(cone, next, first, steps - 1);
        }
    }
}
