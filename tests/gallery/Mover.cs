namespace Quorel.Gallery;

/// <summary>Lets a button play a state of the animator beside it, which comes to rest by itself.</summary>
public sealed class Mover : Component
{
    public string Plays = "";

    protected override void OnCreated() => Get<Button>()!.Clicked += () => Get<UIAnimator>()!.Play(Plays, 0, 0);
}
