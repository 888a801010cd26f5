namespace Quorel;

/// <summary>A place on which icons can be dropped; it lights up while one is over it.</summary>
public class UIDropControllerBase : Component
{
    private SceneObject? mDropAreaObject;

    public enum SPIRIT_ICON_DROP_STATE
    {
        NONE = -1,
        WAIT = 0,
        SELECTED = 1,
    }

    public SPIRIT_ICON_DROP_STATE State { get; private set; }

    /// <summary>What is shown while the place is chosen.</summary>
    public void SetDropAreaObject(SceneObject? drop_area) => mDropAreaObject = drop_area;

    public void SetWait() => Show(SPIRIT_ICON_DROP_STATE.WAIT);

    public void SetSelected() => Show(SPIRIT_ICON_DROP_STATE.SELECTED);

    private void Show(SPIRIT_ICON_DROP_STATE state)
    {
        State = state;
        if (mDropAreaObject.Exists()) mDropAreaObject.IsActive = state == SPIRIT_ICON_DROP_STATE.SELECTED;
    }
}
