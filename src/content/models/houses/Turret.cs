/*
 * Builds a tower into the caller's MeshBuilder from the ground up: foot, wall, two beam rings,
 * roof with its pole and pennant, then two windows on the z side. Paint holds for the shapes drawn
 * after it, so moving a call recolours what follows. Heights on the wall scale with the given
 * height, while the roof keeps one size in a frame raised to the wall's top.
 */
namespace Quorel.Content;

/// <summary>A round tower at a house's side, under a pointed roof with a pennant: what makes a house a grand one.</summary>
internal static class Turret
{
    private const float Radius = 0.2f;

    /// <param name="shapes">The tower stands on the frame's origin.</param>
    /// <param name="height">Height of its wall.</param>
    public static void Build(MeshBuilder shapes, float height, Colour roof, Colour wall, Colour beams, Colour pennant)
    {
        shapes.Paint(Paints.Stone.Shaded(0.2f), 0.1f);
        shapes.Post(new(0, -0.02f, 0), Radius + 0.04f, 0.12f, Radius + 0.03f, 0.02f);
        shapes.Paint(wall, 0.12f, 0, 0.01f);
        // The post starts at 0.06, inside the stone foot, and is shortened by as much, so its top
        // meets the roof's frame at height.
        shapes.Post(new(0, 0.06f, 0), Radius, height - 0.06f, Radius * 0.97f, 0.01f);
        shapes.Paint(beams, 0.2f);
        shapes.Ring(new(0, height - 0.01f, 0), Radius, 0.026f);
        shapes.Ring(new(0, height * 0.52f, 0), Radius * 0.99f, 0.018f);

        shapes.Paint(roof, 0.3f);
        using (shapes.At(new(0, height, 0)))
        {
            // The waves are full at the eaves and fade to none at y = 0.2: at y = 0.1 half is
            // left.
            shapes.Turned([new(0, 0.03f), new(Radius + 0.1f, -0.03f, 0.02f), new(Radius * 0.62f, 0.17f, 0.1f), new(0.0001f, 0.46f)], 0.03f,
                swell: static (around, y) => 1 + 0.05f * Lines.Wave(around, 10) * Math.Clamp(1 - y / 0.2f, 0, 1), least: 60);
            shapes.Paint(Paints.DarkWood);
            shapes.Rod(new(0, 0.42f, 0), new(0, 0.68f, 0), 0.011f);
            shapes.Paint(Paints.Honey, 0.8f);
            shapes.Ball(new(0, 0.69f, 0), 0.024f);
            shapes.Paint(pennant, 0.1f);
            using (shapes.At(new(0.004f, 0.6f, 0)))
                shapes.Outline([new(0, 0.05f), new(0, -0.05f), new(-0.19f, 0.005f)], 0.014f, 0.005f, 0.01f);
        }
        HouseParts.Window(shapes, new(0, height * 0.27f, Radius - 0.01f), 0.11f, 0.15f);
        HouseParts.Window(shapes, new(0, height * 0.76f, Radius - 0.015f), 0.11f, 0.15f, null, pennant);
    }
}
