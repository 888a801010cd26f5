namespace Quorel;

/// <summary>A label that stays over a thing of the board: the way out, the way on, the player.</summary>
public sealed class UIFieldClearController : Component
{
    private SceneObject? mHexObject;

    /// <param name="hex_object">What the label follows.</param>
    public void SetHexObject(SceneObject hex_object) => mHexObject = hex_object;

    public void SetActive(bool b)
    {
        Object.IsActive = b;
        Place();
    }

    protected override void OnLateStep() => Place();

    private void Place()
    {
        if (mHexObject.Exists()) Object.LocalPosition = Camera.Main.WorldToCanvasPoint(mHexObject.LocalPosition);
    }
}
