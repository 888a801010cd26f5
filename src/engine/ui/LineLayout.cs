namespace Quorel.Engine;

/// <summary>Puts the children one after another, each in its own size.</summary>
public abstract class LineLayout : Layout
{
    public float Spacing;

    /// <summary>The unit vector along which the children follow each other, y down.</summary>
    private protected abstract Vector2 Along { get; }

    private protected override Vector2 MeasureShown(float width)
    {
        Vector2 along = Along, across = Vector2.One - along, sum = Vector2.Zero, largest = Vector2.Zero;
        foreach (var child in shown)
        {
            var size = child.AddRect().Size;
            sum += size;
            largest = Vector2.Max(largest, size);
        }
        return sum * along + largest * across + along * Spacing * Math.Max(0, shown.Count - 1);
    }

    private protected override void Place(Vector2 start)
    {
        Vector2 along = Along, across = Vector2.One - along;
        var breadth = MeasureShown(0) * across;
        foreach (var child in shown)
        {
            var size = child.AddRect().Size;
            Move(child, start + (breadth - size * across) * Align.SpaceBefore() * across);
            start += (size + new Vector2(Spacing)) * along;
        }
    }
}
