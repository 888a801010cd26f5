namespace Quorel;

/// <summary>Looks like a button and lets every touch through to what lies behind.</summary>
public sealed class UIIgnoreTouch : Button, IPointFilter
{
    public bool TakesPoint(Vector2 point) => false;
}
