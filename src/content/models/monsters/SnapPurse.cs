namespace Quorel.Content;

/// <summary>A quilted coin purse that hops like a toad: its clasp is its mouth, and it keeps what it snaps up.</summary>
internal sealed class SnapPurse(Monster monster, Model model, Rig rig)
{
    private const float Lips = 0.36f, Width = 0.42f, Depth = 0.31f;
    private static readonly Vector3 hinge = new(0, Lips, -0.27f);

    private readonly MeshBuilder shapes = model.Shapes;
    private readonly Colour cloth = monster.Body, clasp = monster.Second;

    public void Build()
    {
        for (int side = -1; side <= 1; side += 2)
        {
            using var leg = rig.Carry(rig.Hips, side > 0 ? "LegR" : "LegL", new(side * 0.27f, 0.12f, 0.05f));
            shapes.Paint(cloth.Shaded(0.22f), 0.15f);
            shapes.Ball(new(side * 0.31f, 0.13f, -0.05f), new Vector3(0.1f, 0.13f, 0.15f), least: 10);
            shapes.Ball(new(side * 0.3f, 0.035f, 0.16f), new Vector3(0.085f, 0.04f, 0.11f), least: 9);
        }
        var trunk = rig.Add(rig.Hips, "Body", new(0, 0.05f, 0));
        using (model.Carry(trunk))
        {
            Pouch();
            Mouth();
        }
        var lid = rig.Add(trunk, "Lid", hinge);
        using (model.Carry(lid)) Lid(lid);
        using (rig.Carry(trunk, "Tongue", new(0, Lips - 0.03f, 0))) Tongue();
        rig.PlacePoints(new(0, 0.72f, 0), new(0, Lips, 0.42f), 0.38f, monster.Sign == Sign.None ? 0.95f : 1.12f);
    }

    /// <summary>The lower half: a bag, narrower at the clasp, with a seam and buttons like warts.</summary>
    private void Pouch()
    {
        using var flat = shapes.Scaled(1, 1, Depth / Width + 0.1f);
        shapes.Paint(cloth, 0.12f);
        shapes.Turned([new(0, 0.03f), new(0.32f, 0.04f, 0.1f), new(0.5f, 0.2f, 0.12f), new(Width, Lips, 0.02f)],
            swell: static (around, y) => 1 + 0.018f * Lines.Wave(around, 12) * Math.Clamp(y / 0.2f, 0, 1), least: 48);
        shapes.Paint(cloth.Tinted(0.5f), 0.1f);
        shapes.Turned([new(0.05f, 0.025f), new(0.31f, 0.035f), new(0.36f, 0.07f), new(0.34f, 0.08f)], 0.03f);
    }

    private void Mouth()
    {
        Frame(Lips - 0.012f);
        Bead(1);
        shapes.Paint(Paints.Coral.With(Paints.Ink, 0.45f), 0.05f, 0, 0);
        using (shapes.At(new(0, Lips - 0.012f, 0))) Lining(0.14f);
    }

    /// <summary>The hollow inside of one half, seen from above.</summary>
    private void Lining(float depth)
    {
        using var flat = shapes.Scaled(1, 1, Depth / Width + 0.1f);
        shapes.Turned([new(Width - 0.005f, 0, -1), new(Width * 0.8f, -depth * 0.75f, -1), new(Width * 0.4f, -depth, -1),
            new(0, -depth, -1)]);
    }

    /// <summary>The upper half with the other half of the clasp, the two knobs that close it, and the eyes on them.</summary>
    private void Lid(ModelNode lid)
    {
        Frame(Lips + 0.022f);
        Bead(-1);
        shapes.Paint(Paints.Coral.With(Paints.Ink, 0.3f), 0.05f, 0, 0);
        using (shapes.At(new(0, Lips + 0.02f, 0), new(180, 0, 0))) Lining(0.12f);
        using (shapes.Scaled(1, 1, Depth / Width + 0.1f))
        {
            shapes.Paint(cloth, 0.12f);
            shapes.Turned([new(Width - 0.03f, Lips), new(Width, Lips + 0.02f), new(0.35f, 0.56f, 0.14f),
                new(0.12f, 0.64f, 0.1f), new(0, 0.645f)],
                swell: static (around, y) => 1 + 0.018f * Lines.Wave(around, 12) * Math.Clamp((0.62f - y) / 0.2f, 0, 1), least: 48);
        }
        shapes.Paint(cloth.With(Paints.Coral, 0.5f), 0.1f);
        for (int side = -1; side <= 1; side += 2)
        {
            shapes.Dome(new(side * 0.25f, 0.44f, 0.275f), new(-20, side * 34, 0), new(0.048f, 0.032f, 0.012f), 10);
        }
        for (int side = -1; side <= 1; side += 2)
        {
            // The knobs of the clasp are eyeballs.
            shapes.Paint(clasp, 0.9f);
            shapes.Ball(new(side * 0.16f, 0.63f, 0.14f), new Vector3(0.105f), least: 14);
        }
        var eyes = new Vector3(0, 0.64f, 0.225f);
        using (rig.Carry(lid, "Eyes", eyes))
        {
            using var at = shapes.At(eyes);
            for (int side = -1; side <= 1; side += 2)
            {
                shapes.Paint(Paints.Card, 0.5f);
                shapes.Dome(new(side * 0.16f, 0, -0.02f), default, new(0.08f, 0.083f, 0.05f), 13);
            }
            using (shapes.At(new(0, -0.005f, 0.022f))) MonsterParts.Eyes(shapes, 0.15f, 0.034f);
        }
        using (rig.Carry(lid, "EyesShut", eyes, isActive: false))
        {
            using (shapes.At(eyes)) MonsterParts.ShutEyes(shapes, 0.16f, 0.045f);
        }
        if (monster.Mood == Mood.Cross)
        {
            using (shapes.At(new(0, 0.655f, 0.245f))) MonsterParts.CrossBrows(shapes, 0.155f, 0.042f, cloth.Shaded(0.25f));
        }
        if (monster.Sign != Sign.None) using (shapes.At(new(0, 0.63f, -0.05f))) MonsterParts.Sign(shapes, monster.Sign);
    }

    /// <summary>The metal rim of one half.</summary>
    private void Frame(float height)
    {
        shapes.Paint(clasp, 0.9f);
        using (shapes.Scaled(1, 1, Depth / Width + 0.1f)) shapes.Ring(new(0, height, 0), Width + 0.005f, 0.024f);
    }

    /// <summary>One of the two beads that snap past each other, in the middle of the mouth.</summary>
    private void Bead(int side)
    {
        var at = new Vector3(side * 0.026f, Lips + side * 0.035f + 0.005f, 0.375f);
        shapes.Rod(new(at.X * 1.4f, Lips + 0.005f, 0.35f), at, 0.012f);
        shapes.Ball(at, new Vector3(0.032f), least: 9);
    }

    /// <summary>A ribbon with a coin on it, inside until the mouth opens.</summary>
    private void Tongue()
    {
        shapes.Paint(Paints.Coral.Tinted(0.2f), 0.2f);
        shapes.Box(new(0, Lips - 0.008f, 0.08f), new(0.16f, 0.02f, 0.36f), 0.01f);
        shapes.Paint(Paints.Honey, 1, 0.1f);
        shapes.Post(new(0, Lips, 0.17f), 0.065f, 0.02f, -1, 0.006f);
    }
}
