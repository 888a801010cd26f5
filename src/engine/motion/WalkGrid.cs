namespace Quorel.Engine;

/// <summary>
/// A walkable area as a grid that knows for each cell how far the edge is, so that it serves walkers of any size.
/// </summary>
internal sealed class WalkGrid
{
    private const float Diagonal = 1.41421356f;

    private readonly Vector2 corner;
    private readonly float size;
    private readonly int columns, rows;

    /// <summary>Distance from a cell's middle to the edge, below 0 outside the area.</summary>
    private readonly float[] room;

    // What a search fills; kept from one to the next.
    private readonly bool[] isFree, isDone;
    private readonly float[] cost;
    private readonly int[] before;
    private readonly PriorityQueue<int, float> open = new();
    private readonly List<int> cells = [];

    public WalkGrid(WalkOutline[] outlines, WalkOutline[] holes, float size)
    {
        Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (var outline in outlines)
        {
            foreach (var point in outline.Corners) (min, max) = (Vector2.Min(min, point), Vector2.Max(max, point));
        }
        if (outlines.Length == 0) min = max = Vector2.Zero;
        this.size = size;
        corner = min - new Vector2(size);
        columns = (int)MathF.Ceiling((max.X - min.X) / size) + 2;
        rows = (int)MathF.Ceiling((max.Y - min.Y) / size) + 2;
        room = new float[columns * rows];
        isFree = new bool[room.Length];
        isDone = new bool[room.Length];
        cost = new float[room.Length];
        before = new int[room.Length];
        for (int cell = 0; cell < room.Length; cell++) room[cell] = Measure(Middle(cell), outlines, holes);
    }

    /// <summary>The corners of the way found last, its end included.</summary>
    public List<Vector2> Way { get; } = [];

    public float RoomAt(Vector2 point)
    {
        var at = (point - corner) / size - new Vector2(0.5f);
        var inside = Vector2.Clamp(at, Vector2.Zero, new(columns - 1, rows - 1));
        int x = Math.Min((int)inside.X, columns - 2), y = Math.Min((int)inside.Y, rows - 2), cell = y * columns + x;
        float right = inside.X - x, up = inside.Y - y;
        float lower = room[cell] + (room[cell + 1] - room[cell]) * right;
        float upper = room[cell + columns] + (room[cell + columns + 1] - room[cell + columns]) * right;
        return lower + (upper - lower) * up - Vector2.Distance(at, inside) * size;
    }

    /// <summary>Opens the cells on which a walker finds room; <see cref="Cover"/> then closes some again.</summary>
    public void Open(float radius)
    {
        for (int cell = 0; cell < room.Length; cell++) isFree[cell] = room[cell] >= radius;
    }

    /// <summary>Closes the cells in a circle.</summary>
    public void Cover(Vector2 middle, float radius)
    {
        var (left, top) = CellAt(middle - new Vector2(radius));
        var (right, bottom) = CellAt(middle + new Vector2(radius));
        for (int y = top; y <= bottom; y++)
        {
            for (int x = left; x <= right; x++)
            {
                int cell = y * columns + x;
                if (Vector2.DistanceSquared(Middle(cell), middle) < radius * radius) isFree[cell] = false;
            }
        }
    }

    /// <summary>Finds the way over free cells to a point, or to the one nearest to it that can be reached.</summary>
    /// <returns>Whether the way leads to the point itself.</returns>
    public bool FindWay(Vector2 from, Vector2 to)
    {
        Way.Clear();
        if (IsFreeAt(from) && IsFreeAt(to) && Sees(from, to))
        {
            Way.Add(to);
            return true;
        }
        int start = NearestFree(from), goal = NearestFree(to);
        if (start < 0) return false;
        int end = Search(start, goal);
        cells.Clear();
        for (int cell = end; cell != start; cell = before[cell]) cells.Add(cell);

        var last = from;
        if (!IsFreeAt(from)) Way.Add(last = Middle(start));
        for (int i = cells.Count - 1; i > 0; i--)
        {
            // Only where the next cell is out of sight does the way have a corner.
            if (!Sees(last, Middle(cells[i - 1]))) Way.Add(last = Middle(cells[i]));
        }
        bool arrives = end == goal && IsFreeAt(to);
        Way.Add(arrives ? to : Middle(end));
        return arrives;
    }

