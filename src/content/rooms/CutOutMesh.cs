namespace Quorel.Content;

/// <summary>What a cut-out picture is glued on. A folded screen runs along the two front edges of what it shows.</summary>
internal enum CutOutBack { Screen, Floor, LeftWall, RightWall }

/// <summary>
/// The mesh of a cut-out picture. Seen by the room's camera it is a flat rectangle; in depth it follows what the picture is glued
/// on, so that villagers stand rightly before, beside and behind it. Its origin is the near corner of what stands or lies, the
/// middle of what hangs.
/// </summary>
internal static class CutOutMesh
{
    /// <summary>Keeps a picture before the surface on which it lies.</summary>
    private const float Gap = 0.012f;

    /// <param name="name">The mesh's name.</param>
    /// <param name="material">The material with the texture.</param>
    /// <param name="view">Where the picture is seen.</param>
    /// <param name="uv">Where its upper left corner lies on the texture, and its size there.</param>
    /// <param name="back">What the picture is glued on.</param>
    public static Mesh Make(string name, string material, ViewBox view, Vector4 uv, CutOutBack back)
    {
        List<List<Vector2>> pieces = [[view.Min, new(view.Min.X, view.Max.Y), view.Max, new(view.Max.X, view.Min.Y)]];
        if (back == CutOutBack.Screen)
        {
            // It is folded upright over the near corner, and along the lower edges, before which it lies on the floor.
            foreach (var fold in (ReadOnlySpan<Vector2>)[Vector2.UnitX, new(-0.5f, 1), new(0.5f, 1)])
                pieces = [.. pieces.SelectMany(p => new[] { Side(p, fold), Side(p, -fold) }).Where(static p => p.Count > 2)];
        }
        var vertices = new List<MeshVertex>();
        var indices = new List<int>();
        foreach (var piece in pieces)
        {
            for (int i = 2; i < piece.Count; i++) indices.AddRange([vertices.Count, vertices.Count + i - 1, vertices.Count + i]);
            foreach (var place in piece)
            {
                var share = new Vector2(view.Max.X - place.X, view.Max.Y - place.Y) / view.Size;
                vertices.Add(new MeshVertex
                {
                    Position = new(place, Depth(place, back) + Gap),
                    Normal = Vector3.UnitZ,
                    UV = new(uv.X + share.X * uv.Z, 1 - uv.Y - share.Y * uv.W),
                    Colour = uint.MaxValue,
                });
            }
        }
        return new Mesh(name, [.. vertices], [.. indices], [new(material, 0, indices.Count)]);
    }

    private static float Depth(Vector2 place, CutOutBack back)
    {
        float across = 1.1547005f * place.X, upright = 0.5773503f * place.Y, floor = -1.7320508f * place.Y;
        return back switch
        {
            CutOutBack.LeftWall => upright + across,
            CutOutBack.RightWall => upright - across,
            CutOutBack.Screen when place.Y > MathF.Abs(place.X) / 2 => upright - MathF.Abs(across),
            _ => floor,
        };
    }

    /// <summary>The part of a polygon that lies on the side to which a direction points from the origin.</summary>
    private static List<Vector2> Side(List<Vector2> polygon, Vector2 direction)
    {
        var kept = new List<Vector2>();
        for (int i = 0; i < polygon.Count; i++)
        {
            Vector2 from = polygon[i], to = polygon[(i + 1) % polygon.Count];
            float a = Vector2.Dot(from, direction), b = Vector2.Dot(to, direction);
            if (a >= 0) kept.Add(from);
            if (a < 0 != b < 0) kept.Add(Vector2.Lerp(from, to, a / (a - b)));
        }
        return kept;
    }
}
