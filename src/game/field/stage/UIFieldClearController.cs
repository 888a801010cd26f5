namespace Quorel;

/// <summary>A sign that stays over a thing of the board: the way out, the way on, the player.</summary>
public sealed class UIFieldClearController : Component, IPointerClick
{
    private SceneObject? mHexObject;
    private int mTouchFrame;

    /// <summary>The hex that it stands for; none at the player.</summary>
    public FieldHexController? Hex => mHexObject?.Get<FieldHexController>();

    /// <summary>Whether the player has just touched it, and not only lifted his finger where it has come.</summary>
    public bool IsTouched => mTouchFrame == Clock.Frame;

    /// <param name="hex_object">What the label follows.</param>
    public void SetHexObject(SceneObject hex_object) => mHexObject = hex_object;

    public void SetActive(bool b)
    {
        Object.IsActive = b;
        Place();
    }

    public void OnPointerClick(PointerEvent pointer) => mTouchFrame = Clock.Frame;

    protected override void OnLateStep() => Place();

    private void Place()
    {
        if (mHexObject.Exists()) Object.LocalPosition = Camera.Main.WorldToCanvasPoint(mHexObject.LocalPosition);
    }
}
