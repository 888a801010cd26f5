namespace Quorel;

/// <summary>The narrowed view and the way: each approaches its goal, keeps it and returns.</summary>
public sealed partial class CameraShake
{
    private float originFOV, fov;
    private Phases view, coordinate;
    private Vector3 coordinateTarget;

    public void FOV(ActionCameraShakeData camData) =>
        FOV(camData.fov, camData.fovApproach, camData.fovKeep, camData.fovReturn);

    /// <param name="fovT">The angle of view to reach; 0 or less does nothing.</param>
    /// <param name="fovA">Seconds to reach it.</param>
    /// <param name="fovK">Seconds to keep it.</param>
    /// <param name="fovR">Seconds to return.</param>
    public void FOV(float fovT, float fovA, float fovK, float fovR)
    {
        if (fovT <= 0 || Get<Camera>() is not { } camera) return;
        // The view to which it returns is that before all changes, not one half-way through an earlier one.
        if (!view.IsRunning) originFOV = camera.FieldOfView;
        fov = fovT;
        view = new(fovA, fovK, fovR);
    }

    public void Coordinate(ActionCameraShakeData camData) =>
        Coordinate(camData, new(camData.coordinatePos_x, camData.coordinatePos_y, camData.coordinatePos_z), false);

    /// <param name="camData">The times, and the shift from a target.</param>
    /// <param name="target">The way, or with <paramref name="isObjectTarget"/> the place to which it leads.</param>
    /// <param name="isObjectTarget">The camera keeps its height over the place, and the shift comes on top.</param>
    public void Coordinate(ActionCameraShakeData camData, Vector3 target, bool isObjectTarget)
    {
        CaptureOrigin();
        coordinateTarget = isObjectTarget
            ? (target - originPosition) with { Y = 0 }
                + new Vector3(camData.coordinatePos_x, camData.coordinatePos_y, camData.coordinatePos_z)
            : target;
        coordinate = new(camData.coordinateApproach, camData.coordinateKeep, camData.coordinateReturn);
    }

    public void Coordinate(Vector3 targetVec, float approachTime, float keepTime, float returnTime)
    {
        originPosition = Object.LocalPosition;
        coordinateTarget = targetVec;
        coordinate = new(approachTime, keepTime, returnTime);
    }

    private void StepFOV()
    {
        if (Clock.FrameTime <= 0 || Get<Camera>() is not { } camera) return;
        float share = view.Step(Clock.FrameTime);
        camera.FieldOfView = originFOV + (fov - originFOV) * share;
    }

    /// <summary>The way leads across the picture, never toward it: its z plays no part.</summary>
    private void StepCoordinate()
    {
        if (Clock.FrameTime <= 0) return;
        float share = coordinate.Step(Clock.FrameTime);
        calcPos += coordinateTarget with { Z = 0 } * share;
        if (!coordinate.IsRunning) Object.LocalPosition = originPosition;
    }

    /// <summary>Three stretches of time, in which a share rises from 0 to 1, stays there and falls again.</summary>
    private struct Phases(float approach, float keep, float back)
    {
        private float elapsed;
        private int phase;

        public bool IsRunning { get; private set; } = true;

        /// <summary>Goes on and tells the share. Each stretch ends with the first frame after its time.</summary>
        public float Step(float seconds)
        {
            elapsed += seconds;
            switch (phase)
            {
                case 0:
                    if (elapsed <= approach) return elapsed / approach;
                    phase = 1;
                    return 1;
                case 1:
                    if (elapsed - approach > keep) phase = 2;
                    return 1;
                default:
                    float rest = elapsed - approach - keep;
                    IsRunning = rest <= back;
                    return IsRunning ? 1 - rest / back : 0;
            }
        }
    }
}
