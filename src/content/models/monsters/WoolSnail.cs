/*
 * Builds the snail as a Body node for the felt foot, with a Shell node for the wool and a Head
 * node hung from it. The eye stalks are in turn children of the head. The fixed centres wool and
 * head tie things together: threads, needles and sign are placed from the first, cheeks and mouth
 * from the second through On. Moving a centre takes these along, but not the stalks, the trailing
 * yarn or the node positions, which are written out.
 */
namespace Quorel.Content;

/// <summary>A felt snail that carries a ball of wool with two knitting needles in it; its eyes are buttons.</summary>
internal sealed class WoolSnail(Monster monster, Model model, Rig rig)
{
    private const float WoolRadius = 0.295f;
    private static readonly Vector3 wool = new(-0.02f, 0.4f, -0.14f), head = new(0, 0.36f, 0.37f),
        headRadii = new(0.215f, 0.19f, 0.19f);

    private readonly MeshBuilder shapes = model.Shapes;
    private readonly Colour body = monster.Body;

    public void Build()
    {
        var trunk = rig.Add(rig.Hips, "Body", new(0, 0.05f, 0));
        using (model.Carry(trunk)) Foot();
        using (rig.Carry(trunk, "Shell", new(0, 0.15f, -0.14f))) Wool();
        var face = rig.Add(trunk, "Head", new(0, 0.2f, 0.25f));
        using (model.Carry(face)) Head(face);
        // The last value has no case for a sign: a flame on the wool ends at about 0.675 + 0.336 =
        // 1.011, still under 1.02.
        rig.PlacePoints(new(0, 0.75f, 0), head + new Vector3(0, 0, 0.2f), 0.4f, 1.02f);
    }

    private void Foot()
    {
        shapes.Paint(body, 0.1f);
        // The foot widens from 0.05 at the tail to 0.148 at t = 0.4, where both branches agree, so
        // there is no step.
        shapes.Tube(Lines.Through(2, new(0, 0.07f, -0.5f), new(0, 0.09f, -0.3f), new(0, 0.115f, 0), new(0, 0.15f, 0.2f),
            new(0, 0.27f, 0.33f)),
            t => t < 0.4f ? 0.05f + 0.245f * t : 0.148f);
        shapes.Paint(body.Tinted(0.45f), 0.1f);
        shapes.Ring(new(0, 0.045f, -0.05f), 0.105f, 0.055f, 0.55f);
    }

    private void Head(ModelNode face)
    {
        shapes.Paint(body, 0.1f);
        shapes.Ball(head, headRadii, least: 20);
        for (int side = -1; side <= 1; side += 2)
        {
            using var stalk = rig.Carry(face, side > 0 ? "EyeR" : "EyeL", new(side * 0.08f, 0.48f, 0.38f));
            shapes.Paint(body, 0.1f);
            shapes.Tube([new(side * 0.08f, 0.48f, 0.38f), new(side * 0.105f, 0.58f, 0.4f), new(side * 0.125f, 0.655f, 0.425f)],
                0.034f);
            // The button sits just beyond the stalk's last point and inside the stalk's node, so
            // it moves with it.
            using var at = shapes.At(new(side * 0.13f, 0.69f, 0.43f), new(-8, side * 10, 0));
            // The eyes are an unlike pair: the one at -x is larger and has another colour.
            ButtonEye(side < 0 ? Paints.Card : Paints.Light, side < 0 ? 0.092f : 0.078f);
        }
        shapes.Paint(body.With(Paints.Coral, 0.6f), 0.1f);
        for (int side = -1; side <= 1; side += 2)
        {
            // The dome is turned by the same angle that places it, so the cheek faces outwards
            // from the head.
            shapes.Dome(On(side * 44, -2), new(2, side * 44, 0), new(0.042f, 0.029f, 0.012f), 10);
        }
        shapes.Paint(body.With(Paints.Ink, 0.8f), 0.1f, 0, 0);
        bool isSulky = monster.Mood is Mood.Sulky or Mood.Cross;
        // The middle is t = 0 and the ends are 21 degrees to either side. Sulky and cross go from
        // -4 degrees in the middle to -12 at the ends, a droop; the rest from -12 up to -3, a
        // smile. Lift 1.01 keeps the line just outside the felt.
        shapes.Tube(Lines.Sample(8, t => On(t * 21, isSulky ? -4 - 8 * t * t : -12 + 9 * t * t, 1.01f)), 0.0115f);
    }

