namespace Quorel;

/// <summary>
/// Stands on a window's veil. Where the window has only one button to press, the return key presses that. What the player can type
/// there is left to a button, since a key that means "back" must not confirm it.
/// </summary>
public sealed class UINoticeKey : Component
{
    protected override void OnStep()
    {
        if (!ReturnKey.IsPressed || Object.GetAbove<UIWindowController>() is not { } window) return;
        if (window.Object.GetBelow<InputField>() is not null) return;
        if (window.Object.GetAllBelow<Button>().Where(ReturnKey.CanPress).ToArray() is [var only]) ReturnKey.Offer(only);
    }
}
