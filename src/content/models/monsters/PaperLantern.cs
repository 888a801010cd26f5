/*
 * Builds the lantern as a Body node on the hips, with handle, arms and eyes hung from it, and a
 * fringe hung from the hips beside it. Build opens one tilted frame at foot that lasts to its end,
 * so shapes are given relative to foot. Node positions are not, and add foot themselves. The two
 * must be changed together, or a part will turn about a point away from its shape.
 */
namespace Quorel.Content;

/// <summary>A ribbed paper lantern that walks on its fringe and waves its arms.</summary>
internal sealed class PaperLantern(Monster monster, Model model, Rig rig)
{
    private static readonly Vector3 foot = new(0, 0.2f, 0);
    private static readonly Vector3 tilt = new(0, 0, 5);

    private readonly MeshBuilder shapes = model.Shapes;
    private readonly Colour paper = monster.Body, wood = monster.Second;

    public void Build()
    {
        var trunk = rig.Add(rig.Hips, "Body", foot);
        using var frame = shapes.At(foot, tilt);
        using (model.Carry(trunk))
        {
            Paper();
            shapes.Paint(wood, 0.5f);
            shapes.Post(default, 0.18f, 0.07f, 0.2f, 0.02f);
            shapes.Post(new(0, 0.58f, 0), 0.2f, 0.07f, 0.17f, 0.02f);
            Face(trunk);
        }
        using (rig.Carry(trunk, "Handle", foot + new Vector3(0, 0.64f, 0)))
        {
            shapes.Paint(wood, 0.5f);
            MonsterParts.Bow(shapes, new(0, 0.64f, 0), 0.12f, 0.12f, 0.014f);
            // The sign is drawn while the Handle node is carried, so it moves with the handle and
            // not with the paper alone.
            if (monster.Sign != Sign.None) using (shapes.At(new(0, 0.64f, 0))) MonsterParts.Sign(shapes, monster.Sign);
        }
        // The fringe hangs from the hips, so moving the Body node leaves it where it is.
        using (rig.Carry(rig.Hips, "Fringe", foot)) Fringe();
        for (int side = -1; side <= 1; side += 2)
        {
            using var arm = rig.Carry(trunk, side > 0 ? "ArmR" : "ArmL", foot + new Vector3(side * 0.32f, 0.3f, 0.02f));
            shapes.Paint(wood, 0.2f);
            // The arm thickens from 0.024 at the shoulder to 0.042 at the hand.
            shapes.Tube(Lines.Through(3, new(side * 0.32f, 0.3f, 0.02f), new(side * 0.43f, 0.28f, 0.06f),
                new(side * 0.46f, 0.38f, 0.09f)),
                t => 0.024f + 0.018f * t);
        }
        // The second point is the right hand's end, (0.46, 0.38, 0.09), raised by foot's 0.2. The
        // last value grows with a sign: a flame's tip reaches about 0.2 + 0.64 + 0.336 = 1.176.
        rig.PlacePoints(new(0, 0.9f, 0), new(0.46f, 0.58f, 0.09f), 0.36f, monster.Sign == Sign.None ? 1 : 1.2f);
    }

    /// <summary>Eight ribs between two wooden rings, lit from inside.</summary>
    private void Paper()
    {
        // 32 steps give four points to a rib, where the cosine is 1, 0, -1, 0. With only 8 steps
        // each point would fall on a crest and the ribs would vanish.
        const int steps = 32, ribs = 8;
        var profile = new PathPoint[steps + 1];
        for (int i = 0; i <= steps; i++)
        {
            float t = i / (float)steps;
            // The angle runs from 0.06 to 0.94 of a half turn, which keeps the sine above zero for
            // the fractional power and the ends open: radius about 0.22 at both ends and 0.34 in
            // the middle.
            float belly = 0.17f + 0.17f * MathF.Pow(MathF.Sin(MathF.PI * (0.06f + 0.88f * t)), 0.75f);
            profile[i] = new(belly + 0.009f * MathF.Cos(t * MathF.Tau * ribs), 0.05f + 0.55f * t, -1);
        }
        shapes.Paint(paper, 0.15f, 0.28f);
        shapes.Turned([.. profile, new(0.12f, 0.61f)]);
    }

    private void Face(ModelNode trunk)
    {
        const float apart = 0.115f, height = 0.36f, front = 0.325f;
        var place = foot + new Vector3(0, height, front);
        using (rig.Carry(trunk, "Eyes", place))
        {
            shapes.Paint(MonsterParts.EyeColour, 0.9f);
            if (monster.Mood == Mood.Winking)
            {
                // Winking keeps the +x eye open and arches a bow for the other.
                shapes.Dome(new(apart, height, front), default, new(0.036f, 0.05f, 0.02f), 12);
                MonsterParts.Bow(shapes, new(-apart, height - 0.01f, front + 0.003f), 0.042f, 0.02f, 0.011f);
            }
            else
            {
                using (shapes.At(new(0, height, front))) MonsterParts.Eyes(shapes, apart, 0.037f);
            }
        }
        // The shut eyes are built at the same place but start inactive, so the two pairs don't
        // show together at first.
        using (rig.Carry(trunk, "EyesShut", place, isActive: false))
        {
            using (shapes.At(new(0, height, front))) MonsterParts.ShutEyes(shapes, apart, 0.037f);
        }
        // The brows are drawn outside both eye nodes and belong to the Body, so swapping the eyes
        // leaves them in place.
        if (monster.Mood == Mood.Cross)
        {
            using (shapes.At(new(0, height, front))) MonsterParts.CrossBrows(shapes, apart, 0.034f, wood);
        }
        shapes.Paint(Paints.Coral.With(Paints.Ink, 0.45f));
        shapes.Dome(new(0, 0.275f, front + 0.003f), default, new(0.026f, monster.Mood == Mood.Winking ? 0.02f : 0.034f, 0.014f),
            10);
        shapes.Paint(paper.With(Paints.Coral, 0.6f), 0.1f, 0.2f);
        for (int side = -1; side <= 1; side += 2)
        {
            shapes.Dome(new(side * 0.205f, 0.285f, 0.275f), new(0, side * 38, 0), new(0.04f, 0.026f, 0.01f), 10);
        }
    }

    private void Fringe()
    {
        for (int i = -2; i <= 2; i++)
        {
            // SinCos gives the sine first, so i = 0 points along z. Steps of 0.62 radians spread
            // five strips from about -71 to 71 degrees round the front.
            var (x, z) = MathF.SinCos(i * 0.62f);
            shapes.Paint(i % 2 == 0 ? wood : paper, 0.1f, 0.1f);
            // The bit test is 1 for odd i, negative ones too, so strips -1 and 1 end at -0.16 and
            // the others at -0.14.
            shapes.Tube(Lines.Through(2, new(x * 0.12f, 0, z * 0.12f - 0.03f), new(x * 0.14f, -0.07f, z * 0.14f - 0.03f),
                new(x * 0.12f - 0.02f, -0.14f - 0.02f * (i & 1), z * 0.13f - 0.03f)), 0.022f);
        }
    }
}
