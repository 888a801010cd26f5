namespace Quorel.Engine;

/// <summary>
/// The ground on which <see cref="Walker"/>s go: all that lies inside an outline and in no hole. It may be moved and turned
/// with its object, not scaled.
/// </summary>
public sealed class WalkArea : Component
{
    private static readonly List<WalkArea> live = [];

    public WalkOutline[] Outlines = [];
    public WalkOutline[] Holes = [];

    /// <summary>Fineness of the grid on which ways are sought.</summary>
    public float CellSize = 0.25f;

    private WalkGrid? grid;

    private WalkGrid Grid => grid ??= new(Outlines, Holes, CellSize);

    /// <summary>The shown area on which a place lies, else the one nearest to it; none when there is none.</summary>
    public static WalkArea? At(Vector3 place)
    {
        WalkArea? nearest = null;
        float most = float.NegativeInfinity;
        foreach (var area in live)
        {
            float room = area.Grid.RoomAt(area.ToGround(place));
            if (room <= most) continue;
            most = room;
            nearest = area;
        }
        return nearest;
    }

    /// <summary>Distance from a place on the area to the nearest edge or obstacle; below 0 beside the area.</summary>
    public float RoomAt(Vector3 place)
    {
        float room = Grid.RoomAt(ToGround(place));
        foreach (var obstacle in WalkObstacle.Live)
        {
            var way = obstacle.Object.Position - place;
            room = Math.Min(room, new Vector2(way.X, way.Z).Length() - obstacle.Radius);
        }
        return room;
    }

    /// <summary>Finds a way round edges, holes and obstacles.</summary>
    /// <param name="radius">Of the one who walks.</param>
    /// <param name="corners">Receives the places between which the way is straight, the last being its end.</param>
    /// <returns>Whether the way ends at the place asked for, rather than at the nearest one that can be reached.</returns>
    internal bool FindWay(Vector3 from, Vector3 to, float radius, List<Vector3> corners)
    {
        corners.Clear();
        Grid.Open(radius);
        foreach (var obstacle in WalkObstacle.Live) Grid.Cover(ToGround(obstacle.Object.Position), obstacle.Radius + radius);
        bool arrives = Grid.FindWay(ToGround(from), ToGround(to));
        foreach (var corner in Grid.Way) corners.Add(Object.ToWorld(new Vector3(corner.X, 0, corner.Y)));
        return arrives;
    }

    private Vector2 ToGround(Vector3 place)
    {
        var local = Object.ToLocal(place);
        return new(local.X, local.Z);
    }

    protected internal override void OnEnabled() => live.Add(this);

    protected internal override void OnDisabled() => live.Remove(this);
}
