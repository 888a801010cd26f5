namespace Quorel.Content;

/// <summary>
/// A toy house, its door towards z: roof, storeys, colours and what stands at its front make the difference. Gabled and
/// round ones share doors and windows.
/// </summary>
public sealed class House
{
    public Roof Roof { get; set; } = Roof.Tiles;

    public Colour RoofColour { get; set; } = Paints.Coral;

    public Colour Wall { get; set; } = Paints.Paper;

    public Colour Beams { get; set; } = Paints.Wood;

    /// <summary>Whether timber shows in the walls.</summary>
    public bool Timbered { get; set; } = true;

    public Colour Door { get; set; } = Paints.Leaf;

    public Colour? Shutters { get; set; }

    /// <summary>Colour of the flowers below the windows; with none there are no boxes.</summary>
    public Colour? Flowers { get; set; } = Paints.Coral;

    public bool Chimney { get; set; } = true;

    /// <summary>A striped awning over a window with goods below it.</summary>
    public bool Shop { get; set; }

    public int Storeys { get; set; } = 1;

    /// <summary>Colour of the roof on a round tower beside the house; with none there is no tower.</summary>
    public Colour? Turret { get; set; }

    public float Width { get; set; } = 1;

    public float Depth { get; set; } = 0.95f;

    /// <summary>Height of the eaves; 0 follows from the storeys.</summary>
    public float Height { get; set; }

    /// <summary>How much higher the ridge is.</summary>
    public float Rise { get; set; } = 0.62f;

    public float Eaves => Height > 0 ? Height : 0.26f + 0.36f * Storeys;

    public float Ridge => Eaves + Rise;

    public void Build(Model model)
    {
        if (Roof is Roof.Straw or Roof.Mushroom) new RoundHouse(this, model.Shapes).Build();
        else new GabledHouse(this, model.Shapes).Build();
        if (Turret is not { } roof) return;
        using var beside = model.Shapes.At(new(-Width / 2 - 0.11f, 0, Depth / 2 - 0.22f));
        Content.Turret.Build(model.Shapes, Eaves + 0.16f, roof, Wall, Beams, Door.Tinted(0.1f));
    }
}

/// <summary>
/// Tiles, an open book and a quilt lie on gables; the bent straw hat and the mushroom's cap sit on round walls.
/// </summary>
public enum Roof { Tiles, Book, Quilt, Straw, Mushroom }
