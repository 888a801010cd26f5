namespace Quorel.Engine;

/// <summary>The soft shadow of something that moves: an ellipse on the ground that lies away from the sun.</summary>
public sealed class BlobShadow : Renderer
{
    /// <summary>Height of what casts it, in the object's own units.</summary>
    public float Height = 1;

    /// <summary>How dark its middle is, 0 to 1.</summary>
    public float Strength = 0.62f;

    /// <summary>Half the length and half the width of the ellipse for a figure of height 1.</summary>
    public static readonly Vector2 Shape = new(0.5f, 0.3f);

    /// <summary>How far the middle lies from the feet, away from the sun, for a figure of height 1.</summary>
    private const float Shift = 0.214f;

    /// <summary>Height of the figure in the world.</summary>
    public float WorldHeight => Height * MathF.Abs(Object.WorldScale.Y);

    public override Bounds Bounds
    {
        get
        {
            Vector3 centre = Object.Position, reach = new Vector3(1, 0.1f, 1) * (WorldHeight * (Shape.X + Shift));
            return new(centre - reach, centre + reach);
        }
    }

    /// <summary>The middle of the ellipse and its two half axes.</summary>
    public (Vector3 Centre, Vector3 Long, Vector3 Short) Ellipse(Vector3 toSun)
    {
        var away = -Maths.Normalize(new Vector3(toSun.X, 0, toSun.Z));
        var across = new Vector3(away.Z, 0, -away.X);
        float height = WorldHeight;
        return (Object.Position + away * (Shift * height), away * (Shape.X * height), across * (Shape.Y * height));
    }

    protected internal override void AddTo(DrawList list, Bounds bounds) => list.AddOnGround(this);
}
