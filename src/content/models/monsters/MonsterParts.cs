/*
 * Draws shared pieces into whatever frame the caller has set on the MeshBuilder, so callers first
 * move the origin to the eyes or to the spot a sign stands on. ShutEyes is made of Bow, and Sign
 * of Blade, Drop or an outline. Bow and Drop draw in the paint already set, while the others
 * choose their own and leave it set afterwards. A caller must therefore paint again before it goes
 * on with its own shapes.
 */
namespace Quorel.Content;

/// <summary>What several families have in common: eyes, shut eyes, mouths, signs of the elements.</summary>
internal static class MonsterParts
{
    /// <summary>
    /// The lantern's winking face and the snail's button eyes use this too. AnimalEars spells out
    /// the same shade for its frog eyes, so a change here does not reach them.
    /// </summary>
    public static readonly Colour EyeColour = Paints.Ink.Shaded(0.3f);

    /// <summary>Two upright eyes with a glint, set apart from the frame's origin.</summary>
    public static void Eyes(MeshBuilder shapes, float apart, float radius)
    {
        shapes.Paint(EyeColour, 0.95f);
        for (int side = -1; side <= 1; side += 2)
        {
            shapes.Dome(new(side * apart, 0, 0), default, new(radius, radius * 1.35f, radius * 0.6f), 12);
        }
        shapes.Paint(Colour.White, 0, 0.6f, 0);
        for (int side = -1; side <= 1; side += 2)
        {
            // The offset is not multiplied by side, so both glints sit towards +x and up, as if
            // from one light. For radius 0.037 that is 0.011 across and 0.022 up.
            shapes.Dome(new(side * apart + radius * 0.3f, radius * 0.6f, radius * 0.45f), default,
                new Vector3(0.34f, 0.36f, 0.25f) * radius);
        }
    }

    /// <summary>The same eyes asleep.</summary>
    public static void ShutEyes(MeshBuilder shapes, float apart, float radius)
    {
        // The negative height makes each lid hang: for radius 0.037 the bow is 0.089 wide and its
        // middle lies 0.022 below its ends.
        shapes.Paint(EyeColour, 0.5f);
        for (int side = -1; side <= 1; side += 2)
            Bow(shapes, new(side * apart, 0, radius * 0.25f), radius * 1.2f, -radius * 0.6f, radius * 0.27f);
    }

    /// <summary>A drawn bow: a positive height arches up, a negative one hangs.</summary>
    public static void Bow(MeshBuilder shapes, Vector3 middle, float halfWidth, float height, float thickness) =>
        shapes.Tube(Lines.Sample(6, t => middle + new Vector3(t * halfWidth, height * (1 - t * t), 0)), thickness);

    /// <summary>A knitted brow over each eye.</summary>
    public static void CrossBrows(MeshBuilder shapes, float apart, float radius, Colour colour)
    {
        shapes.Paint(colour, 0.2f);
        for (int side = -1; side <= 1; side += 2)
        {
            // Multiplying the roll by side mirrors the brows. The frame closes at the end of each
            // pass, so the second brow does not inherit the first one's tilt.
            using var at = shapes.At(new(side * apart * 1.02f, radius * 1.75f, radius * 0.25f), new(0, 0, side * 22));
            shapes.Box(default, new Vector3(3.2f, 0.85f, 0.9f) * radius, radius * 0.38f);
        }
    }

    /// <summary>The sign of an element, standing on the frame's origin.</summary>
    public static void Sign(MeshBuilder shapes, Sign sign)
    {
        // Sign.None has no case and draws nothing, so callers may pass it unchecked, as the
        // thimble does.
        switch (sign)
        {
            case Content.Sign.Leaf:
                Blade(shapes, 32, 0, Paints.Leaf);
                Blade(shapes, -28, 0, Paints.DeepLeaf);
                // The middle blade is lighter and 0.02 further forward, which keeps it in front of
                // the two leaning ones where they cross at the foot.
                Blade(shapes, 0, 0.02f, Paints.Leaf.With(Paints.Light, 0.3f));
                break;
            case Content.Sign.Flame:
                shapes.Paint(Paints.Fire, 0.2f, 0.35f);
                Drop(shapes, default, 0.1f, 0.32f, -0.05f);
                shapes.Paint(Paints.Honey, 0.2f, 0.6f);
                // The inner flame is moved forward by 0.062 so that it shows through the front of
                // the outer one, whose radius is 0.1.
                Drop(shapes, new(0, 0.01f, 0.062f), 0.066f, 0.17f, -0.02f);
                break;
            case Content.Sign.Drop:
                shapes.Paint(Paints.Water.Tinted(0.25f), 1, 0.1f);
                Drop(shapes, default, 0.09f, 0.27f, 0);
                break;
            case Content.Sign.Star:
                shapes.Paint(Paints.Light, 0.7f, 0.35f);
                using (shapes.At(new(0, 0.13f, 0))) shapes.Outline(MeshBuilder.Star(0.14f, 0.075f), 0.06f, 0.02f, 0.015f);
                break;
            case Content.Sign.Bolt:
                shapes.Paint(Paints.Dark.Tinted(0.2f), 0.7f, 0.2f);
                shapes.Outline([
                    new(0.01f, 0), new(0.085f, 0.17f), new(0.025f, 0.16f), new(0.07f, 0.32f), new(-0.08f, 0.12f),
                    new(-0.02f, 0.13f)], 0.05f, 0.015f, 0.008f);
                break;
        }
    }

    private static void Blade(MeshBuilder shapes, float lean, float forward, Colour colour)
    {
        shapes.Paint(colour, 0.3f);
        using var at = shapes.At(new(0, 0, forward), new(0, 0, lean));
        // Centre 0.15 and half height 0.16 put the lower end at -0.01, so the blade leans about
        // its foot and leaves no gap there.
        shapes.Ball(new(0, 0.15f, 0), new Vector3(0.06f, 0.16f, 0.022f), least: 9);
    }

    /// <summary>A round drop with a pointed tip that may lean to the side.</summary>
    private static void Drop(MeshBuilder shapes, Vector3 foot, float radius, float height, float lean) =>
        shapes.Tube(Lines.Through(2,
            foot + new Vector3(0, radius * 0.5f, 0), foot + new Vector3(0, radius, 0),
            foot + new Vector3(lean * 0.4f, height * 0.6f, 0),
            foot + new Vector3(lean, height * 0.85f, 0), foot + new Vector3(lean * 2.2f, height * 1.05f, 0)),
            t => radius * (t < 0.25f ? 0.86f + t * 0.56f : MathF.Pow(1 - (t - 0.25f) / 0.78f, 0.9f)));
}
