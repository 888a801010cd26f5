namespace Quorel.Content;

/// <summary>
/// The empty room of a doll's house: a square floor, the two walls at its back and a landing at the front, where those who come
/// in stand. It has the materials "floor" and "wallpaper", which the game papers. One of its corners looks at the camera.
/// </summary>
internal sealed class RoomShell
{
    /// <summary>Papers repeat after so many units.</summary>
    private const float PaperSize = 2;

    private const float Thickness = 0.14f, SlabDepth = 0.2f, LandingWidth = 1.6f;

    /// <summary>Edge of the pieces of which floor and walls consist, so that they can be shaded.</summary>
    private const float Piece = 0.25f;

    /// <summary>How bright the left wall and what hangs on it are of their own.</summary>
    public const float LeftGlow = 0.35f;

    private MeshBuilder shapes = null!;
    private float half;

    /// <summary>Cells a side, as many as the grid has.</summary>
    public int Cells { get; set; } = 10;

    public float Height { get; set; } = 2.6f;

    /// <summary>How far the landing reaches from the room's middle.</summary>
    public float Landing { get; set; } = 3.9f;

    public Colour Wood { get; set; } = Paints.Wood.With(Paints.Paper, 0.3f);

    /// <summary>The walls where they are cut through, and outside.</summary>
    public Colour Plaster { get; set; } = Paints.Paper;

    public Colour Mat { get; set; } = Paints.Coral;

    /// <summary>What hangs and lies there until somebody chooses papers.</summary>
    public string Floor { get; set; } = "furniture/honey-boards";

    public string Wallpaper { get; set; } = "furniture/oat-stripes";

    public void Build(Model model)
    {
        shapes = model.Shapes;
        half = Cells * FurnitureRow.Cell / 2;
        model.HasTones = false;
        model.Shadow = GroundShadow.None;
        model.Materials["floor"] = Floor;
        model.Materials["wallpaper"] = Wallpaper;
        using var turned = shapes.At(default, new(0, RoomView.Corner, 0));

        LayFloor();
        HangPaper(to: new(half, 0, -half), along: -Vector3.UnitZ);
        HangPaper(to: new(-half, 0, -half), along: -Vector3.UnitX);
        BuildWalls();
        BuildLanding();
    }

    private void LayFloor()
    {
        int count = (int)MathF.Round(half * 2 / Piece) + 1;
        shapes.Paint(Colour.White, 0.12f, vary: 0);
        shapes.Material = "floor";
        int mark = shapes.Mark;
        shapes.Sheet(count, count, (row, column) => new(half - column * Piece, 0, row * Piece - half), new(0, -100, 0),
            uv: (row, column) => new(column * Piece / PaperSize, -row * Piece / PaperSize));
        shapes.Material = "";
        // Little light comes into the corners.
        for (int i = 0; i < count * count; i++)
            shapes.Corners[mark + i].Colour *= Shade(i % count * Piece) * Shade(i / count * Piece);
    }

    /// <summary>A wall's paper, from left to right up to a corner.</summary>
    private void HangPaper(Vector3 to, Vector3 along)
    {
        int columns = (int)MathF.Round(half * 2 / Piece) + 1, rows = (int)MathF.Ceiling(Height / Piece) + 1;
        float Up(int row) => MathF.Min(row * Piece, Height);
        // The left wall would lie in the shade, but rooms are full of light.
        bool isLeft = along.Z < 0;
        shapes.Paint(Colour.White, 0.03f, isLeft ? LeftGlow : 0, vary: 0);
        shapes.Material = "wallpaper";
        int mark = shapes.Mark;
        shapes.Sheet(rows, columns, (row, column) => to - along * (half * 2 - column * Piece) + Vector3.UnitY * Up(row), to * 100,
            uv: (row, column) => new(column * Piece / PaperSize, Up(row) / PaperSize));
        shapes.Material = "";
        for (int i = 0; i < rows * columns; i++)
        {
            int column = isLeft ? columns - 1 - i % columns : i % columns;
            shapes.Corners[mark + i].Colour *= Shade(Up(i / columns)) * Shade(column * Piece);
        }
    }

    /// <summary>What remains of the light so far from where two surfaces meet.</summary>
    private static float Shade(float distance) => 0.82f + 0.18f * Lines.Slope(-0.1f, 0.8f, distance);

    private void BuildWalls()
    {
        float length = half * 2 + Thickness, middle = Thickness / 2;
        foreach (bool isLeft in (bool[])[true, false])
        {
            // Built as the right wall, which looks along z; the left one is its mirror image.
            using var side = shapes.In(isLeft ? new Matrix4x4(0, 0, -1, 0, 0, 1, 0, 0, -1, 0, 0, 0, 0, 0, 0, 1) : Matrix4x4.Identity);
            shapes.Paint(Plaster, 0.05f, vary: 0);
            shapes.Box(new(middle, Height / 2 - SlabDepth / 2, -half - Thickness / 2 - 0.005f),
                new(length, Height + SlabDepth, Thickness), 0.01f);
            shapes.Paint(Wood, 0.3f);
            shapes.Box(new(0, 0.075f, -half + 0.012f), new(half * 2, 0.15f, 0.035f), 0.012f);
            shapes.Box(new(middle, Height, -half - Thickness / 2), new(length + 0.06f, 0.09f, Thickness + 0.08f), 0.03f);
        }
        shapes.Post(new(half - 0.015f, 0, -half + 0.015f), 0.045f, Height, bevel: 0.005f);
    }

    private void BuildLanding()
    {
        shapes.Paint(Wood.Shaded(0.08f), 0.3f);
        shapes.Box(new(0, -SlabDepth / 2 - 0.004f, 0), new(half * 2 + 0.04f, SlabDepth, half * 2 + 0.04f), 0.03f);
        float depth = Landing - half, middle = half + depth / 2;
        shapes.Paint(Wood.Tinted(0.12f), 0.3f);
        shapes.Box(new(0, -SlabDepth / 2 - 0.004f, middle), new(LandingWidth, SlabDepth, depth + 0.04f), 0.04f);
        shapes.Paint(Mat, 0.02f);
        shapes.Box(new(0, 0.01f, middle), new(LandingWidth * 0.72f, 0.03f, depth * 0.62f), 0.015f);
        shapes.Paint(Mat.Tinted(0.6f), 0.02f);
        for (int end = -1; end <= 1; end += 2)
            shapes.Box(new(end * LandingWidth * 0.28f, 0.014f, middle), new(0.07f, 0.03f, depth * 0.6f), 0.01f);
    }
}
