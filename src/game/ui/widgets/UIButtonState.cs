namespace Quorel;

/// <summary>Tells code that asks once a frame whether a button was just pressed and whether it is held.</summary>
public sealed class UIButtonState : Component, IPointerDown, IPointerUp, IPointerExit
{
    private int counter;

    /// <summary>True for one frame after a press.</summary>
    public bool pushed { get; set; }

    /// <summary>True while the finger stays on the button.</summary>
    public bool pressed { get; set; }

    public void OnPointerDown(PointerEvent pointer)
    {
        pushed = pressed = true;
        counter = 0;
    }

    public void OnPointerUp(PointerEvent pointer) => pressed = false;

    public void OnPointerExit(PointerEvent pointer) => pushed = pressed = false;

    protected override void OnStep()
    {
        if (!pressed) return;
        if (counter > 0) pushed = false;
        counter++;
    }
}
