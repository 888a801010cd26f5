namespace Quorel.Content;

public sealed partial class MeshBuilder
{
    /// <summary>A box with soft edges that catch the light.</summary>
    public void Box(Vector3 centre, Vector3 size, float bevel = 0.02f)
    {
        bevel = MathF.Min(bevel, MathF.Min(size.X, MathF.Min(size.Y, size.Z)) / 2);
        if (Pixels(bevel) < 9) SlimBox(centre, size / 2, bevel);
        else SoftBox(centre, size / 2, bevel, ArcSteps(bevel));
    }

    /// <summary>
    /// A soft box that shows a picture of 3 by 2 fields, one a side, so that opposite sides sum up to 7: the upper row has
    /// 1 top, 2 front (+z), 3 -x, the lower one 4 +x, 5 back, 6 bottom.
    /// </summary>
    public void PictureBox(Vector3 centre, Vector3 size, float bevel) => SoftBox(centre, size / 2, bevel, ArcSteps(bevel), true);

    /// <summary>
    /// 24 corners and 44 triangles: each face is flat between its four inset corners; edges and tips run from one face's
    /// normal to the next.
    /// </summary>
    private void SlimBox(Vector3 centre, Vector3 half, float bevel)
    {
        bool isSharp = Pixels(bevel) < 0.8f;
        Span<int> corner = stackalloc int[24]; // by axis * 8 + signs of x, y and z as bits
        for (int axis = 0; axis < 3; axis++)
        {
            for (int signs = 0; signs < 8; signs++)
            {
                var side = new Vector3((signs & 1) == 0 ? -1 : 1, (signs & 2) == 0 ? -1 : 1, (signs & 4) == 0 ? -1 : 1);
                var inset = isSharp ? half : half - new Vector3(bevel);
                inset[axis] = half[axis];
                var normal = Vector3.Zero;
                normal[axis] = side[axis];
                corner[axis * 8 + signs] = Add(centre + inset * side, normal);
            }
        }
        for (int axis = 0; axis < 3; axis++)
        {
            int next = (axis + 1) % 3, own = 1 << axis, u = 1 << next, v = 1 << (axis + 2) % 3;
            for (int side = 0; side <= own; side += own)
            {
                int face = axis * 8 + side;
                Quad(corner[face], corner[face + u], corner[face + u + v], corner[face + v]);
            }
            if (isSharp) continue;
            int other = (axis + 2) % 3;
            for (int edge = 0; edge < 4; edge++)
            {
                int at = (edge & 1) * u + (edge >> 1) * v;
                Quad(corner[next * 8 + at], corner[next * 8 + at + own], corner[other * 8 + at + own], corner[other * 8 + at]);
            }
        }
        if (isSharp) return;
        for (int signs = 0; signs < 8; signs++) Triangle(corner[signs], corner[8 + signs], corner[16 + signs]);
    }

    /// <summary>Six faces that each bend over to the middle of the edges round them.</summary>
    private void SoftBox(Vector3 centre, Vector3 half, float bevel, int steps, bool hasPicture = false)
    {
        for (int face = 0; face < 6; face++)
        {
            int axis = face / 2, across = (axis + 1) % 3, along = (axis + 2) % 3;
            float side = face % 2 == 0 ? 1 : -1;
            int columns = 2 * steps + 2, first = Mark;
            for (int row = 0; row < columns; row++)
            {
                for (int column = 0; column < columns; column++)
                {
                    var (flatU, leanU) = Rib(half[across] - bevel, row, steps);
                    var (flatV, leanV) = Rib(half[along] - bevel, column, steps);
                    var normal = Vector3.Normalize(Directed(axis, across, along, side, leanU, leanV));
                    var flat = Directed(axis, across, along, side * (half[axis] - bevel), flatU, flatV);
                    var place = flat + normal * bevel;
                    Add(centre + place, normal, hasPicture ? PictureField(axis, side, place / half) : default);
                }
            }
            Weave(first, columns, columns);
        }
    }

    /// <summary>Where a face's rib lies, and how far its normal leans: from 45 degrees at the edge to none inside.</summary>
    private static (float Place, float Lean) Rib(float inset, int index, int steps) => index <= steps
        ? (-inset, -MathF.Tan(MathF.PI / 4 * (steps - index) / steps))
        : (inset, MathF.Tan(MathF.PI / 4 * (index - steps - 1) / steps));

    private static Vector3 Directed(int axis, int across, int along, float own, float u, float v)
    {
        var result = Vector3.Zero;
        result[axis] = own;
        result[across] = u;
        result[along] = v;
        return result;
    }

    /// <summary>The field of a side as seen from outside, upright; the top as seen from the front.</summary>
    private static Vector2 PictureField(int axis, float side, Vector3 place)
    {
        var (column, row, x, y) = (axis, side > 0) switch
        {
            (1, true) => (0, 1, -place.X, -place.Z),
            (2, true) => (1, 1, -place.X, place.Y),
            (0, false) => (2, 1, -place.Z, place.Y),
            (0, true) => (0, 0, place.Z, place.Y),
            (2, false) => (1, 0, place.X, place.Y),
            _ => (2, 0, -place.X, place.Z),
        };
        return new((column + (x + 1) / 2) / 3, (row + (y + 1) / 2) / 2);
    }
}
