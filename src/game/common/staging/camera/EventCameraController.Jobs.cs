namespace Quorel;

/// <content>What changes in a given time: each kind of job from where it is now, in the place of the one that ran.</content>
public sealed partial class EventCameraController
{
    /// <summary>How a job begins and ends.</summary>
    public enum CURVE
    {
        LINEAR,
        EASE_IN,
        EASE_OUT,
        EASE_INOUT,
    }

    /// <summary>Whether any job runs; trembling, swaying and following are none.</summary>
    public bool IsMoving() =>
        mMove.IsRunning || mZoom.IsRunning || mRotate.IsRunning || mTarget.IsRunning || mMyTownMove.IsRunning;

    public void Move(Vector3 target, float duration, CURVE curve) => mMove = new(mLocalPosition, target, duration, curve);

    /// <summary>Turns each angle by its number, so that from 350 to 10 it goes the long way.</summary>
    public void Rotate(Vector3 rotate, float duration, CURVE curve) => mRotate = new(GetRotation(), rotate, duration, curve);

    /// <summary>Moves the point that the camera looks at.</summary>
    public void Target(Vector3 target, float duration, CURVE curve) => mTarget = new(mLookAtPosition, target, duration, curve);

    public void Zoom(float val, float duration, CURVE curve) =>
        mZoom = new(new(GetFieldOfView(), 0, 0), new(val, 0, 0), duration, curve);

    /// <summary>Looks at a character; the camera doesn't turn with him if he walks on.</summary>
    public void Look(SceneObject look_transform, float duration, CURVE curve) =>
        Target(look_transform.Position - LinkPlace, duration, curve);

    public static float Easing(float c, float d, CURVE curve)
    {
        if (d <= 0) return 1;
        float t = c / d;
        return curve switch
        {
            CURVE.LINEAR => t,
            CURVE.EASE_IN => t * t,
            CURVE.EASE_OUT => t * (2 - t),
            CURVE.EASE_INOUT => t < 0.5f ? 2 * t * t : 1 - 2 * (1 - t) * (1 - t),
            _ => 0,
        };
    }

    private void StepJobs(Camera camera)
    {
        if (mMove.Step(out var place)) mLocalPosition = place;
        if (mZoom.Step(out var zoom))
        {
            if (camera.IsOrthographic) camera.OrthographicSize = zoom.X;
            else camera.FieldOfView = zoom.X;
        }
        if (mRotate.Step(out var angles)) camera.Object.LocalAngles = angles;
        if (mTarget.Step(out var target)) SetTargetPosition(target);
        if (mMyTownMove.Step(out place) && mMyTownTurn.Step(out angles))
        {
            mLocalPosition = place;
            camera.Object.LocalAngles = angles;
            SetGroundPos();
        }
    }

    private struct Job(Vector3 start, Vector3 target, float duration, CURVE curve)
    {
        private float time;

        public bool IsRunning { get; private set; } = true;

        public void Stop() => IsRunning = false;

        /// <returns>Whether there is a new value.</returns>
        public bool Step(out Vector3 value)
        {
            value = default;
            if (!IsRunning) return false;
            time += Clock.FrameTime;
            if (time >= duration)
            {
                time = duration;
                IsRunning = false;
            }
            value = start + (target - start) * Easing(time, duration, curve);
            return true;
        }
    }
}
