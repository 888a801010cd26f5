namespace Quorel.Engine;

/// <summary>The quads that show a sprite in a rectangle.</summary>
internal static class SpriteMesh
{
    /// <summary>The sprite's part of its texture: left, top, right, bottom, each 0 to 1 from the top left.</summary>
    public static Vector4 PartOf(Sprite sprite)
    {
        var texture = new Vector2(sprite.Texture.Width, sprite.Texture.Height);
        return new(
            new Vector2(sprite.X, sprite.Y) / texture,
            (sprite.X + sprite.Width) / texture.X, (sprite.Y + sprite.Height) / texture.Y);
    }

    public static void Add(GraphicMesh mesh, Sprite sprite, Vector2 min, Vector2 max, Colour colour)
    {
        var part = PartOf(sprite);
        if (sprite.Border == Vector4.Zero)
        {
            mesh.AddQuad(min, max, new(part.X, part.Y), new(part.Z, part.W), colour);
            return;
        }
        var (border, size) = (sprite.Border, max - min);
        // A band has no upper and lower edge that could keep its height apart from its ends, so all of it grows with the height.
        bool isBand = sprite.EdgesRepeat && border.Y + border.W == 0;
        float scale = isBand ? size.Y / sprite.Size.Y : 1;
        // Edges that don't fit shrink together.
        float across = Math.Min(scale, size.X / Math.Max(border.X + border.Z, 0.001f));
        float down = Math.Min(1, size.Y / Math.Max(border.Y + border.W, 0.001f));
        var inner = new Vector2(sprite.Width, sprite.Height) / sprite.Density
            - new Vector2(border.X + border.Z, border.Y + border.W);
        var uv = border * sprite.Density / new Vector4(
            sprite.Texture.Width, sprite.Texture.Height, sprite.Texture.Width, sprite.Texture.Height);

        ReadOnlySpan<float> x = [min.X, min.X + border.X * across, max.X - border.Z * across, max.X];
        ReadOnlySpan<float> y = [max.Y, max.Y - border.Y * down, min.Y + border.W * down, min.Y];
        ReadOnlySpan<float> u = [part.X, part.X + uv.X, part.Z - uv.Z, part.Z];
        ReadOnlySpan<float> v = [part.Y, part.Y + uv.Y, part.W - uv.W, part.W];
        for (int row = 0; row < 3; row++)
        {
            for (int column = 0; column < 3; column++)
            {
                float width = x[column + 1] - x[column], height = y[row] - y[row + 1];
                if (width <= 0 || height <= 0) continue;
                // Only the edges carry stitches; the middle is plain and stretches.
                int acrossTimes = sprite.EdgesRepeat && column == 1 && (row != 1 || isBand) ? Times(width, inner.X * scale) : 1;
                int downTimes = sprite.EdgesRepeat && row == 1 && column != 1 && !isBand ? Times(height, inner.Y) : 1;
                var step = new Vector2(width / acrossTimes, height / downTimes);
                for (int i = 0; i < acrossTimes * downTimes; i++)
                {
                    var topLeft = new Vector2(x[column] + i % acrossTimes * step.X, y[row] - i / acrossTimes * step.Y);
                    mesh.AddQuad(
                        new(topLeft.X, topLeft.Y - step.Y), new(topLeft.X + step.X, topLeft.Y),
                        new(u[column], v[row]), new(u[column + 1], v[row + 1]), colour);
                }
            }
        }
    }

    /// <summary>Takes away what lies beyond a part of the rectangle.</summary>
    public static void Cut(GraphicMesh mesh, Vector2 min, Vector2 max, float fill, FillFrom from)
    {
        Vector2 lowest = min, highest = max, size = (max - min) * fill;
        switch (from)
        {
            case FillFrom.Left: highest.X = min.X + size.X; break;
            case FillFrom.Right: lowest.X = max.X - size.X; break;
            case FillFrom.Bottom: highest.Y = min.Y + size.Y; break;
            case FillFrom.Top: lowest.Y = max.Y - size.Y; break;
        }
        var corners = mesh.Corners;
        int kept = 0;
        for (int i = 0; i < corners.Length; i += 4)
        {
            // Lower left and upper right.
            var (a, b) = (corners[i], corners[i + 2]);
            Vector2 low = Vector2.Max(a.Position, lowest), high = Vector2.Min(b.Position, highest);
            if (low.X >= high.X || low.Y >= high.Y) continue;
            var scale = (b.UV - a.UV) / (b.Position - a.Position);
            Vector2 lowUV = a.UV + (low - a.Position) * scale, highUV = a.UV + (high - a.Position) * scale;
            corners[kept++] = new(low, lowUV, a.Colour);
            corners[kept++] = new(new(low.X, high.Y), new(lowUV.X, highUV.Y), a.Colour);
            corners[kept++] = new(high, highUV, a.Colour);
            corners[kept++] = new(new(high.X, low.Y), new(highUV.X, lowUV.Y), a.Colour);
        }
        mesh.Shorten(kept);
    }

    /// <summary>How often a piece repeats on a stretch, so that whole pieces fill it.</summary>
    private static int Times(float length, float piece) => piece > 0 ? Math.Max(1, (int)MathF.Round(length / piece)) : 1;
}
