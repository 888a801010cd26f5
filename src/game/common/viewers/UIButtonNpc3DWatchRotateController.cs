namespace Quorel;

/// <summary>A button that repeats its action in every frame while a finger is on it.</summary>
public sealed class UIButtonNpc3DWatchRotateController : Component, IPointerDown, IPointerUp, IPointerEnter, IPointerExit
{
    /// <summary>Frames for which it goes on when the finger has vanished without being lifted.</summary>
    private const int INCORRECT_STATE_FRAME = 2;

    private Action? mPointerDownAction;
    private bool mIsInteractablePrev = true, mIsPressing;

    /// <summary>The finger has slipped off, and may come back.</summary>
    private bool mIsRePressing;

    private int mIncorrectStateCounter;

    private bool IsInteractable => Get<Button>() is { Interactable: true };

    public void SetPointerDownAction(Action action) => mPointerDownAction = action;

    public void OnPointerDown(PointerEvent pointer)
    {
        if (!IsInteractable) return;
        mPointerDownAction?.Invoke();
        mIsPressing = true;
    }

    public void OnPointerUp(PointerEvent pointer) => Release();

    public void OnPointerExit(PointerEvent pointer)
    {
        if (mIsPressing) (mIsPressing, mIsRePressing) = (false, true);
    }

    public void OnPointerEnter(PointerEvent pointer) => mIsPressing |= mIsRePressing;

    protected override void OnDisabled() => Release();

    protected override void OnStep()
    {
        if (mIsInteractablePrev && !IsInteractable) mPointerDownAction?.Invoke();
        mIsInteractablePrev = IsInteractable;
        if (!mIsPressing) return;
        if (InputManager.GetTouchCount() == 0 && mIncorrectStateCounter++ >= INCORRECT_STATE_FRAME) Release();
        else mPointerDownAction?.Invoke();
    }

    private void Release() => (mIsPressing, mIsRePressing, mIncorrectStateCounter) = (false, false, 0);
}
