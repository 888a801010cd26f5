namespace Quorel.Engine;

/// <summary>Gives its object's rectangle the size that its layout, text or picture needs.</summary>
public sealed class FitContent : Component
{
    public bool Horizontal = true;
    public bool Vertical = true;

    /// <summary>Width at which a text begins a new line; 0 for no limit.</summary>
    public float LargestWidth;

    protected internal override int Order => -1;

    /// <summary>Fits at once, for code that needs the size in the same step.</summary>
    public void Fit()
    {
        var measured = Get<Layout>() ?? Get<Text>() ?? Get<IMeasured>();
        if (measured is null) return;
        var rect = Object.AddRect();
        var size = rect.Size;
        float width = !Horizontal ? size.X : LargestWidth > 0 ? LargestWidth : float.PositiveInfinity;
        var needed = measured.Measure(width);
        var wanted = new Vector2(Horizontal ? needed.X : size.X, Vertical ? needed.Y : size.Y);
        if (Vector2.DistanceSquared(wanted, size) > 1e-5f) rect.Size = wanted;
    }

    protected internal override void OnSettle() => Fit();
}
