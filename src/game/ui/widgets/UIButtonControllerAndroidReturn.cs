namespace Quorel;

/// <summary>A return or close button. The return key presses it wherever a finger could.</summary>
public sealed class UIButtonControllerAndroidReturn : UIButtonController
{
    protected override void OnStep()
    {
        if (!Input.IsPressed(Key.Escape) || !Button.IsUsable || !IsInReach()) return;
        Input.TakeKeys();
        Button.Click();
    }

    /// <summary>Whether nothing lies over the middle of the button. One without a picture can't be covered.</summary>
    private bool IsInReach()
    {
        if (Object.GetBelow<Graphic>() is not { } graphic || Object.GetAbove<Canvas>() is not { } canvas) return true;
        var middle = canvas.Object.ToLocal(graphic.Object.ToWorld(new(graphic.Rect.Centre, 0)));
        return PointerEvents.Hit(canvas.CanvasToScreen(new(middle.X, middle.Y)))?.IsWithin(Object) == true;
    }
}
