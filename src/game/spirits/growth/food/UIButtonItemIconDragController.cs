namespace Quorel;

/// <summary>Lets the finger take an item's icon along, and tells the list's drag manager which one it is.</summary>
public sealed class UIButtonItemIconDragController : UIDragControllerBase
{
    private UIButtonItemIconDragManager? mDragManager;
    private int mItemIndex;

    public override void Initialize()
    {
        base.Initialize();
        mFuncWait = () => mDragManager?.Initialize();
        mFuncPicked = () => mDragManager?.SetItemIndex(mItemIndex);
    }

    public void SetDragManager(UIButtonItemIconDragManager drag_manager) => mDragManager = drag_manager;

    public void SetItemIndex(int item_index) => mItemIndex = item_index;
}
