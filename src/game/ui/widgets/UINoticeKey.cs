namespace Quorel;

/// <summary>Stands on a window's veil. Where the window has only one button to press, the return key presses that.</summary>
public sealed class UINoticeKey : Component
{
    protected override void OnStep()
    {
        if (!ReturnKey.IsPressed) return;
        if (Object.Parent!.GetAllBelow<Button>().Where(ReturnKey.CanPress).ToArray() is [var only]) ReturnKey.Offer(only);
    }
}
