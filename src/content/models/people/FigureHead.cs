/*
 * Builds the head under the rig's head node, from the skin ball outwards to face, hair, ears and
 * hat. Places on the face are given in degrees round and above the middle of the head, and
 * HeadSurface turns them into points on its surface. It draws through the same MeshBuilder as the
 * direct calls, so a Paint on shapes also colours what head makes next. Eyes and mouth each get
 * several nodes at one place, of which one starts active and the others wait for a clip to show
 * them.
 */
using static Quorel.Content.MeshBuilder;

namespace Quorel.Content;

/// <summary>
/// Shapes a figure's head: skin, ears, face, hair and hat. Eyes and mouth are nodes of their own with second sets that clips
/// show: glad and shut eyes, an open mouth.
/// </summary>
internal sealed class FigureHead(Figure figure, Model model, FigureRig rig)
{
    /// <summary>
    /// Degrees from the middle of the face. Open, glad and shut eyes and the glasses all use them,
    /// so they move together.
    /// </summary>
    private const float EyeAround = 25, EyeAbove = -7;
    private static readonly Colour eyeColour = Paints.Ink.Shaded(0.28f);

    private readonly MeshBuilder shapes = model.Shapes;
    private readonly HeadSurface head = new(model.Shapes);

    public void Build()
    {
        using var carrying = model.Carry(rig.Head);
        shapes.Paint(figure.Skin, 0.22f);
        shapes.Ball(HeadSurface.Middle, HeadSurface.Radii, least: 22);
        // Bob, long hair and a hood lie over the sides of the head, where the ears would stick
        // through.
        bool areEarsCovered = figure.Hair is Hair.Bob or Hair.Long || figure.Hat == Hat.Hood;
        if (!areEarsCovered && figure.Ears == Ears.Own)
        {
            for (int side = -1; side <= 1; side += 2)
            {
                shapes.Ball(new(side * (HeadSurface.Radii.X + 0.005f), HeadSurface.Middle.Y - 0.03f, -0.01f),
                    new Vector3(0.035f, 0.05f, 0.035f));
            }
        }
        BuildEyes();
        BuildMouth();
        BuildFace();
        // A hood encloses the head, so no hair is built under it, and animal ears take the hood's
        // colour instead of the hair's.
        if (figure.Hat != Hat.Hood) Hairstyles.Build(shapes, head, figure);
        AnimalEars.Build(shapes, figure.Ears, figure.Hat == Hat.Hood ? figure.HatColour : figure.HairColour, figure.Skin);
        Hats.Build(shapes, head, figure);
    }

    private void BuildEyes()
    {
        var place = HeadSurface.At(0, EyeAbove);
        using (rig.Carry(rig.Head, "Eyes", place))
        {
            shapes.Paint(eyeColour, 0.9f);
            BothSides(side => head.Pebble(side * EyeAround, EyeAbove, new(0.0265f, 0.0385f, 0.014f), least: 12));
            shapes.Paint(Colour.White, 0, 0.6f, 0);
            // The glints are not mirrored: 2.2 is added on both sides, giving 27.2 and -22.8, so
            // the light seems to come from one direction. The factor 1.05 lifts them off the dark
            // of the eye.
            BothSides(side => head.Pebble(side * EyeAround + 2.2f, -3.6f, new(0.0085f, 0.0095f, 0.006f), 1.05f));
            if (Has(Face.Sleepy))
            {
                shapes.Paint(figure.Skin.Shaded(0.1f));
                // The lids sit 7 degrees above the middle of the eyes and are thicker, 0.0175
                // against 0.014, so they cover the upper part. They belong to this node and vanish
                // with it when glad or shut eyes are shown.
                BothSides(side => head.Pebble(side * EyeAround, EyeAbove + 7, new(0.034f, 0.029f, 0.0175f), least: 12));
            }
        }
        shapes.Paint(eyeColour, 0.5f);
        using (rig.Carry(rig.Head, "EyesGlad", place, isActive: false))
        {
            // The bend of -7 has the opposite sign to that of the shut eyes below and of the
            // smile, so these lines arch upwards.
            BothSides(side => head.Line(side * EyeAround, EyeAbove - 2, 6.5f, -7, 0.0095f, 1.01f));
        }
        using (rig.Carry(rig.Head, "EyesShut", place, isActive: false))
        {
            BothSides(side => head.Line(side * EyeAround, EyeAbove, 6.5f, 5, 0.0085f, 1.01f));
        }
    }

