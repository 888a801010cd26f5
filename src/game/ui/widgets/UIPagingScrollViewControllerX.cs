namespace Quorel;

/// <summary>Pages side by side, the first on the left.</summary>
public sealed class UIPagingScrollViewControllerX : UIPagingScrollViewController
{
    private protected override Vector2 Axis => Vector2.UnitX;
}
