/*
 * Puts up a house with gables at front and back, its floor centred on the origin and its door
 * towards z. Build works from the foot upward, leaves the roof to GableRoof and the openings to
 * HouseParts, and chooses between a shop front and a plain one. Neighbouring parts reach into each
 * other, wall into foot and beam into wall, so sizes that belong together must change together.
 */
namespace Quorel.Content;

/// <summary>Shapes a house with a gable over its door: foot, walls, timber, roof, openings.</summary>
internal sealed class GabledHouse(House house, MeshBuilder shapes)
{
    private readonly float width = house.Width, depth = house.Depth, eaves = house.Eaves, ridge = house.Ridge;
    private readonly float front = house.Depth / 2;

    public void Build()
    {
        shapes.Paint(Paints.Stone.Shaded(0.2f), 0.1f);
        shapes.Box(new(0, 0.035f, 0), new(width + 0.07f, 0.13f, depth + 0.07f), 0.035f);
        shapes.Paint(house.Wall, 0.12f, 0, 0.01f);
        shapes.Outline([
            new(-width / 2, 0.02f), new(width / 2, 0.02f), new(width / 2, eaves), new(0, ridge - 0.03f), new(-width / 2, eaves)],
            depth, 0.035f, 0.03f);
        if (house.Timbered) Timber();
        new GableRoof(house, shapes).Build();
        if (house.Shop) ShopFront();
        else Front();
        HouseParts.RoundWindow(shapes, new(0, eaves + house.Rise * 0.36f, front + 0.005f), 0.17f);
        for (int side = -1; side <= 1; side += 2)
        {
            // HouseParts builds towards z, so a turn of 90 or -90 degrees makes the window look
            // out along x on its own side.
            using (shapes.At(new(side * width / 2, 0.38f, 0), new(0, side * 90, 0)))
                HouseParts.Window(shapes, default, 0.2f, 0.2f, house.Shutters);
        }
        if (house.Chimney) HouseParts.Chimney(shapes, new(-width * 0.27f, eaves + house.Rise * 0.45f, -depth * 0.15f));
    }

    /// <summary>
    /// Front beams have their middle on the wall, so half their 0.05 depth stands out. The posts
    /// run from 0.07 up to eaves + 0.03 and so end inside the beam across the top.
    /// </summary>
    private void Timber()
    {
        shapes.Paint(house.Beams, 0.2f);
        shapes.Box(new(0, eaves + 0.005f, front), new(width + 0.03f, 0.06f, 0.05f), 0.018f);
        for (int side = -1; side <= 1; side += 2)
        {
            shapes.Box(new(side * (width / 2 - 0.03f), eaves / 2 + 0.05f, front), new(0.065f, eaves - 0.04f, 0.05f), 0.018f);
            shapes.Box(new(side * width / 2, eaves / 2 + 0.05f, 0.05f - front), new(0.045f, eaves - 0.04f, 0.065f), 0.015f);
            shapes.Box(new(side * width / 2, eaves - 0.03f, 0), new(0.045f, 0.06f, depth), 0.015f);
            // The braces lean towards the ridge: on the right, 35 degrees move the top to the
            // left.
            using (shapes.At(new(side * width * 0.19f, eaves + house.Rise * 0.27f, front), new(0, 0, side * 35)))
            {
                shapes.Box(default, new(0.045f, house.Rise * 0.5f, 0.035f), 0.012f);
            }
        }
        if (house.Storeys > 1) shapes.Box(new(0, eaves * 0.55f, front), new(width + 0.02f, 0.05f, 0.05f), 0.016f);
    }

    /// <summary>
    /// Places scale with the width of the house, sizes of doors and windows do not. At one storey
    /// and width 1, shutters would reach to about x = -0.01, right at the door's frame, so none are
    /// passed. Any other count of storeys puts the door in the middle, between two small windows
    /// and below two larger ones.
    /// </summary>
    private void Front()
    {
        if (house.Storeys == 1)
        {
            HouseParts.Door(shapes, new(-width * 0.2f, 0.06f, front), house.Door, house.Beams);
            HouseParts.Window(shapes, new(width * 0.22f, 0.37f, front), 0.2f, 0.2f, null, house.Flowers);
            return;
        }
        HouseParts.Door(shapes, new(0, 0.06f, front), house.Door, house.Beams);
        for (int side = -1; side <= 1; side += 2)
        {
            HouseParts.Window(shapes, new(side * width * 0.33f, 0.36f, front), 0.14f, 0.18f);
            HouseParts.Window(shapes, new(side * width * 0.22f, eaves * 0.76f, front), 0.17f, 0.2f, house.Shutters,
                house.Flowers);
        }
    }

    /// <summary>A wide window under a striped awning, with a stall of fruit.</summary>
    private void ShopFront()
    {
        HouseParts.Door(shapes, new(-width * 0.24f, 0.06f, front), house.Door, house.Beams, 0.24f, 0.4f);
        float x = width * 0.2f;
        HouseParts.Window(shapes, new(x, 0.34f, front), 0.36f, 0.22f);
        const int stripes = 6;
        const float stripe = 0.083f;
        for (int i = 0; i < stripes; i++)
        {
            shapes.Paint(i % 2 == 0 ? Paints.Card : house.RoofColour, 0.15f, 0, 0.01f);
            // The tilt lowers the front of the stripe. Its back edge lies 0.135 * cos 32 = 0.114
            // behind the middle, which is 0.11 off the wall, so the awning just meets the wall.
            using var at = shapes.At(new(x + (i - (stripes - 1) / 2f) * stripe, 0.56f, front + 0.11f), new(32, 0, 0));
            shapes.Box(default, new(stripe, 0.022f, 0.27f), 0.008f);
            shapes.Ball(new(0, -0.008f, 0.135f), new Vector3(0.041f, 0.03f, 0.02f));
        }
        shapes.Paint(Paints.Wood, 0.2f);
        shapes.Box(new(x, 0.1f, front + 0.2f), new(0.42f, 0.13f, 0.2f));
        for (int i = 0; i < 8; i++)
        {
            shapes.Paint((i % 4) switch { < 2 => Paints.Coral, 2 => Paints.Honey, _ => Paints.Leaf }, 0.7f);
            // i % 4 is the column and i / 4, a whole-number division, the row: fruit 5 lies in
            // column 1 of the front row.
            shapes.Ball(new(x - 0.15f + i % 4 * 0.1f, 0.185f, front + 0.155f + i / 4 * 0.085f), 0.046f);
        }
    }
}
