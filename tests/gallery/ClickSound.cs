namespace Quorel.Gallery;

/// <summary>Lets the source beside it be heard whenever a finger goes down on a control.</summary>
public sealed class ClickSound : Component
{
    protected override void OnStep()
    {
        foreach (var touch in Input.Touches)
        {
            if (touch.Phase != TouchPhase.Began) continue;
            if (PointerEvents.Hit(touch.Position)?.GetAbove<Control>() is { IsUsable: true }) Get<SoundSource>()!.Play();
        }
    }
}