    private static float Measure(Vector2 point, WalkOutline[] outlines, WalkOutline[] holes)
    {
        bool isInside = false;
        float edge = float.PositiveInfinity;
        foreach (var outline in outlines)
        {
            isInside |= outline.Contains(point);
            edge = Math.Min(edge, outline.DistanceTo(point));
        }
        foreach (var hole in holes)
        {
            isInside &= !hole.Contains(point);
            edge = Math.Min(edge, hole.DistanceTo(point));
        }
        return isInside ? edge : -edge;
    }

    /// <returns>The goal, or the cell nearest to it among those that can be reached.</returns>
    private int Search(int start, int goal)
    {
        Array.Clear(isDone);
        Array.Fill(cost, float.PositiveInfinity);
        open.Clear();
        cost[start] = 0;
        open.Enqueue(start, 0);
        int nearest = start;
        float nearestLeft = float.PositiveInfinity;
        while (open.TryDequeue(out int cell, out _))
        {
            if (cell == goal) return goal;
            if (isDone[cell]) continue;
            isDone[cell] = true;
            float left = Between(cell, goal);
            if (left < nearestLeft) (nearest, nearestLeft) = (cell, left);
            for (int y = -1; y <= 1; y++)
            {
                for (int x = -1; x <= 1; x++)
                {
                    // The outermost cells are never free, so that neighbours always exist. No way cuts a corner.
                    int next = cell + y * columns + x;
                    if (!isFree[next] || isDone[next] || !isFree[cell + x] || !isFree[cell + y * columns]) continue;
                    float total = cost[cell] + (x != 0 && y != 0 ? Diagonal : 1);
                    if (total >= cost[next]) continue;
                    cost[next] = total;
                    before[next] = cell;
                    open.Enqueue(next, total + Between(next, goal));
                }
            }
        }
        return nearest;
    }

    /// <summary>The shortest way between two cells on an empty grid, in cells.</summary>
    private float Between(int a, int b)
    {
        int x = Math.Abs(a % columns - b % columns), y = Math.Abs(a / columns - b / columns);
        return Math.Max(x, y) + (Diagonal - 1) * Math.Min(x, y);
    }

    private bool Sees(Vector2 from, Vector2 to)
    {
        int steps = (int)(Vector2.Distance(from, to) / size * 3) + 1;
        for (int i = 1; i <= steps; i++)
        {
            if (!IsFreeAt(Vector2.Lerp(from, to, (float)i / steps))) return false;
        }
        return true;
    }

    private int NearestFree(Vector2 point)
    {
        if (IsFreeAt(point)) return NumberAt(point);
        int nearest = -1;
        float least = float.PositiveInfinity;
        for (int cell = 0; cell < isFree.Length; cell++)
        {
            if (!isFree[cell] || Vector2.DistanceSquared(Middle(cell), point) is var distance && distance >= least) continue;
            (nearest, least) = (cell, distance);
        }
        return nearest;
    }

    private bool IsFreeAt(Vector2 point) => isFree[NumberAt(point)];

    private int NumberAt(Vector2 point)
    {
        var (x, y) = CellAt(point);
        return y * columns + x;
    }

    /// <summary>Points beyond the grid count as lying on its outermost cells.</summary>
    private (int X, int Y) CellAt(Vector2 point)
    {
        var at = (point - corner) / size;
        return (Math.Clamp((int)at.X, 0, columns - 1), Math.Clamp((int)at.Y, 0, rows - 1));
    }

    private Vector2 Middle(int cell) => corner + new Vector2(cell % columns + 0.5f, cell / columns + 0.5f) * size;
}
