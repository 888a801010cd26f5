namespace Quorel.Engine;

/// <summary>Where something stands in its rectangle, row by row from the top left.</summary>
public enum Align { TopLeft, Top, TopRight, Left, Centre, Right, BottomLeft, Bottom, BottomRight }

internal static class Alignment
{
    /// <summary>The part of the free space that lies left of and above the thing.</summary>
    public static Vector2 SpaceBefore(this Align align) => new((int)align % 3 / 2f, (int)align / 3 / 2f);
}
