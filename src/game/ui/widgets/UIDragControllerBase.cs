namespace Quorel;

/// <summary>
/// An icon in a list that can be tapped, held and picked up. It shares the finger with the list: a stroke along a list that has more
/// to show scrolls it, any other long one picks the icon up, and a copy of it then follows the finger.
/// </summary>
public class UIDragControllerBase : Component, IPointerDown
{
    /// <summary>Pixels of the screen from which on a touch is a movement.</summary>
    internal const float MoveDistance = 30;

    /// <summary>Seconds from which on a touch is a long one.</summary>
    private const float HoldTime = 0.5f;

    /// <summary>Height of a direction that lies 75° away from straight up.</summary>
    private const float Upward = 0.25881904f;

    /// <summary>From where the picked icon is drawn to the middle of its picture.</summary>
    private static Vector2 toMiddle;

    private StateManager<DRAG_STATE>? mStateManager;
    private SceneObject? mDraggingObject, mParentObject;
    private ScrollView? mScrollRect;
    private UIStatusMiniControllerBase? mStatusMiniController;
    private bool mIsEnable, mIsClickEnable, mIsDraggedOnlyUp, mIsStatusMiniOpened;
    private float mTimeCount;

    /// <summary>Whether the finger may mean the list as well.</summary>
    private bool canListScroll;

    public enum DRAG_STATE
    {
        NONE = -1,
        WAIT = 0,
        TOUCHED = 1,
        PICKED = 2,
    }

    /// <summary>Where a picked icon is drawn: above the finger.</summary>
    internal static Vector2 DragPoint => UIManager.ScreenToCanvas(InputManager.GetTouchPos(0)) + new Vector2(0, 64);

    /// <summary>Where a picked icon is seen, and so where it falls.</summary>
    internal static Vector2 DropPoint => DragPoint + toMiddle;

    internal static bool IsTouching =>
        InputManager.GetTouchCount() > 0 && InputManager.GetTouchInfo(0).mState != InputManager.TOUCH_STATE.RELEASE;

    /// <summary>Called on every return to rest.</summary>
    protected Action? mFuncWait { get; set; }

    /// <summary>Called when the icon is picked up.</summary>
    protected Action? mFuncPicked { get; set; }

    /// <summary>Called by a short tap.</summary>
    protected Action? mFuncTouch { get; set; }

    /// <summary>Derived sources call it first and then set what is called.</summary>
    public virtual void Initialize()
    {
        if (mStateManager is null)
        {
            mStateManager = new();
            mStateManager.Initialize();
            mStateManager.RegistState(DRAG_STATE.WAIT, ProcessWait);
            mStateManager.RegistState(DRAG_STATE.TOUCHED, ProcessTouched);
            mStateManager.RegistState(DRAG_STATE.PICKED, ProcessPicked);
            mStateManager.SetInitState(DRAG_STATE.WAIT);
        }
        mIsEnable = mIsDraggedOnlyUp = mIsStatusMiniOpened = false;
        mIsClickEnable = true;
        mTimeCount = 0;
        mStatusMiniController = null;
        mFuncWait = mFuncPicked = mFuncTouch = null;
    }

    /// <summary>Whether the icon can be picked up.</summary>
    public void SetEnable(bool b) => mIsEnable = b;

    public void SetClickEnable(bool b) => mIsClickEnable = b;

    public void SetDraggedOnlyUp(bool b) => mIsDraggedOnlyUp = b;

    /// <summary>What follows the finger; hidden while the icon rests.</summary>
    public void SetDraggingObject(SceneObject dragging_object) => mDraggingObject = dragging_object;

    /// <summary>Where that rests.</summary>
    public void SetParentObject(SceneObject parent_object) => mParentObject = parent_object;

    /// <summary>The list that holds the icon.</summary>
    public void SetScrollRect(ScrollView? scroll_rect) => mScrollRect = scroll_rect;

    /// <summary>Opened by holding the icon.</summary>
    public void SetStatusMiniController(UIStatusMiniControllerBase? status_mini_controller) =>
        mStatusMiniController = status_mini_controller;

    public bool IsPicked() => mStateManager?.GetStateEnum() == DRAG_STATE.PICKED;

    public void SetStateWait()
    {
        mFuncWait?.Invoke();
        ResetDraggingObject();
        if (mScrollRect.Exists()) mScrollRect.Horizontal = true;
        mTimeCount = 0;
        mIsStatusMiniOpened = false;
        mStateManager!.SetNextState(DRAG_STATE.WAIT);
    }

    public void SetStateTouched()
    {
        canListScroll = mScrollRect.Exists() && mScrollRect.CanScroll;
        if (mScrollRect.Exists()) mScrollRect.Horizontal = false;
        mStateManager!.SetNextState(DRAG_STATE.TOUCHED);
    }

    public void SetStatePicked()
    {
        toMiddle = mDraggingObject.Exists() ? mDraggingObject.AddRect().Centre : default;
        mFuncPicked?.Invoke();
        SoundManager.PlaySE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_SHOP_PLUS);
        mStateManager!.SetNextState(DRAG_STATE.PICKED);
        if (InputManager.GetTouchInfo(0).mState == InputManager.TOUCH_STATE.RELEASE) SetStateWait();
    }

    public void ProcessWait() { }

    public void ProcessTouched()
    {
        mTimeCount += Clock.FrameTime;
        if (!IsTouching)
        {
            // A quick stroke that scrolls a list is no tap.
            bool isTap = mTimeCount < HoldTime && InputManager.GetMoveDistance(0) <= MoveDistance;
            if (isTap && mIsClickEnable) mFuncTouch?.Invoke();
            SetStateWait();
        }
        else if (IsPickedStarted())
        {
            SetStatePicked();
            if (!mDraggingObject.Exists()) return;
            mDraggingObject.IsActive = true;
            mDraggingObject.SetParent(UIManager.GetMaskPanel(1));
            mDraggingObject.LocalPosition = new(DragPoint, 0);
        }
        else if (MathF.Abs(InputManager.GetMoveDiff(0).X) > MoveDistance)
        {
            SetStateWait();
        }
        else if (!mIsStatusMiniOpened && mTimeCount >= HoldTime && mStatusMiniController.Exists())
        {
            mStatusMiniController.SetActive();
            mIsStatusMiniOpened = true;
            SoundManager.PlaySE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_CURSOR_02);
        }
    }

    public void ProcessPicked()
    {
        if (mDraggingObject.Exists()) mDraggingObject.LocalPosition = new(DragPoint, 0);
        if (!IsTouching) SetStateWait();
    }

    public bool IsPickedStarted()
    {
        if (!mIsEnable || InputManager.GetMoveDistance(0) <= MoveDistance) return false;
        return !mIsDraggedOnlyUp || !canListScroll || Vector2.Normalize(InputManager.GetMoveDiff(0)).Y > Upward;
    }

    public void ResetDraggingObject()
    {
        if (!mDraggingObject.Exists()) return;
        mDraggingObject.SetParent(mParentObject);
        mDraggingObject.LocalPosition = Vector3.Zero;
        mDraggingObject.IsActive = false;
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (mStateManager is not null && Input.Touches.Length <= 1) SetStateTouched();
    }

    protected override void OnStep() => mStateManager?.Update();
}
