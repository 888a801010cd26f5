/*
 * Builds a house on a circle round the y axis: foot, waisted wall, a ring at the eaves, then the
 * hat or cap and at last the openings. Openings are placed by turning the frame about the axis and
 * stepping out along z to the wall. The straw hat is built upright, tier by tier, and bent
 * afterwards; the mushroom's cap is one turned profile with dots laid on it. Paint and frame are
 * state of the shared MeshBuilder, so the order of the calls matters.
 */
namespace Quorel.Content;

/// <summary>Shapes a round house under a bent straw hat or a mushroom's cap.</summary>
internal sealed class RoundHouse(House house, MeshBuilder shapes)
{
    /// <summary>
    /// These eaves are 0.2 higher than house.Eaves when no height is set: one storey gives 0.82
    /// instead of 0.62. Use this field for all heights here, or the parts will not meet.
    /// </summary>
    private readonly float radius = house.Width / 2, eaves = house.Height > 0 ? house.Height : 0.46f + 0.36f * house.Storeys;

    public void Build()
    {
        shapes.Paint(Paints.Stone.Shaded(0.2f), 0.1f);
        shapes.Post(new(0, -0.02f, 0), radius + 0.055f, 0.12f, radius + 0.04f, 0.03f);
        shapes.Paint(house.Wall, 0.12f, 0, 0.01f);
        shapes.Turned([
            new(0, 0), new(radius, 0.02f, 0.02f), new(radius * 0.93f, eaves * 0.5f, 0.5f), new(radius, eaves, 0.03f),
            new(0, eaves + 0.05f)], 0.1f);
        shapes.Paint(house.Beams, 0.2f);
        shapes.Ring(new(0, eaves - 0.02f, 0), radius * 0.985f, 0.034f);
        if (house.Roof == Roof.Mushroom) MushroomCap();
        else StrawHat();

        // The wall narrows to 0.93 of the radius at half height and widens again to the eaves;
        // 0.955 lies between, so door and windows sit in the curve without sinking.
        float wall = radius * 0.955f;
        using (shapes.At(default, new(0, 14, 0))) HouseParts.Door(shapes, new(0, 0.05f, wall), house.Door, house.Beams);
        using (shapes.At(default, new(0, -38, 0)))
            HouseParts.Window(shapes, new(0, 0.46f, wall), 0.17f, 0.2f, null, house.Flowers);
        using (shapes.At(default, new(0, 66, 0)))
            HouseParts.Window(shapes, new(0, 0.46f, wall), 0.17f, 0.2f, null, house.Flowers);
        using (shapes.At(default, new(0, -125, 0))) HouseParts.Window(shapes, new(0, 0.46f, wall), 0.17f, 0.2f);
        // Any other count of storeys adds one ring of three windows under the eaves, 0.01 further
        // out because the wall widens there.
        if (house.Storeys == 1) return;
        for (int i = -1; i <= 1; i++)
        {
            using (shapes.At(default, new(0, i * 52, 0)))
                HouseParts.Window(shapes, new(0, eaves - 0.24f, wall + 0.01f), 0.15f, 0.18f, house.Shutters, house.Flowers);
        }
    }

    /// <summary>Tiers of straw with wavy rims; the tip hangs to the side.</summary>
    private void StrawHat()
    {
        const int tiers = 5;
        // Remembers where the hat begins, so that the bending below leaves the walls alone. Tiers
        // and ball must be added between this and Reshape.
        int mark = shapes.Mark;
        for (int tier = tiers - 1; tier >= 0; tier--)
        {
            shapes.Paint(tier % 2 == 0 ? house.RoofColour : house.RoofColour.Tinted(0.14f), 0.18f, 0, 0.03f);
            // Lower edges are pushed 0.02 out and 0.03 down, so each tier hangs over the top of
            // the next.
            Tier(HatEdge(tier / (float)tiers), HatEdge((tier + 1f) / tiers) + new Vector2(0.02f, -0.03f));
        }
        shapes.Paint(Paints.Honey, 0.8f);
        shapes.Ball(new(0, eaves + 0.95f, 0), 0.062f);
        shapes.Reshape(mark, at =>
        {
            // Up to 0.25 above the eaves nothing moves; from there the shift grows with the
            // square, so the bend starts without a kink. The ball, 0.7 above that line, goes about
            // 0.21 sideways and 0.05 down.
            float above = MathF.Max(0, at.Y - eaves - 0.25f);
            return at + new Vector3(-0.42f, -0.1f, 0) * above * above;
        });
    }

