namespace Quorel;

/// <summary>A return or close button: the return key presses it.</summary>
public sealed class UIButtonControllerAndroidReturn : UIButtonController, IWayBack
{
    protected override void OnStep() => ReturnKey.Offer(Button);
}
