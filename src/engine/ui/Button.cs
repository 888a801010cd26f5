namespace Quorel.Engine;

/// <summary>Clicked when a finger goes down and up on it while it is enabled and interactable.</summary>
public class Button : Control, IPointerClick
{
    /// <summary>What a click does. The very click may change it; what is set then counts from the next one on.</summary>
    public Action? Clicked { get; set; }

    /// <summary>Acts as a player's click would.</summary>
    public void Click()
    {
        if (IsUsable) Clicked?.Invoke();
    }

    public void OnPointerClick(PointerEvent pointer) => Click();
}