    private void BuildMouth()
    {
        var place = HeadSurface.At(0, -20);
        var lips = Paints.Coral.With(Paints.Ink, 0.55f);
        using (rig.Carry(rig.Head, "Mouth", place))
        {
            shapes.Paint(figure.Skin.With(Paints.Ink, 0.75f), 0.1f, 0, 0);
            switch (figure.Mouth)
            {
                case Mouth.Smile: head.Line(0, -19, 7.5f, 4.5f, 0.0075f); break;
                case Mouth.Flat: head.Line(0, -21, 5, 0, 0.007f); break;
                case Mouth.Cat: BothSides(side => head.Line(side * 4.2f, -20, 4.2f, 3, 0.0065f)); break;
                // A grin is open already, so it has the same shape in both mouth nodes.
                case Mouth.Grin: OpenMouth(lips); break;
                case Mouth.Beak: Beak(0); break;
                case Mouth.Round:
                    shapes.Paint(lips);
                    head.Pebble(0, -23, new(0.02f, 0.024f, 0.008f));
                    break;
            }
        }
        using (rig.Carry(rig.Head, "MouthOpen", place, isActive: false))
        {
            // Made for each figure, whatever its resting mouth, so a clip that opens the mouth
            // finds the node.
            if (figure.Mouth == Mouth.Beak) Beak(0.035f);
            else OpenMouth(lips);
        }
    }

    /// <summary>A flat beak; open, its lower half hangs down.</summary>
    private void Beak(float open)
    {
        var place = HeadSurface.At(0, -15);
        shapes.Paint(figure.Shoes, 0.5f);
        shapes.Ball(place + new Vector3(0, 0.012f, 0.03f), new Vector3(0.085f, 0.026f, 0.085f), least: 14);
        shapes.Paint(figure.Shoes.Shaded(0.12f), 0.4f);
        // Only this half depends on open: it lies 0.014 below the place when shut and 0.049 when
        // open by 0.035, while the upper half stays.
        shapes.Ball(place - new Vector3(0, 0.014f + open, -0.018f), new Vector3(0.07f, 0.022f, 0.075f), least: 14);
    }

    private void OpenMouth(Colour lips)
    {
        shapes.Paint(lips, 0.1f, 0, 0);
        head.Grin(10.5f, -17.5f, 11, 1.006f);
        shapes.Paint(Paints.Coral.Tinted(0.15f), 0.1f, 0, 0);
        // The tongue lies at 1.010, just outside the mouth's 1.006; at the same distance the two
        // surfaces would fight for the same pixels.
        head.Grin(6, -24, 4.6f, 1.010f);
    }

    private void BuildFace()
    {
        shapes.Paint(figure.Skin.With(Paints.Coral, 0.55f), 0.1f);
        // Cheeks are not optional. The factor 0.995 sinks them a little, so that they show as a
        // blush more than as a bump.
        BothSides(side => head.Pebble(side * 43, -21, new(0.04f, 0.026f, 0.008f), 0.995f));
        if (Has(Face.Nose))
        {
            shapes.Paint(figure.Skin.With(Paints.Coral, 0.35f));
            head.Pebble(0, -13, new(0.03f, 0.026f, 0.026f));
        }
        // Serves both beard and moustache, so it is set before either is asked for; the brows
        // darken it for themselves.
        shapes.Paint(figure.HairColour, 0.25f);
        if (Has(Face.Beard))
        {
            BothSides(side => head.Pebble(side * 11, -19, new(0.062f, 0.032f, 0.03f), 1.02f, side * -16));
            BothSides(side => head.Pebble(side * 46, -26, new(0.07f, 0.07f, 0.06f)));
            BothSides(side => head.Pebble(side * 26, -42, new(0.085f, 0.085f, 0.06f)));
            head.Pebble(0, -50, new(0.1f, 0.1f, 0.06f));
        }
        if (Has(Face.Moustache)) BothSides(side => head.Pebble(side * 12, -17, new(0.064f, 0.028f, 0.026f), 1.02f, side * -18));
        if (Has(Face.Brows))
        {
            shapes.Paint(figure.HairColour.With(Paints.Ink, 0.25f));
            BothSides(side => head.Pebble(side * 25, 9.5f, new(0.03f, 0.0085f, 0.01f), 1.01f, side * -6));
        }
        if (Has(Face.Glasses)) Glasses();
    }

    private void Glasses()
    {
        shapes.Paint(Paints.DarkWood, 0.7f);
        BothSides(side =>
        {
            // A ring lies flat like a belt, and the turn of about 90 degrees stands it up before
            // the eye. The factor 1.1 keeps it clear of the face.
            using (shapes.At(HeadSurface.At(side * EyeAround, EyeAbove, 1.1f), new(97, side * 16, 0)))
                shapes.Ring(default, 0.062f, 0.0095f, least: 14);
        });
        shapes.Rod(HeadSurface.At(-11, -5, 1.13f), HeadSurface.At(11, -5, 1.13f), 0.0085f);
    }

    private bool Has(Face thing) => (figure.Face & thing) != 0;
}
