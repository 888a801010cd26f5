namespace Quorel;

/// <summary>Pages one above the other, the first at the bottom.</summary>
public sealed class UIPagingScrollViewControllerY : UIPagingScrollViewController
{
    private protected override Vector2 Axis => Vector2.UnitY;

    public override void SetPageIndex(int index)
    {
        base.SetPageIndex(index);
        SetCurrentPage(index);
    }
}
