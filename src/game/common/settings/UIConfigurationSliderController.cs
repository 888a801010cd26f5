namespace Quorel;

/// <summary>Tells when the player lets go of a slider.</summary>
public sealed class UIConfigurationSliderController : Component, IPointerUp
{
    private Action? mFuncPointerUp;

    public void SetFuncPointerUp(Action? action) => mFuncPointerUp = action;

    public void OnPointerUp(PointerEvent pointer) => mFuncPointerUp?.Invoke();
}
