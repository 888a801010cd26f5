using System.Runtime.InteropServices;

namespace Quorel.Content;

public sealed partial class MeshBuilder
{
    /// <summary>One soft skin round several balls, of which the first lies round the frame's origin.</summary>
    /// <param name="balls">Each a centre and a radius.</param>
    /// <param name="sharpness">10 melts the balls into one lump, 40 leaves deep creases.</param>
    public void Skin(IReadOnlyList<Vector4> balls, float sharpness)
    {
        float size = balls.Max(static b => new Vector3(b.X, b.Y, b.Z).Length() + b.W);
        int pieces = Pieces(size, 12), rings = (pieces * 3 + 4) / 5;
        Sheet(rings + 1, pieces + 1, (ring, piece) =>
        {
            var way = Direction(360f * (piece % pieces) / pieces, 90 - 180f * ring / rings);
            return way * Reach(way);
        }, inside: Vector3.Zero, isClosed: true);

        // How far the skin is from the origin: a soft maximum of where the ray leaves each ball.
        float Reach(Vector3 way)
        {
            float sum = 0;
            foreach (var ball in balls)
            {
                var centre = new Vector3(ball.X, ball.Y, ball.Z);
                float along = Vector3.Dot(centre, way), depth = along * along - centre.LengthSquared() + ball.W * ball.W;
                if (depth < 0) continue;
                float exit = along + MathF.Sqrt(depth);
                if (exit > 0) sum += MathF.Exp(sharpness * exit / size);
            }
            return sum <= 0 ? size * 0.05f : MathF.Log(sum) / sharpness * size;
        }
    }

    /// <summary>A smooth sheet through a grid of places.</summary>
    /// <param name="rows">Number of rows of places.</param>
    /// <param name="columns">Number of places in a row.</param>
    /// <param name="place">Place by row and column.</param>
    /// <param name="inside">A point behind the sheet: it is seen from the other side.</param>
    /// <param name="isClosed">First and last column are the same seam.</param>
    /// <param name="uv">Place on the texture by row and column.</param>
    public void Sheet(int rows, int columns, Func<int, int, Vector3> place, Vector3 inside, bool isClosed = false,
        Func<int, int, Vector2>? uv = null)
    {
        int first = Mark;
        for (int row = 0; row < rows; row++)
        {
            for (int column = 0; column < columns; column++)
            {
                var at = place(row, column);
                Add(at, at - inside, uv?.Invoke(row, column) ?? default);
            }
        }
        Smooth(first, rows, columns, isClosed);
        Weave(first, rows, columns);
    }

    /// <summary>Gives a thin sheet that was added since a mark a second side.</summary>
    public void AddBack(int mark)
    {
        int count = Mark - mark;
        for (int i = 0; i < count; i++)
        {
            var corner = corners[mark + i];
            corner.Normal = -corner.Normal;
            corners.Add(corner);
        }
        var list = triangles[Material];
        for (int i = 0, end = list.Count; i < end; i += 3)
        {
            if (list[i] < mark) continue;
            list.Add(list[i] + count);
            list.Add(list[i + 2] + count);
            list.Add(list[i + 1] + count);
        }
    }

    /// <summary>
    /// Computes the normals of a grid from its triangles, seams and poles joined; the rough ones that it has say which side
    /// is out.
    /// </summary>
    private void Smooth(int first, int rows, int columns, bool isClosed)
    {
        var grid = CollectionsMarshal.AsSpan(corners).Slice(first, rows * columns);
        var normals = new Vector3[grid.Length];
        for (int row = 0; row < rows - 1; row++)
        {
            for (int column = 0; column < columns - 1; column++)
            {
                int a = row * columns + column, b = a + columns;
                Spread(grid, normals, a, b, b + 1);
                Spread(grid, normals, a, b + 1, a + 1);
            }
        }
        for (int row = 0; isClosed && row < rows; row++)
        {
            int left = row * columns, right = left + columns - 1;
            normals[left] = normals[right] = normals[left] + normals[right];
        }
        JoinPole(grid[..columns], normals.AsSpan(0, columns));
        JoinPole(grid[^columns..], normals.AsSpan(normals.Length - columns));

        float agreement = 0;
        for (int i = 0; i < grid.Length; i++) agreement += Vector3.Dot(Maths.Normalize(normals[i]), grid[i].Normal);
        for (int i = 0; i < grid.Length; i++)
        {
            float length = normals[i].Length();
            if (length > 1e-12f) grid[i].Normal = normals[i] / (agreement < 0 ? -length : length);
        }
    }

    private static void Spread(Span<Corner> grid, Vector3[] normals, int a, int b, int c)
    {
        var facing = Vector3.Cross(grid[b].Position - grid[a].Position, grid[c].Position - grid[a].Position);
        normals[a] += facing;
        normals[b] += facing;
        normals[c] += facing;
    }

    private static void JoinPole(Span<Corner> row, Span<Vector3> normals)
    {
        var sum = Vector3.Zero;
        for (int i = 0; i < row.Length; i++)
        {
            if (Vector3.DistanceSquared(row[i].Position, row[0].Position) > 1e-8f) return;
            sum += normals[i];
        }
        normals.Fill(sum);
    }
}
