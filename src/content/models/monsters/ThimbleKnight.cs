/*
 * Builds the knight from two legs on the hips and a Body node that carries the nut and face, with
 * the arms and the cap as its children. The Body node is made before the parts that hang from it.
 * Shapes are given in the figure's frame, not relative to their node, so a joint's position
 * appears both in the node and in the shapes drawn for it. The lance hangs from the right arm and
 * follows it.
 */
namespace Quorel.Content;

/// <summary>A hazelnut under a thimble, with a darning needle for a lance.</summary>
internal sealed class ThimbleKnight(Monster monster, Model model, Rig rig)
{
    private const float EyeHeight = 0.335f;

    private readonly MeshBuilder shapes = model.Shapes;
    private readonly Colour body = monster.Body, cap = monster.Second;

    public void Build()
    {
        for (int side = -1; side <= 1; side += 2)
        {
            using var foot = rig.Carry(rig.Hips, side > 0 ? "LegR" : "LegL", new(side * 0.13f, 0.1f, 0.03f));
            shapes.Paint(body.Shaded(0.35f), 0.4f);
            shapes.Ball(new(side * 0.13f, 0.05f, 0.06f), new Vector3(0.09f, 0.055f, 0.12f), least: 9);
        }
        var trunk = rig.Add(rig.Hips, "Body", new(0, 0.06f, 0));
        using (model.Carry(trunk))
        {
            Nut();
            Face(trunk);
        }
        Arm(trunk, 1);
        Arm(trunk, -1);
        using (rig.Carry(trunk, "Cap", new(0, 0.47f, -0.02f))) Thimble();
        // The second point repeats the right hand's place in Arm and should move with it. The last
        // value leaves room above the cap for a sign.
        rig.PlacePoints(new(0, 0.88f, 0), new(0.42f, 0.26f, 0.15f), 0.35f, monster.Sign == Sign.None ? 0.95f : 1.25f);
    }

    private void Nut()
    {
        shapes.Paint(body, 0.6f);
        shapes.Turned([new(0, 0.05f), new(0.2f, 0.07f), new(0.335f, 0.28f), new(0.3f, 0.56f), new(0, 0.6f)], 0.16f);
        shapes.Paint(body.Tinted(0.5f), 0.3f);
        // This shell is slightly wider than the nut at the same heights, so it lies over it. Only
        // points above y = 0.2 get the wave, which scallops the upper edge and leaves the base
        // round.
        shapes.Turned([new(0.05f, 0.052f), new(0.215f, 0.075f), new(0.325f, 0.225f), new(0.3f, 0.232f)], 0.07f,
            swell: static (around, y) => y > 0.2f ? 1 + 0.012f * Lines.Wave(around, 9) : 1.012f, least: 36);
    }

    private void Face(ModelNode trunk)
    {
        var eyes = new Vector3(0, EyeHeight, 0.312f);
        using (rig.Carry(trunk, "Eyes", eyes))
        {
            using var at = shapes.At(eyes);
            MonsterParts.Eyes(shapes, 0.115f, 0.037f);
        }
        using (rig.Carry(trunk, "EyesShut", eyes, isActive: false))
        {
            using var at = shapes.At(eyes);
            MonsterParts.ShutEyes(shapes, 0.115f, 0.037f);
        }
        using (shapes.At(eyes))
        {
            if (monster.Mood == Mood.Cross) MonsterParts.CrossBrows(shapes, 0.115f, 0.037f, body.Shaded(0.5f));
        }
        shapes.Paint(Paints.Coral.With(body, 0.35f));
        shapes.Ball(new(0, EyeHeight - 0.065f, 0.335f), new Vector3(0.05f, 0.04f, 0.04f), least: 9);
        shapes.Paint(body.Shaded(0.55f));
        // A negative height hangs the bow into a smile. The other moods get an arched, downturned
        // mouth.
        MonsterParts.Bow(shapes, new(0, EyeHeight - 0.15f, 0.315f), 0.052f, monster.Mood == Mood.Friendly ? -0.022f : 0.018f,
            0.01f);
    }

