/*
 * Maps element names to actions that read a shape's attributes, with defaults, and draw it into a
 * MeshBuilder. ModelReader.AddShape first sets paint and material and opens a frame from "at" and
 * "turn", so shapes are drawn round the origin and need not read these. After the action the
 * reader calls CheckAllAsked, so an action has to ask for each attribute it supports. Cloth is
 * drawn here; the other actions pass their values on to the builder or to classes such as Meadow
 * and HexPad.
 */
namespace Quorel.Content;

/// <summary>
/// The plain shapes that a model's source can name, with their attributes. Paint, place and turn are common to all.
/// </summary>
internal static class ModelShapes
{
    /// <summary>
    /// Keys are matched by exact case and have to start with a small letter, since the reader takes
    /// capitalised elements for components before it looks here.
    /// </summary>
    private static readonly Dictionary<string, Action<MeshBuilder, ModelAttributes>> shapes = new()
    {
        ["box"] = (s, a) => s.Box(default, a.Vector("size", Vector3.One), a.Number("bevel", 0.02f)),
        ["picture-box"] = (s, a) => s.PictureBox(default, a.Vector("size", Vector3.One), a.Number("bevel", 0.02f)),
        ["ball"] = (s, a) => s.Ball(default, a.Vector("radius", Vector3.One), a.Count("least", 5)),
        ["ring"] = (s, a) => s.Ring(default, a.Number("radius", 1), a.Number("thickness", 0.1f), a.Number("height", 1)),
        ["post"] = (s, a) =>
            s.Post(default, a.Number("radius", 0.1f), a.Number("height", 1), a.Number("top", -1), a.Number("bevel", 0.01f)),
        ["cone"] = (s, a) => s.Cone(default, a.Number("radius", 0.1f), a.Number("height", 1), a.Number("bevel", 0.02f)),
        ["turned"] = (s, a) =>
        {
            // Waves round the axis may fade towards a height, as those of roots do.
            int waves = a.Count("waves", 0);
            // Both are asked for even when there are no waves, so that a source which names them
            // without "waves" has still had them read.
            float depth = a.Number("depth", 0.07f), fade = a.Number("fade", 0);
            // Gives a factor round 1 for an angle and a height. With depth 0.07 and fade 0.5, a
            // wave value of 1 at height 0.25 gives 1 + 0.07 * 0.5 = 1.035; from height 0.5 upwards
            // the factor is 1. A fade of 0 keeps the waves at full depth and avoids the division.
            Func<float, float, float>? swell = waves == 0 ? null : (around, height) =>
                1 + depth * Lines.Wave(around, waves) * (fade > 0 ? Math.Clamp(1 - height / fade, 0, 1) : 1);
            // The last argument rises by six for each wave, so 5 waves pass 30, while none or one
            // pass 6.
            s.Turned(a.Path("profile", 2), a.Number("round", 0.03f), a.Number("from", 0), a.Number("to", 360), swell,
                Math.Max(6, waves * 6));
        },
        ["rod"] = (s, a) =>
            s.Rod(a.Vector("from"), a.Vector("to", Vector3.UnitY), a.Number("radius", 0.02f), a.Number("end", -1)),
        ["tube"] = (s, a) =>
        {
            // The radius is read first because it is the default for "end": a tube without "end"
            // keeps one thickness.
            float start = a.Number("radius", 0.02f), end = a.Number("end", start);
            var way = a.Places("points", 2);
            // Unless "smooth" is false, the points go through Lines.Through first. The radius runs
            // evenly with t: from 0.02 to 0.01 it is 0.015 at t = 0.5.
            s.Tube(a.Flag("smooth", true) ? Lines.Through(4, way) : way, t => float.Lerp(start, end, t));
        },
        ["outline"] = (s, a) =>
            s.Outline(a.Path("points", 3), a.Number("depth", 0.1f), a.Number("bevel", 0.02f), a.Number("round", 0.02f)),
        ["star"] = (s, a) => s.Outline(
            MeshBuilder.Star(a.Number("radius", 0.1f), a.Number("inner", 0.05f), a.Count("tips", 5)),
            a.Number("depth", 0.02f), a.Number("bevel", 0.006f), a.Number("round", 0.008f)),
        ["arch"] = (s, a) => s.Outline(
            MeshBuilder.Arch(a.Number("width", 0.3f), a.Number("height", 0.5f)), a.Number("depth", 0.05f),
                a.Number("bevel", 0.012f), 0),
        ["skin"] = (s, a) => s.Skin(a.Balls("balls"), a.Number("sharpness", 18)),
        ["picture"] = (s, a) =>
            s.Picture(a.Number("width", 1), a.Number("height", 1), a.Number("repeat-x", 1), a.Number("repeat-y", 1)),
        ["tuft"] = (s, a) => Meadow.Tuft(s, default, a.Colour("colour", Paints.Leaf), a.Number("size", 1)),
        ["flower"] = (s, a) => Meadow.Flower(s, default, a.Number("radius", 0.035f), a.Colour("colour", Paints.Card)),
        ["cloth"] = (s, a) => Cloth(s, a.Number("width", 0.2f), a.Number("height", 0.25f)),
        ["pad"] = (s, a) => HexPad.Build(s, a.Colour("stitches", Paints.Card)),
        ["pagoda-roof"] = (s, a) => PagodaRoof.Build(s, a.Number("size", 1)),
        ["door"] = (s, a) => HouseParts.Door(
            s, default, a.Colour("door", Paints.Leaf), a.Colour("frame", Paints.Wood), a.Number("width", 0.28f),
            a.Number("height", 0.47f)),
        ["window"] = (s, a) => HouseParts.Window(
            s, default, a.Number("width", 0.2f), a.Number("height", 0.2f), null,
            a.Has("flowers") ? a.Colour("flowers", default) : null),
        ["round-window"] = (s, a) => HouseParts.RoundWindow(s, default, a.Number("width", 0.17f)),
        ["chimney"] = (s, _) => HouseParts.Chimney(s, default),
        ["turret"] = (s, a) => Turret.Build(
            s, a.Number("height", 0.8f), a.Colour("roof", Paints.Coral), a.Colour("wall", Paints.Paper),
            a.Colour("beams", Paints.Wood), a.Colour("pennant", Paints.Leaf)),
    };

