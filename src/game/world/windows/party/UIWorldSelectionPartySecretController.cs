namespace Quorel;

/// <summary>
/// A secret of the start button: whoever keeps a finger on it and taps with a second one just often enough begins the stage
/// in an odd shape.
/// </summary>
public sealed class UIWorldSelectionPartySecretController : Component, IPointerDown, IPointerExit
{
    private const int TapCount = 7;

    private bool mIsTouched;
    private int mSecretCount;

    public void OnPointerDown(PointerEvent pointer) => Begin(true);

    public void OnPointerExit(PointerEvent pointer)
    {
        // A finger that is lifted leaves the button too, but that is the very click that starts the stage.
        foreach (var touch in Input.Touches)
        {
            if (touch.Finger == pointer.Finger && touch.Phase == TouchPhase.Ended) return;
        }
        Begin(false);
    }

    protected override void OnStep()
    {
        if (!mIsTouched) return;
        if (InputManager.GetTouchCount() == 0) mIsTouched = false;
        if (InputManager.GetTouchCount() != 2 || !InputManager.IsClick(1)) return;
        // One tap too many spoils it.
        bool isSecret = mSecretCount < TapCount && ++mSecretCount == TapCount;
        PlayerManager.GetPlayerDataManager()!.SetFieldSecretFlag(isSecret);
    }

    private void Begin(bool is_touched)
    {
        mIsTouched = is_touched;
        mSecretCount = 0;
        PlayerManager.GetPlayerDataManager()!.SetFieldSecretFlag(false);
    }
}
