namespace Quorel.Engine;

/// <summary>
/// Takes its object on foot to a destination, over the <see cref="WalkArea"/> on which it stands, round obstacles and other
/// walkers. The game may put the object elsewhere by hand at any time; it then goes on from there. Height is left alone.
/// </summary>
public sealed class Walker : Component
{
    private static readonly List<Walker> live = [];

    public float Radius = 0.5f;

    /// <summary>Units a second.</summary>
    public float Speed = 1;

    /// <summary>Degrees a second.</summary>
    public float TurnRate = 240;

    /// <summary>Who has the larger number makes way; among equals both do.</summary>
    public int Priority = 50;

    private readonly List<Vector3> way = [];
    private Vector3? destination;
    private Vector3 place;
    private int nextCorner, obstacles;

    /// <summary>
    /// Where to go. A place that can't be reached gives way to the nearest that can, and is then read back as that, so that
    /// whoever waits for the arrival waits not in vain. A walker that was sent nowhere has its own place as its destination.
    /// </summary>
    public Vector3 Destination
    {
        get => destination ?? Object.Position;
        set => FindWay(value);
    }

    /// <summary>The last destination couldn't be reached.</summary>
    public bool IsPathInvalid { get; private set; }

    public bool IsStopped { get; private set; }

    /// <summary>Whether the object stands on a walkable area.</summary>
    public bool IsOnArea => WalkArea.At(Object.Position)?.RoomAt(Object.Position) >= 0;

    /// <summary>Stands still until <see cref="Resume"/>; the destination stays.</summary>
    public void Stop() => IsStopped = true;

    public void Resume() => IsStopped = false;

    protected internal override void OnEnabled() => live.Add(this);

    protected internal override void OnDisabled() => live.Remove(this);

    protected internal override void OnStep()
    {
        if (IsStopped || nextCorner >= way.Count) return;
        bool wasMoved = Flat(Object.Position - place).LengthSquared() > 1e-8f;
        place = Object.Position;
        if (wasMoved || obstacles != WalkObstacle.Version)
        {
            FindWay(Destination);
            if (nextCorner >= way.Count) return;
        }
        var area = WalkArea.At(Object.Position);
        float step = Speed * Clock.FrameTime;
        var ahead = Flat(way[nextCorner] - place);
        if (ahead.Length() <= step)
        {
            MoveBy(ahead);
            nextCorner++;
            return;
        }
        var straight = Vector3.Normalize(ahead);
        var wanted = PassOthers(straight);
        float turned = Turn(wanted);
        // It slows down while it still looks elsewhere, and turns on the spot when it has to turn back.
        step *= Math.Max(0, MathF.Cos(float.DegreesToRadians(turned)));
        var move = Flat(Object.Forward) * step;
        // The way itself is free; beside it there may be an edge.
        if (area?.RoomAt(place + move) < Radius * 0.9f) move = straight * step;
        MoveBy(move);
    }

    private void FindWay(Vector3 to)
    {
        place = Object.Position;
        obstacles = WalkObstacle.Version;
        nextCorner = 0;
        way.Clear();
        destination = to;
        IsPathInvalid = false;
        if (Flat(to - place).Length() < 1e-3f) return;
        IsPathInvalid = WalkArea.At(place) is not { } area || !area.FindWay(place, to, Radius, way);
        if (IsPathInvalid) destination = way.Count > 0 ? way[^1] with { Y = to.Y } : place;
    }

    private void MoveBy(Vector3 move)
    {
        Object.Position = place + move;
        place = Object.Position;
    }

    /// <summary>Turns the object toward a direction as far as its turn rate allows.</summary>
    /// <returns>The degrees that are left.</returns>
    private float Turn(Vector3 toward)
    {
        float yaw = Object.WorldAngles.Y, most = TurnRate * Clock.FrameTime;
        float whole = Angles.Difference(yaw, float.RadiansToDegrees(MathF.Atan2(toward.X, toward.Z)));
        float turn = Math.Clamp(whole, -most, most);
        Object.WorldAngles = new(0, yaw + turn, 0);
        return whole - turn;
    }

    /// <summary>The direction nearest to the straight one in which no other walker is soon in the way.</summary>
    private Vector3 PassOthers(Vector3 straight)
    {
        float look = Radius * 2 + Speed;
        var best = straight;
        float least = float.PositiveInfinity;
        // To the right first: two that meet both pass on their right.
        for (int i = 0; i < 9; i++)
        {
            float degrees = (i + 1) / 2 * (i % 2 == 0 ? -20 : 20);
            var direction = Vector3.Transform(straight, Angles.ToRotation(new(0, degrees, 0)));
            float price = Math.Abs(degrees) / 180 + (1 - FreeAhead(direction, look) / look);
            if (price >= least) continue;
            least = price;
            best = direction;
            if (i == 0 && price == 0) break;
        }
        return best;
    }

    /// <summary>How far one can go in a direction before touching another walker, at most as far as one looks.</summary>
    private float FreeAhead(Vector3 direction, float look)
    {
        float free = look;
        foreach (var other in live)
        {
            if (ReferenceEquals(other, this) || other.Priority > Priority) continue;
            var way = Flat(other.Object.Position - place);
            // A little overlap is allowed, so that one can arrive beside somebody who stands on the destination.
            float reach = (Radius + other.Radius) * 0.8f, along = Vector3.Dot(way, direction);
            if (along <= 0 || along > look + reach) continue;
            float aside = way.LengthSquared() - along * along;
            if (aside < reach * reach) free = Math.Min(free, Math.Max(0, along - MathF.Sqrt(reach * reach - aside)));
        }
        return free;
    }

    private static Vector3 Flat(Vector3 way) => way with { Y = 0 };
}
