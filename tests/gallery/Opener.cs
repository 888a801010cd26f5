namespace Quorel.Gallery;

/// <summary>
/// Lets a button open a place or window of the gallery and close another thing. What has an animator goes by its state "Out",
/// which hides it at its end.
/// </summary>
public sealed class Opener : Component
{
    public string Opens = "";
    public SceneObject? Closes;

    protected override void OnCreated() => Get<Button>()!.Clicked += Open;

    private void Open()
    {
        if (Opens.Length > 0) Scene.Get<Gallery>()!.Open(Opens);
        if (!Closes.Exists()) return;
        if (Closes.Get<UIAnimator>() is { } animator) animator.Play("Out");
        else Closes.IsActive = false;
    }
}
