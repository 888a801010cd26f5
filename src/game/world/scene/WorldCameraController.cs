namespace Quorel;

/// <summary>The camera over the map. It can be drawn and zoomed, and glides by itself to a land.</summary>
public sealed class WorldCameraController : AreaCameraController
{
    private const float FramesPerUnit = 2;

    private static readonly Vector3 initialPosition = new(0, 20, 26), initialRotation = new(35, 180, 0);

    private Vector3 mStartPosition, mEndPosition;
    private int mMovingFrameNum, mMovingCounter;

    private bool mIsMovingToPointOfGaze;

    public void Initialize()
    {
        mCamera = Get<Camera>()!;
        Object.LocalPosition = initialPosition;
        Object.LocalAngles = initialRotation;
        mOrthoSizeMin = mCamera.OrthographicSize = 6;
        mOrthoSizeMax = 10;
        mPositionCenter = new(0, 0, 26);
        mPositionLimitX = mPositionLimitZ = 25;
    }

    public bool IsMovingToPointOfGaze() => mIsMovingToPointOfGaze;

    /// <summary>Brings a point into the middle of the view.</summary>
    /// <param name="immediate">At once; else the camera glides there, and the player can't move it until somebody lets them.</param>
    public void MoveToPointOfGaze(Vector3 point_of_gaze, bool immediate)
    {
        mStartPosition = Object.LocalPosition;
        float back = (mStartPosition.Y - point_of_gaze.Y) / MathF.Tan(float.DegreesToRadians(initialRotation.X));
        mEndPosition = new(point_of_gaze.X, mStartPosition.Y, point_of_gaze.Z + back);
        mIsMovingToPointOfGaze = !immediate;
        if (immediate)
        {
            Object.LocalPosition = mEndPosition;
            return;
        }
        mMovingFrameNum = (int)(Vector3.Distance(mStartPosition, mEndPosition) * FramesPerUnit);
        mMovingCounter = 0;
        SetCameraMoveMode(false);
    }

    /// <summary>The map stays where it is while something is placed on it.</summary>
    public override void TouchPosMove() { }

    protected override void OnStep()
    {
        base.OnStep();
        if (!mIsMovingToPointOfGaze) return;
        mIsMovingToPointOfGaze = ++mMovingCounter < mMovingFrameNum;
        float part = mIsMovingToPointOfGaze ? 0.5f - 0.5f * MathF.Cos(MathF.PI * mMovingCounter / mMovingFrameNum) : 1;
        Object.LocalPosition = Vector3.Lerp(mStartPosition, mEndPosition, part);
    }
}
