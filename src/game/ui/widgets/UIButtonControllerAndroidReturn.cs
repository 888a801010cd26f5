namespace Quorel;

/// <summary>A return or close button: the return key presses it.</summary>
public sealed class UIButtonControllerAndroidReturn : UIButtonController
{
    protected override void OnStep() => ReturnKey.Offer(Button);
}
