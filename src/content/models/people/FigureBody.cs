/*
 * Builds the mesh of a figure below the head and hangs it on the rig's nodes. Build makes the
 * legs, then the trunk and its trimmings inside a scaled frame, then what lies round neck and
 * back, and last the arms, each under the node that moves it. The methods share one MeshBuilder
 * whose paint stays in force until the next Paint, so the order of painting and shaping matters.
 * The arms also leave the hand's place in rig.RightHand, which FigureRig.PlacePoints reads, so
 * Build has to run before that.
 */
namespace Quorel.Content;

/// <summary>
/// Shapes a figure from the shoes to the neck: legs, a body like a turned pear, arms, and what is worn over them.
/// </summary>
internal sealed class FigureBody(Figure figure, Model model, FigureRig rig)
{
    /// <summary>
    /// Makes the round trunk shallower than it is wide: at width 1, a ring of radius 0.2 reaches
    /// 0.2 to the side but 0.172 to the front.
    /// </summary>
    private const float Depth = 0.86f;

    private readonly MeshBuilder shapes = model.Shapes;
    /// <summary>
    /// Steers the legs' colour, the trunk's outline and the size of belt and apron together, so
    /// another garment with a skirt has to be named here to get them all.
    /// </summary>
    private readonly bool hasSkirt = figure.Clothes is Clothes.Dress or Clothes.Robe;

    public void Build()
    {
        if (figure.Clothes != Clothes.Sheet)
        {
            Leg(rig.RightLeg, 1);
            Leg(rig.LeftLeg, -1);
        }
        using (model.Carry(rig.Body))
        {
            // Taken after the legs and before the trunk, so that ShadeNeck reaches trunk,
            // trimmings and whatever Around adds, but not the legs.
            int body = shapes.Mark;
            using (shapes.Scaled(figure.Width, 1, Depth * figure.Width))
            {
                Trunk();
                Trimmings();
            }
            // Stands outside the scaled frame, so scarf, cape and backpack keep their size
            // whatever the figure's width.
            Around();
            ShadeNeck(body);
            if (Wears(Wear.Collar)) Collar();
        }
        Arm(rig.RightArm, 1, figure.Arm, figure.Reach);
        // The left arm hangs at a fixed 22 degrees; the pose in figure.Arm and figure.Reach goes
        // to the right arm, which is also the one that holds things.
        Arm(rig.LeftArm, -1, 22, 0);
    }

    private void Leg(ModelNode node, int side)
    {
        using var carrying = model.Carry(node);
        shapes.Paint(figure.Shoes, 0.5f);
        if (figure.Clothes == Clothes.Feathers)
        {
            // The foot keeps the shoe colour painted above. FigureHead paints the beak with it
            // too, so beak and feet match.
            WebbedFoot(side);
            return;
        }
        shapes.Ball(new(side * 0.072f, 0.042f, 0.018f), new Vector3(0.062f, 0.044f, 0.085f), least: 10);
        shapes.Paint(hasSkirt ? figure.Skin : figure.Bottom);
        shapes.Rod(new(side * 0.07f, 0.07f, 0), new(side * 0.065f, 0.2f, 0), 0.05f, 0.055f);
    }

    private void WebbedFoot(int side)
    {
        shapes.Rod(new(side * 0.075f, 0.02f, 0), new(side * 0.075f, 0.14f, -0.01f), 0.022f);
        // The outline is drawn upright, and the turn of 90 degrees lays it on the ground. Its
        // points at 0.07, 0.085 and 0.07 are the toes, those at 0.05 the web between them.
        using var flat = shapes.At(new(side * 0.082f, 0.017f, 0.035f), new(90, side * 12, 0));
        shapes.Outline([new(0, -0.06f), new(0.075f, 0.07f), new(0.03f, 0.05f), new(0, 0.085f), new(-0.03f, 0.05f),
            new(-0.075f, 0.07f)], 0.034f, 0.014f, 0.02f);
    }

