namespace Quorel;

/// <summary>Knows which item the finger takes along; the icons of a list share one.</summary>
public sealed class UIButtonItemIconDragManager : Component
{
    private int mItemIndex = -1;

    /// <summary>Nothing is being dragged.</summary>
    public void Initialize() => mItemIndex = -1;

    /// <param name="item_index">The icon's place among those of its list.</param>
    public void SetItemIndex(int item_index) => mItemIndex = item_index;

    public int GetItemIndex() => mItemIndex;

    public bool IsPicked() => mItemIndex >= 0;
}
