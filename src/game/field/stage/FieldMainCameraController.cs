using static Quorel.FieldMainCameraController.FIELD_CAMERA_STATE;

namespace Quorel;

/// <summary>
/// The camera over the board. It glides to whoever it watches and then stays with them, lets the player look around and come
/// closer, and draws near when the stage is cleared.
/// </summary>
public sealed class FieldMainCameraController : CameraController
{
    /// <summary>Part of the way that it glides in 1/30 s.</summary>
    private const float FIELD_CAMERA_MOVE_SPEED = 0.25f;

    /// <summary>Degrees for each pixel that two fingers part.</summary>
    private const float FIELD_CAMERA_ZOOM_SPEED = 0.1f;

    private const float NearView = 30, FarView = 35, FarViewMinigame = 50, ClearView = 20;

    /// <summary>So near to its aim, squared, the camera has arrived.</summary>
    private const float Arrived = 2;

    /// <summary>Where the camera stands from what it watches, and when the stage is cleared.</summary>
    private static readonly Vector3 watching = new(0, 9, 9), clearing = new(0, 9, 8);

    /// <summary>On its way and not there yet.</summary>
    public bool mIsMoving;

    /// <summary>In the dice minigame there is more to overlook.</summary>
    public bool mIsMinigame01;

    /// <summary>The angle of view to which it changes while it watches; below 0 for none.</summary>
    public float mTargetFieldOfView = -1;

    private readonly StateManager<FIELD_CAMERA_STATE> mStateManager = new();
    private Camera mCamera = null!;
    private SceneObject? mTargetObject;

    public enum FIELD_CAMERA_STATE
    {
        STOP,
        WATCH,
        FREE,
        ACTION,
        CLEAR,
    }

    public void Initialize()
    {
        mCamera = Get<Camera>()!;
        mTargetFieldOfView = -1;
        Object.LocalPosition = watching;
        Object.LocalAngles = new(45, 180, 0);
        mCamera.FieldOfView = NearView;
    }

    /// <summary>Says how far the player may look around: between the hexes nearest on the left and farthest on the right.</summary>
    public void SetLimitPosition(Vector3 hex_position_left_back, Vector3 hex_position_right_forward)
    {
        // The camera looks toward -z, so the larger x lies on its left.
        mPositionLimitLeft = hex_position_left_back.X;
        mPositionLimitRight = hex_position_right_forward.X;
        mPositionLimitForward = hex_position_right_forward.Z + watching.Z;
        mPositionLimitBack = hex_position_left_back.Z + watching.Z;
    }

    public void SetStateStop() => mStateManager.SetNextState(STOP);

    /// <summary>Watches the target; an angle of view that is already asked for holds at once.</summary>
    public void SetStateWatch()
    {
        mIsDragging = false;
        mIsMoving = true;
        if (mTargetFieldOfView > 0) mCamera.FieldOfView = mTargetFieldOfView;
        mStateManager.SetNextState(WATCH);
    }

    /// <summary>Lets the player look around.</summary>
    public void SetStateFree() => Leave(FREE);

    /// <summary>Leaves the camera to an action.</summary>
    public void SetStateAction() => Leave(ACTION);

    public void SetStateClear() => Leave(CLEAR);

    /// <summary>Sets out for another target.</summary>
    public void SetFocusOnSceneObject(SceneObject target_object)
    {
        mIsMoving = true;
        mTargetObject = target_object;
    }

    /// <summary>Is with another target at once.</summary>
    public void JumpToTargetObject(SceneObject target_object)
    {
        mIsMoving = false;
        mTargetObject = target_object;
        Object.LocalPosition = target_object.Position + watching;
    }

    public override void ProcessCameraZoom()
    {
        // In the frame in which they leave, the fingers still count as two, but have no distance.
        if (InputManager.GetPinchDistance() <= 0) return;
        if (InputManager.IsPinchStart())
        {
            mPreTouchDistance = InputManager.GetPinchDistance();
            mIsPinch = true;
        }
        float opened = InputManager.GetPinchDistance() - mPreTouchDistance;
        mPreTouchDistance = InputManager.GetPinchDistance();
        if (MathF.Abs(opened) <= Screen.Width / 100f) return;
        mCamera.FieldOfView = Math.Clamp(
            mCamera.FieldOfView - opened * FIELD_CAMERA_ZOOM_SPEED, NearView, mIsMinigame01 ? FarViewMinigame : FarView);
    }

    public override void ProcessCameraMove()
    {
        if (!mIsDragging)
        {
            mPreTouchPosition = InputManager.GetTouchPos(0);
            mIsDragging = true;
            return;
        }
        var place = GetCameraMovePosition();
        Object.LocalPosition = Object.LocalPosition with
        {
            X = Math.Max(Math.Min(place.X, mPositionLimitLeft), mPositionLimitRight),
            Z = Math.Min(Math.Max(place.Z, mPositionLimitForward), mPositionLimitBack),
        };
    }

    protected override void OnCreated()
    {
        mStateManager.Initialize();
        mStateManager.RegistState(STOP, static () => { });
        mStateManager.RegistState(WATCH, ProcessWatch);
        mStateManager.RegistState(FREE, CameraControlBase);
        mStateManager.RegistState(ACTION, static () => { });
        mStateManager.RegistState(CLEAR, ProcessClear);
        mStateManager.SetInitState(WATCH);
    }

    protected override void OnStep() => mStateManager.Update();

    private void Leave(FIELD_CAMERA_STATE state)
    {
        mIsDragging = false;
        mTargetFieldOfView = -1;
        mStateManager.SetNextState(state);
    }

    private void ProcessWatch()
    {
        if (mTargetFieldOfView > 0) mCamera.FieldOfView += Math.Clamp(mTargetFieldOfView - mCamera.FieldOfView, -1, 1);
        if (!mTargetObject.Exists()) return;
        var aim = mTargetObject.Position + watching;
        var way = aim - Object.LocalPosition;
        if (!mIsMoving || way.LengthSquared() <= Arrived)
        {
            Object.LocalPosition = aim;
            mIsMoving = false;
        }
        else
        {
            Object.LocalPosition += way * Math.Min(1, FIELD_CAMERA_MOVE_SPEED * Clock.FrameTime * Clock.StepsPerSecond);
        }
    }

    private void ProcessClear()
    {
        if (!mTargetObject.Exists()) return;
        Object.LocalPosition = Vector3.Lerp(Object.LocalPosition, mTargetObject.Position + clearing, 0.2f);
        if (mCamera.FieldOfView > ClearView) mCamera.FieldOfView -= 0.2f;
    }
}