    private void Trunk()
    {
        shapes.Paint(figure.Top, 0.2f);
        if (figure.Clothes == Clothes.Sheet)
        {
            // The outline starts on the axis at 0.2, above the hem at 0.1, which leaves a hollow
            // below. The folds are strongest at the hem and fade upwards: a tenth of the radius at
            // 0.1, about half of that at 0.25, nothing from 0.433 on.
            shapes.Turned([
                new(0, 0.2f), new(0.2f, 0.13f), new(0.255f, 0.1f, 0.02f), new(0.18f, 0.28f, 0.25f), new(0.12f, 0.46f, 0.08f),
                new(0.05f, 0.53f, 0.03f),
                new(0, 0.53f)], swell: static (around, y) => 1 + 0.1f * Lines.Wave(around, 7) * Math.Clamp(1 - (y - 0.1f) * 3, 0, 1),
                least: 42);
            return;
        }
        if (figure.Clothes == Clothes.Feathers)
        {
            shapes.Turned([
                new(0, 0.08f), new(0.13f, 0.09f, 0.1f), new(0.215f, 0.22f, 0.15f), new(0.15f, 0.42f, 0.12f),
                new(0.05f, 0.52f, 0.03f), new(0, 0.52f)]);
            shapes.Ball(new(0, 0.25f, -0.22f), new Vector3(0.075f, 0.05f, 0.1f), least: 9);
            shapes.Paint(figure.Top.Tinted(0.45f), 0.1f);
            shapes.Dome(new(0, 0.235f, 0.165f), new(-8, 0, 0), new(0.125f, 0.13f, 0.065f), 14);
            return;
        }
        if (hasSkirt)
        {
            shapes.Turned([
                new(0, 0.1f), new(0.215f, 0.085f, 0.025f), new(0.15f, 0.27f, 0.2f), new(0.105f, 0.45f, 0.08f),
                new(0.05f, 0.52f, 0.03f), new(0, 0.52f)]);
            return;
        }
        shapes.Turned([
            new(0, 0.13f), new(0.155f, 0.14f, 0.06f), new(0.15f, 0.28f, 0.12f), new(0.105f, 0.45f, 0.08f),
            new(0.05f, 0.52f, 0.03f), new(0, 0.52f)]);
        // Trousers go over the shirt: their 0.162 near the waist lies outside its 0.155, and their
        // outline ends at 0.12, inside the shirt, so the open upper edge stays hidden.
        shapes.Paint(figure.Bottom);
        shapes.Turned([new(0, 0.11f), new(0.155f, 0.12f), new(0.162f, 0.21f), new(0.12f, 0.215f)]);
    }

    /// <summary>What follows the body's round: hems, stripes, belt, bib, apron, buttons.</summary>
    private void Trimmings()
    {
        shapes.Paint(figure.Accent);
        if (figure.Clothes == Clothes.Robe) shapes.Ring(new(0, 0.1f, 0), 0.203f, 0.018f);
        if (figure.Clothes == Clothes.Stripes)
        {
            // Gives three stripes, at 0.25, 0.315 and 0.38. WaistAt keeps them about 0.002 outside
            // the shirt, with radii of 0.152, 0.141 and 0.125; its numbers follow the shirt's
            // outline in Trunk and have to change with it.
            for (float y = 0.25f; y < 0.4f; y += 0.065f) shapes.Ring(new(0, y, 0), WaistAt(y), 0.011f, 1.3f);
        }
        // Uses the accent painted at the top, so it has to come before bib and apron, which
        // repaint.
        if (Wears(Wear.Belt)) shapes.Ring(new(0, hasSkirt ? 0.29f : 0.235f, 0), hasSkirt ? 0.142f : 0.148f, 0.016f, 1.3f);
        if (figure.Clothes == Clothes.Dungarees) Bib();
        if (Wears(Wear.Apron))
        {
            shapes.Paint(Paints.Card);
            // The sweep from -46 to 46 degrees covers just the front. The hem has to clear what is
            // under it, so it is 0.21 wide over a skirt and 0.172 over trousers of 0.162.
            shapes.Turned([new(0.1f, 0.13f), new(hasSkirt ? 0.21f : 0.172f, 0.13f), new(0.152f, 0.33f), new(0.11f, 0.345f)],
                0.015f, -46, 46);
        }
        if (Wears(Wear.Buttons))
        {
            // Bib or apron may have changed the paint. The buttons climb from 0.26 to 0.38 and
            // move in from 0.152 to 0.118 as the chest narrows.
            shapes.Paint(figure.Accent, 0.6f);
            for (int i = 0; i < 3; i++)
                shapes.Ball(new(0, 0.26f + i * 0.06f, 0.152f - i * 0.017f), new Vector3(0.014f, 0.014f, 0.01f));
        }
    }

    /// <summary>The radius of a shirt above the belly.</summary>
    private static float WaistAt(float height) => float.Lerp(0.152f, 0.107f, MathF.Max(0, height - 0.27f) / 0.18f);

    private void Bib()
    {
        shapes.Paint(figure.Bottom);
        shapes.Turned([new(0.1f, 0.2f), new(0.166f, 0.2f), new(0.15f, 0.33f), new(0.11f, 0.34f)], 0.02f, -48, 48);
        for (int side = -1; side <= 1; side += 2)
        {
            shapes.Rod(new(side * 0.075f, 0.33f, 0.128f), new(side * 0.07f, 0.47f, 0.06f), 0.016f);
            shapes.Paint(figure.Accent, 0.6f);
            shapes.Ball(new(side * 0.075f, 0.325f, 0.147f), 0.015f);
            // The strap's button left the accent in force, and the second strap needs the cloth
            // again.
            shapes.Paint(figure.Bottom);
        }
    }

