/*
 * Melts four balls into one skin, shades it from dark at the foot to light at the top, then sets
 * seven small balls on its front if Flowers has a colour. They come after Tint, so they keep their
 * own colours.
 */
namespace Quorel.Content;

/// <summary>A low bush of felt, with or without flowers.</summary>
public sealed class Bush
{
    public Colour Colour { get; set; } = Paints.Leaf.With(Paints.DeepLeaf, 0.2f);

    public Colour? Flowers { get; set; }

    public float Width { get; set; } = 1;

    public void Build(Model model)
    {
        var shapes = model.Shapes;
        int mark = shapes.Mark;
        shapes.Paint(Colour, 0.05f);
        using (shapes.At(new(0, 0.1f, 0)))
        {
            shapes.Skin([
                new(0, 0, 0, 0.17f), new(0.16f * Width, -0.02f, 0.02f, 0.13f), new(-0.16f * Width, -0.01f, 0.01f, 0.14f),
                new(0.03f, -0.03f, 0.1f, 0.11f)], 18);
        }
        shapes.Tint(mark, 0, 0.3f, new(0.72f, 0.8f, 0.84f), new(1.14f, 1.1f, 1));
        if (Flowers is not { } petals) return;
        for (int i = 0; i < 7; i++)
        {
            // Angles in radians from -1.3 to 1.28, left to right across the front; the remainders
            // below vary height and depth without chance.
            float around = -1.3f + i * 0.43f;
            shapes.Paint(i % 3 == 2 ? Paints.Card : petals, 0.2f);
            shapes.Ball(new(
                MathF.Sin(around) * 0.2f * Width + 0.02f * (i % 2), 0.13f + 0.05f * (i * 5 % 3),
                0.13f + 0.04f * MathF.Cos(around * 2) - 0.02f * (i % 3)), new Vector3(0.027f), least: 6);
        }
    }
}
