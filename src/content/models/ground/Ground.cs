namespace Quorel.Content;

/// <summary>
/// A meadow with sandy paths and ponds, flat at height 0 where things stand. Its far edge may bend down, so that no view
/// sees where it ends.
/// </summary>
public sealed class Ground
{
    private static readonly string[] pathNames = ["path", "path-2", "path-3", "path-4"];

    /// <summary>Distance of the corners, small enough for soft stains of colour.</summary>
    public float Step { get; init; }

    public float Left { get; init; }

    public float Right { get; init; }

    public float Near { get; init; }

    public float Far { get; init; }

    /// <summary>Depth from which the ground bends down.</summary>
    public float Bend { get; init; }

    public Colour Light { get; init; }

    public Colour Dark { get; init; }

    public List<SandPath> Paths { get; init; } = [];

    public List<Pond> Ponds { get; init; } = [];

    /// <summary>Places where no grass grows: x, depth and radius.</summary>
    public PathPoint[] Free { get; init; } = [];

    /// <summary>Whether its edges fit those of others like it.</summary>
    public bool IsTile { get; init; }

    public int Plants { get; init; }

    /// <summary>How large the plants are.</summary>
    public float PlantSize { get; init; }

    public static Ground Read(ModelAttributes attributes) => new()
    {
        Step = attributes.Number("step", 0.25f),
        Left = attributes.Number("left", -6.5f),
        Right = attributes.Number("right", 6.5f),
        Near = attributes.Number("near", 5),
        Far = attributes.Number("far", -7),
        Bend = attributes.Number("bend", -100),
        Light = attributes.Colour("light", Paints.Leaf.With(Paints.Light, 0.3f)),
        Dark = attributes.Colour("dark", Paints.Leaf.With(Paints.DeepLeaf, 0.12f)),
        Paths = [.. pathNames.Where(attributes.Has).Select(name => new SandPath(attributes.Path(name, 2)))],
        Ponds = attributes.Has("ponds") ? [.. attributes.Balls("ponds").Select(static p => new Pond(p))] : [],
        Free = attributes.Has("free") ? attributes.Path("free", 1) : [],
        IsTile = attributes.Flag("tile"),
        Plants = attributes.Count("plants", 0),
        PlantSize = attributes.Number("plant-size", 1),
    };

    public void Build(Model model)
    {
        model.Shadow = GroundShadow.Receives;
        model.HasTones = false;
        Grass(model.Shapes);
        foreach (var path in Paths) path.Build(model.Shapes);
        foreach (var pond in Ponds) pond.Build(model.Shapes);
        Grow(model.Shapes);
    }

    private void Grass(MeshBuilder shapes)
    {
        int columns = (int)((Right - Left) / Step) + 1, rows = (int)((Near - Far) / Step) + 1, mark = shapes.Mark;
        shapes.Paint(Light, 0, 0, 0);
        shapes.Sheet(rows, columns, (row, column) =>
        {
            float x = Left + (Right - Left) * column / (columns - 1), z = Far + (Near - Far) * row / (rows - 1);
            return new(x, HeightAt(x, z), z);
        }, inside: new(0, -1000, 0));
        // Tiles are as wide as deep, so that both stains fit in a whole number of times.
        float width = IsTile ? Right - Left : 0;
        int large = (int)MathF.Round(width * 1.1f), small = (int)MathF.Round(width * 2.7f);
        foreach (ref var corner in shapes.Corners[mark..])
        {
            float stain = Noise.At(corner.Position.X * 1.1f, corner.Position.Z * 1.1f, large) * 0.65f
                + Noise.At(corner.Position.X * 2.7f + 40, corner.Position.Z * 2.7f, small) * 0.35f;
            var colour = Dark.With(Light, Lines.Slope(0.2f, 0.8f, stain));
            corner.Colour = new(colour.R, colour.G, colour.B);
        }
    }

    private float HeightAt(float x, float z)
    {
        float over = MathF.Max(0, Bend - z), height = -0.16f * over * over;
        foreach (var pond in Ponds) height -= Pond.Depth * Lines.Slope(1.02f, 0.8f, pond.DistanceTo(x, z));
        return height;
    }

    /// <summary>Tufts of grass and, in every fourth place, a few flowers.</summary>
    private void Grow(MeshBuilder shapes)
    {
        Colour[] petals = [Paints.Card, Paints.Coral, Paints.Honey, Paints.Berry.Tinted(0.3f)];
        for (int i = 0; i < Plants; i++)
        {
            float x = float.Lerp(Left, Right, shapes.Chance.NextSingle()), z = float.Lerp(Far, Near, shapes.Chance.NextSingle());
            if (!IsFree(x, z)) continue;
            var place = new Vector3(x, HeightAt(x, z), z);
            if (i % 4 != 0)
            {
                Meadow.Tuft(shapes, place, Paints.Leaf.With(i % 2 == 0 ? Paints.Light : Paints.DeepLeaf, 0.3f),
                    PlantSize * (0.9f + 0.4f * shapes.Chance.NextSingle()));
                continue;
            }
            var colour = petals[i / 4 % petals.Length];
            for (int flower = 0; flower < 3; flower++)
            {
                var aside = MeshBuilder.Direction(shapes.Chance.Next(360), 0) * 0.12f * shapes.Chance.NextSingle();
                Meadow.Flower(shapes, place + aside * PlantSize, 0.034f * PlantSize, colour);
            }
        }
    }

    private bool IsFree(float x, float z)
    {
        foreach (var path in Paths) if (path.DistanceTo(x, z) < 0.1f) return false;
        foreach (var pond in Ponds) if (pond.DistanceTo(x, z) < 1.15f) return false;
        foreach (var spot in Free) if (Vector2.Distance(spot.Place, new(x, z)) < spot.Round) return false;
        return true;
    }
}