    /// <summary>Distance from the axis and height of the hat, from its tip (0) to its rim (1).</summary>
    private Vector2 HatEdge(float t) =>
        new(float.Lerp(0.045f, radius + 0.2f, MathF.Pow(t, 1.25f)), eaves + 0.92f - MathF.Pow(t, 0.82f));

    private void Tier(Vector2 upper, Vector2 lower)
    {
        // Waves are about 0.19 wide, at least 7 of them: a rim at 0.72 gives 23 waves and 92
        // pieces.
        int waves = Math.Max(7, (int)(lower.X * MathF.Tau / 0.19f)), pieces = waves * 4;
        shapes.Sheet(5, pieces + 1, (row, piece) =>
        {
            // The extra last column wraps to angle 0, so the sheet closes exactly on its first
            // column.
            float around = 360f * (piece % pieces) / pieces;
            // The absolute half-angle sine gives one arc per wave; its root makes round lobes with
            // sharp notches. The result runs from -0.02 to 0.03.
            float drop = 0.05f * MathF.Sqrt(MathF.Abs(MathF.Sin(float.DegreesToRadians(around) * waves / 2))) - 0.02f;
            var at = row switch
            {
                0 => new(upper.X * 0.9f, upper.Y + 0.03f),
                1 => (upper + lower) / 2 + new Vector2(0.018f, 0.027f),
                2 => lower + new Vector2(0, 0.018f - drop),
                3 => lower + new Vector2(-0.008f, -0.022f - drop),
                _ => lower + new Vector2(-0.09f, -0.01f - drop * 0.4f),
            };
            return MeshBuilder.Direction(around, 0) * at.X + new Vector3(0, at.Y, 0);
        }, inside: new(0, lower.Y - 0.2f, 0), isClosed: true);
    }

    private void MushroomCap()
    {
        float rim = radius + 0.24f, height = 0.62f;
        shapes.Paint(Paints.Paper, 0.1f);
        // The underside is built before the frame moves up, so its heights count from the ground;
        // those of the cap count from the eaves.
        shapes.Turned([new(radius * 0.9f, eaves), new(rim - 0.05f, eaves - 0.04f), new(rim - 0.02f, eaves + 0.02f)], 0.02f);
        shapes.Paint(house.RoofColour, 0.45f);
        using var cap = shapes.At(new(0, eaves, 0));
        var profile = new PathPoint[8];
        for (int i = 0; i < profile.Length; i++)
        {
            // A quarter of an ellipse from the rim (i = 0) to the top (i = 7), the sine giving the
            // height.
            var (y, x) = MathF.SinCos(MathF.PI / 2 * i / (profile.Length - 1));
            profile[i] = new(x * rim, y * height, -1);
        }
        shapes.Turned([new(rim - 0.08f, -0.06f), new(rim - 0.01f, -0.05f, 0.03f), .. profile]);
        shapes.Paint(Paints.Card, 0.3f);
        for (int i = 0; i < 16; i++)
        {
            // One dot near the top, five at 52 degrees in steps of 72, ten at 20 degrees in steps
            // of 36.
            float above = i == 0 ? 84 : i < 6 ? 52 : 20, around = i < 6 ? i * 72 + 20 : i * 36;
            var at = MeshBuilder.Direction(around, above) * new Vector3(rim, height, rim);
            // Turns the dot further up than its place, 37.5 degrees for one at 20, as the cap is
            // flatter than a ball at the default width.
            var turn = new Vector3(-float.Lerp(above, 90, 0.25f), around, 0);
            shapes.Dome(at, turn, new Vector3(0.085f, 0.085f, 0.03f) * (i % 2 == 0 ? 1.1f : 0.75f), 9);
        }
    }
}
