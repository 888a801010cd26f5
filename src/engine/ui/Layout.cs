namespace Quorel.Engine;

/// <summary>
/// Arranges the children of its object before each picture. Hidden children take no room. Children keep their anchors, so one
/// that stretches goes on stretching; their scale plays no part, so that one may pop up without pushing its neighbours.
/// </summary>
public abstract class Layout : Component, IMeasured
{
    /// <summary>Room that stays free inside the rectangle: left, top, right, bottom.</summary>
    public Vector4 Padding;

    /// <summary>Where the children stand if there is room to spare.</summary>
    public Align Align = Align.TopLeft;

    private protected readonly List<SceneObject> shown = [];

    protected internal override int Order => -1;

    private protected Vector2 PaddingSize => new(Padding.X + Padding.Z, Padding.Y + Padding.W);

    /// <summary>Arranges at once, for code that needs the places in the same step.</summary>
    public void Arrange()
    {
        FindShown();
        var room = Object.AddRect().Size - PaddingSize;
        var free = room - MeasureShown(room.X);
        Place(new Vector2(Padding.X, Padding.Y) + free * Align.SpaceBefore());
    }

    public Vector2 Measure(float width = float.PositiveInfinity)
    {
        FindShown();
        return MeasureShown(width - PaddingSize.X) + PaddingSize;
    }

    protected internal override void OnSettle() => Arrange();

    private protected abstract Vector2 MeasureShown(float width);

    /// <param name="start">The upper left corner of all children, from that of the rectangle, y down.</param>
    private protected abstract void Place(Vector2 start);

    /// <summary>Puts a child's upper left corner at a place counted from the rectangle's own, y down.</summary>
    private protected void Move(SceneObject child, Vector2 place)
    {
        UIRect own = Object.AddRect(), rect = child.AddRect();
        var wanted = new Vector2(own.Min.X + place.X - rect.Min.X, own.Max.Y - place.Y - rect.Max.Y);
        var current = child.LocalPosition;
        if (Vector2.DistanceSquared(wanted, Flat.Of(current)) > 1e-5f) child.LocalPosition = new(wanted, current.Z);
    }

    private void FindShown()
    {
        shown.Clear();
        var children = Object.Children;
        for (int i = 0; i < children.Count; i++)
        {
            if (!children[i].IsActive) continue;
            children[i].Get<FitContent>()?.Fit();
            shown.Add(children[i]);
        }
    }
}
