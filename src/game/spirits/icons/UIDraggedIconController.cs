namespace Quorel;

/// <summary>The base of icons that can be tapped, dragged away by a copy of their picture, and dropped on.</summary>
public abstract class UIDraggedIconController : UIWindowController
{
    [Child] private readonly SceneObject mController = null!;
    [Child] private readonly UIButtonController mButton = null!;
    [Child] private readonly UIDropControllerBase mDropController = null!;
    [Child("DropArea")] private readonly SceneObject mDropArea = null!;
    [Child("Sprite_Disable")] private readonly SceneObject mSpriteDisableObject = null!;

    protected abstract UIDragControllerBase Drag { get; }

    /// <summary>Covers the icon with a shade, or takes that away.</summary>
    public void SetEnable(bool b) => mSpriteDisableObject.IsActive = !b;

    public void SetDragEnable(bool b)
    {
        Drag.SetEnable(b);
        Drag.SetStateWait();
    }

    public void SetDropEnable(bool b) => mDropController.Enabled = b;

    public UIDropControllerBase GetDropController() => mDropController;

    /// <summary>The rectangle over which something is dropped on the icon.</summary>
    public SceneObject GetDropArea() => mDropArea.Find("Sprite_Base") ?? mDropArea;

    /// <summary>Ends a drag.</summary>
    public void SetDragWait() => Drag.SetStateWait();

    /// <summary>Lets strokes to the side scroll the list in which the icon stands.</summary>
    public void SetDragOnlyUp(bool b) => Drag.SetDraggedOnlyUp(b);

    public void SetScrollRect(ScrollView scroll_rect) => Drag.SetScrollRect(scroll_rect);

    public bool IsPicked() => Drag.IsPicked();

    /// <summary>Gives taps another meaning.</summary>
    protected void SetFuncClicked(Action? func) => mButton.SetListenerOnClick(func);

    /// <summary>Makes dragging and dropping ready.</summary>
    /// <param name="picture">What is dragged is a copy of it.</param>
    /// <returns>The copy.</returns>
    protected SceneObject InitializeDrag(SceneObject picture)
    {
        var dragged = Scene.Instantiate(picture, mController);
        dragged.Name = "DraggingObject";
        dragged.IsActive = false;
        Drag.Initialize();
        Drag.SetDraggingObject(dragged);
        Drag.SetParentObject(mController);
        mDropController.SetDropAreaObject(mDropArea);
        mDropController.SetWait();
        mDropController.Enabled = false;
        return dragged;
    }
}