    public static IEnumerable<string> Names => shapes.Keys;

    /// <summary>
    /// Gives null for an unknown name, which the reader reports together with the known ones.
    /// </summary>
    public static Action<MeshBuilder, ModelAttributes>? Find(string name) => shapes.GetValueOrDefault(name);

    /// <summary>A piece of washing that hangs from the frame's origin and moves in the wind.</summary>
    private static void Cloth(MeshBuilder shapes, float width, float height)
    {
        // Taken before the sheet, so that AddBack below starts at the cloth's first corner.
        int mark = shapes.Mark;
        shapes.Sheet(5, 7, (row, column) =>
        {
            // The divisors are one less than the 5 rows and 7 columns, so down runs from 0 to 1
            // and across from -0.5 to 0.5. Change them together with the counts.
            float down = row / 4f, across = column / 6f - 0.5f;
            // Both terms are 0 at the top edge, which thus stays straight under the pegs. At the
            // hem the cloth stands 0.14 forward, give or take a ripple of 0.02. The width shifts
            // the ripple's phase, so cloths of different widths don't fold alike.
            float wave = 0.02f * MathF.Sin(column * 1.9f + width * 40) * down + 0.035f * down * down * 4;
            return new(across * width * (1 + 0.08f * down), -height * down, wave);
        }, inside: new(0, 0, -1));
        // Has to come before the pegs, which are closed boxes and would otherwise lie behind the
        // mark too.
        shapes.AddBack(mark);
        // Two pegs, at 0.4 of the width to either side: for a width of 0.2 at x = -0.08 and 0.08.
        for (int side = -1; side <= 1; side += 2)
        {
            shapes.Paint(Paints.Wood);
            shapes.Box(new(side * width * 0.4f, 0.005f, 0), new(0.018f, 0.05f, 0.03f), 0.004f);
        }
    }
}
