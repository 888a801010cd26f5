namespace Quorel;

/// <summary>Escape, which presses a button wherever a finger could, unless a finger is busy already.</summary>
internal static class ReturnKey
{
    public static bool IsPressed => Input.IsPressed(Key.Escape) && Input.Touches.IsEmpty;

    /// <summary>Whether a button works and nothing lies over its middle. One without a picture can't be covered.</summary>
    public static bool CanPress(Button button) =>
        button.IsUsable && (MiddleOf(button) is not { } middle || PointerEvents.Hit(middle)?.IsWithin(button.Object) == true);

    /// <summary>Where the middle of a button's picture lies on the screen.</summary>
    public static Vector2? MiddleOf(Button button)
    {
        if (button.Object.GetBelow<Graphic>() is not { } graphic || button.Object.GetAbove<Canvas>() is not { } canvas) return null;
        var middle = canvas.Object.ToLocal(graphic.Object.ToWorld(new(graphic.Rect.Centre, 0)));
        return canvas.CanvasToScreen(new(middle.X, middle.Y));
    }

    /// <summary>Lets the key press a button, if it is down and the button in reach; nobody else hears it then.</summary>
    public static void Offer(Button button)
    {
        if (!IsPressed || !CanPress(button)) return;
        Input.TakeKeys();
        button.Click();
    }
}
