namespace Quorel.Gallery;

/// <summary>Shows one place of the toy world at a time, windows over it, and the controls while no window is open.</summary>
public sealed class Gallery : Component
{
    public SceneObject? Places, Windows, Controls;
    public SoundSource? Music;

    /// <summary>Goes to a place, or opens a window, by its name.</summary>
    public void Open(string name)
    {
        if (Windows!.Find(name) is { } window)
        {
            window.IsActive = true;
        }
        else if (Places!.Find(name) is { } wanted)
        {
            foreach (var place in Places.Children) place.IsActive = place.Is(wanted);
        }
        else
        {
            Log.Error($"The gallery has neither a place nor a window \"{name}\".");
        }
    }

    protected override void OnStart() => Music!.Play();

    protected override void OnStep()
    {
        bool isFree = true;
        foreach (var window in Windows!.Children) isFree &= !window.IsActive;
        Controls!.IsActive = isFree;
    }
}