    /// <summary>What lies round neck and back.</summary>
    private void Around()
    {
        shapes.Paint(figure.Accent);
        if (Wears(Wear.Scarf))
        {
            shapes.Ring(new(0, 0.475f, 0), 0.1f, 0.045f, 0.85f);
            shapes.Tube(Lines.Through(2, new(0.07f, 0.46f, 0.09f), new(0.085f, 0.38f, 0.145f), new(0.08f, 0.29f, 0.165f)),
                0.032f);
        }
        if (Wears(Wear.Cape)) Cape();
        if (Wears(Wear.Backpack))
        {
            shapes.Paint(Paints.Wood, 0.3f);
            shapes.Box(new(0, 0.36f, -0.17f), new(0.2f, 0.22f, 0.12f), 0.045f);
            shapes.Paint(figure.Accent);
            shapes.Rod(new(-0.1f, 0.5f, -0.17f), new(0.1f, 0.5f, -0.17f), 0.05f);
        }
    }

    /// <summary>A round white one, which the shade of the head would leave grey.</summary>
    private void Collar()
    {
        shapes.Paint(Paints.Card);
        shapes.Ring(new(0, 0.466f, 0), 0.092f, 0.03f, 0.8f);
        for (int side = -1; side <= 1; side += 2)
        {
            using (shapes.At(new(side * 0.064f, 0.44f, 0.1f), new(-25, side * 30, side * -14)))
                shapes.Ball(default, new Vector3(0.07f, 0.042f, 0.018f), least: 12);
        }
    }

    private void Cape()
    {
        shapes.Ring(new(0, 0.475f, 0), 0.1f, 0.03f);
        using var carrying = rig.Carry(rig.Body, "Cape", new(0, 0.48f, -0.05f));
        // Taken after the ring at the neck, so that AddBack starts at the cloth.
        int mark = shapes.Mark;
        shapes.Sheet(8, 13, (row, column) =>
        {
            // Thirteen columns of 15 degrees run from 90 to 270, round the back. The cosine
            // repeats with every third column, which makes four folds with both edges on a crest,
            // and the factor down leaves the cloth smooth at the neck.
            float down = row / 7f, fold = 0.012f * MathF.Cos(column * MathF.PI / 1.5f) * down;
            var way = MeshBuilder.Direction(90 + 15 * column, 0) * (0.1f + 0.22f * down + fold);
            return new Vector3(way.X * 1.05f, 0.49f - 0.37f * down, way.Z - 0.01f - 0.05f * down);
        }, inside: new(0, 0.4f, 0.3f));
        shapes.AddBack(mark);
    }

    private void Arm(ModelNode node, int side, float off, float reach)
    {
        using var carrying = model.Carry(node);
        // Moves out with the figure's width, as the trunk does, so that the arm still meets it.
        var shoulder = FigureRig.Shoulder(side) * new Vector3(figure.Width, 1, 1);
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(off));
        // off swings the arm sideways and reach lifts it forward, both in degrees. With 22 and 0
        // the way is (0.375, -0.927, 0) for side 1, so the hand ends 0.069 further out and 0.172
        // below the shoulder.
        var way = Vector3.Normalize(new Vector3(side * sin, -cos, MathF.Sin(float.DegreesToRadians(reach))));
        var hand = shoulder + way * 0.185f;
        if (figure.Clothes == Clothes.Feathers)
        {
            shapes.Paint(figure.Top.Shaded(0.06f), 0.2f);
            using (shapes.At((shoulder + hand) / 2 + new Vector3(side * 0.035f, -0.01f, 0),
                new(-float.RadiansToDegrees(way.Z), 0, side * off)))
            {
                shapes.Ball(default, new Vector3(0.04f, 0.125f, 0.085f), least: 12);
            }
            // Set before returning, because the points for effects need a hand on wings too.
            if (side > 0) rig.RightHand = hand;
            return;
        }
        bool hasOtherSleeves = figure.Clothes == Clothes.Dungarees || Wears(Wear.Vest);
        shapes.Paint(hasOtherSleeves ? figure.Accent : figure.Top, 0.2f);
        shapes.Rod(shoulder, shoulder + way * 0.14f, 0.043f, 0.05f);
        shapes.Paint(figure.Skin);
        shapes.Ball(hand, new Vector3(0.044f), least: 9);
        if (side < 0) return;
        rig.RightHand = hand;
        if (figure.Holds == Held.None) return;
        // A node of its own at the hand, below the arm's, so the thing follows the arm and can
        // still be moved by itself.
        using var held = rig.Carry(node, "Held", hand);
        using var frame = shapes.At(hand + new Vector3(0, 0, 0.02f));
        HeldThings.Build(shapes, figure.Holds, figure.Accent);
    }

    /// <summary>The head keeps the light from the neck.</summary>
    private void ShadeNeck(int mark)
    {
        // Changes the stored corners in place, so a second call over the same ones would darken
        // them again, to 0.64 instead of 0.8. Dividing by the rig's scale brings positions back to
        // the units used for shaping; the limits on X and Z spare the shoulders and what hangs far
        // in front.
        foreach (ref var corner in shapes.Corners[mark..])
        {
            var place = corner.Position / rig.Reference.Scale;
            if (MathF.Abs(place.X) < 0.13f && place.Z < 0.2f)
                corner.Colour *= float.Lerp(1, 0.8f, Lines.Slope(0.38f, 0.5f, place.Y));
        }
    }

    private bool Wears(Wear thing) => (figure.Wears & thing) != 0;
}
