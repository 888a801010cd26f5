namespace Quorel;

/// <summary>A small panel shown while an icon is held. It goes when the finger lifts or moves away.</summary>
public class UIStatusMiniControllerBase : Component
{
    /// <summary>Whether the panel may open; derived panels look at it.</summary>
    protected bool mIsEnable { get; private set; }

    /// <summary>Where the panel hangs while it is hidden.</summary>
    protected SceneObject? mParentObject { get; private set; }

    public virtual void Initialize() { }

    public virtual void SetActive() { }

    public virtual void SetInactive() { }

    public void SetEnable(bool b) => mIsEnable = b;

    public void SetParentObject(SceneObject parent_object) => mParentObject = parent_object;

    protected override void OnStep()
    {
        if (!UIDragControllerBase.IsTouching || InputManager.GetMoveDistance(0) > UIDragControllerBase.MoveDistance) SetInactive();
    }
}