    private void ButtonEye(Colour rim, float radius)
    {
        shapes.Paint(rim, 0.7f);
        // Turned spins its outline about y, so a quarter turn about x makes the button face z. The
        // outline steps down from the rim at 0.026 to a floor at 0.014, and the pupil is set just
        // above that floor, outside this frame.
        using (shapes.At(default, new(90, 0, 0)))
        {
            shapes.Turned([
                new(0, -0.022f), new(radius, -0.022f), new(radius, 0.026f), new(radius * 0.74f, 0.026f),
                new(radius * 0.68f, 0.014f), new(0, 0.014f)],
                0.01f, least: 16);
        }
        shapes.Paint(MonsterParts.EyeColour, 0.9f);
        shapes.Dome(new(0, -0.005f, 0.016f), default, new(radius * 0.42f, radius * 0.5f, 0.018f), 11);
        shapes.Paint(Colour.White, 0, 0.6f, 0);
        shapes.Dome(new Vector3(0.14f, 0.2f, 0) * radius + new Vector3(0, 0, 0.032f), default,
            new(radius * 0.13f, radius * 0.13f, 0.008f));
    }

    private void Wool()
    {
        var yarn = monster.Second;
        shapes.Paint(yarn, 0.05f);
        shapes.Ball(wool, WoolRadius);
        // The band number sets both roll and tint: 0, -40 and -80 degrees with 0.07, 0.14 and
        // 0.21.
        int band = 0;
        foreach (var (yaw, pitch) in new[] { (10f, 20f), (-40f, -65f), (35f, 75f) })
        {
            // Each band is five threads side by side on the ball.
            using var at = shapes.At(wool, new(pitch, yaw, -band * 40));
            for (int thread = -2; thread <= 2; thread++)
            {
                float y = thread * 0.062f;
                shapes.Paint(yarn.Tinted(0.07f * (band + 1)), 0.05f, 0, 0.04f);
                // A thread at height y follows the circle that the ball has there, lifted by
                // 0.004: 0.299 for the middle thread and 0.272 for the outer ones at 0.124. The
                // offset y must stay below WoolRadius, or the root is not a number.
                shapes.Ring(new(0, y, 0), MathF.Sqrt(WoolRadius * WoolRadius - y * y) + 0.004f, 0.026f);
            }
            band++;
        }
        shapes.Paint(yarn, 0.05f);
        // The loose end runs down to y = 0.02 and trails on the ground, but belongs to the Shell
        // node.
        shapes.Tube(Lines.Through(4, new(0.2f, 0.2f, -0.2f), new(0.32f, 0.05f, -0.16f), new(0.36f, 0.02f, 0.06f),
            new(0.47f, 0.02f, 0.15f),
            new(0.55f, 0.02f, 0.05f), new(0.47f, 0.02f, -0.03f)), 0.022f);
        for (int side = -1; side <= 1; side += 2)
        {
            using var needle = shapes.At(wool + new Vector3(0, 0.05f, -0.02f), new(-18, 0, side * 38));
            shapes.Paint(Paints.Wood.With(Paints.Paper, 0.4f), 0.6f);
            // Both needles lean from one point near the ball's centre. The rod starts 0.1 along,
            // hidden in the wool, and comes out on its way to 0.52.
            shapes.Rod(new(0, 0.1f, 0), new(0, 0.52f, 0), 0.017f);
            shapes.Paint(side < 0 ? Paints.Honey : Paints.Coral, 0.8f);
            shapes.Ball(new(0, 0.54f, 0), new Vector3(0.048f), least: 9);
        }
        if (monster.Sign != Sign.None)
            using (shapes.At(wool + new Vector3(0, WoolRadius - 0.02f, 0))) MonsterParts.Sign(shapes, monster.Sign);
    }

    /// <summary>A place on the head by angles round and above its middle.</summary>
    private static Vector3 On(float around, float above, float lift = 0.99f) =>
        head + MeshBuilder.Direction(around, above) * headRadii * lift;
}