    private void Arm(ModelNode trunk, int side)
    {
        var hand = new Vector3(side * 0.42f, 0.26f, 0.15f);
        using var arm = rig.Carry(trunk, side > 0 ? "ArmR" : "ArmL", new(side * 0.3f, 0.3f, 0.05f));
        shapes.Paint(body.Shaded(0.25f));
        shapes.Tube([new(side * 0.3f, 0.3f, 0.05f), new(side * 0.38f, 0.25f, 0.1f), hand], 0.035f);
        shapes.Ball(hand, new Vector3(0.055f), least: 9);
        // Only the right arm goes on to the lance. The early return still closes the left arm's
        // node, because it is held by a using declaration.
        if (side < 0) return;
        using var needle = rig.Carry(arm.Node, "Held", hand);
        using (shapes.At(hand, new(8, 0, -7)))
        {
            shapes.Paint(Paints.Stone.Tinted(0.3f).With(Paints.Sky, 0.08f), 1);
            // Half-thickness falls from about 0.026 at the butt to 0.005 at the point.
            shapes.Tube([new(0, -0.15f, 0), new(0, 0.3f, 0), new(0, 0.66f, 0)], t => 0.025f * (1.05f - t * 0.85f));
            // Turned upright, the ring's top lies at -0.185 + 0.036 = -0.149, just touching the
            // butt at -0.15.
            using (shapes.At(new(0, -0.185f, 0), new(90, 0, 0))) shapes.Ring(default, 0.036f, 0.013f);
        }
        shapes.Paint(Paints.Coral);
        // The lance's tilted frame is closed by now, so the thread is placed from the hand in the
        // figure's frame. It starts by the needle's eye and ends at y = 0.012, its own
        // half-thickness, so it lies on the ground.
        shapes.Tube(Lines.Through(3,
            hand + new Vector3(-0.03f, -0.18f, -0.07f), hand + new Vector3(-0.02f, -0.18f, 0),
            new(hand.X + 0.05f, 0.03f, hand.Z + 0.08f),
            new(hand.X, 0.012f, hand.Z + 0.17f), new(hand.X - 0.1f, 0.012f, hand.Z + 0.12f),
            new(hand.X - 0.13f, 0.012f, hand.Z + 0.21f)), 0.012f);
    }

    private void Thimble()
    {
        // The origin matches the Cap node's position in Build, so the cap turns about its own rim.
        using var at = shapes.At(new(0, 0.47f, -0.02f), new(-8, 0, -5));
        shapes.Paint(cap, 0.9f);
        shapes.Turned([
            new(0.26f, -0.03f), new(0.365f, -0.035f, 0.03f), new(0.365f, 0.03f, 0.03f), new(0.315f, 0.045f, 0.02f),
            new(0.245f, 0.36f, 0.07f),
            new(0, 0.4f)]);
        shapes.Paint(cap.Shaded(0.3f), 0.2f, 0, 0);
        for (int row = 0; row < 4; row++)
        {
            int count = 16 - row;
            // The radius follows the thimble's side, from 0.315 at y = 0.045 to 0.245 at y = 0.36.
            // Row 0 gives 0.303 and row 3 gives 0.259. If the profile changes, this must too, or
            // the dimples float or sink.
            float y = 0.1f + row * 0.065f, radius = 0.315f - 0.07f * (y - 0.045f) / 0.315f;
            for (int i = 0; i < count; i++)
            {
                // Odd rows are shifted by half a gap: row 1 has 15 dimples and starts at 12
                // degrees.
                float around = (i + (row & 1) * 0.5f) * 360 / count;
                shapes.Dome(MeshBuilder.Direction(around, 0) * radius + new Vector3(0, y, 0), new(-12, around, 0),
                    new(0.02f, 0.02f, 0.008f));
            }
        }
        shapes.Paint(cap.Tinted(0.4f), 0.9f);
        shapes.Ring(default, 0.362f, 0.022f, 1.2f);
        using (shapes.At(new(0, 0.37f, 0))) MonsterParts.Sign(shapes, monster.Sign);
    }
}
