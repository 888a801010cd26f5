namespace Quorel;

/// <summary>
/// What actions do with the main camera: a shake that dies down, a narrower view, a way there and back. The three run side by
/// side; shake and way count from one place of rest.
/// </summary>
public sealed partial class CameraShake : Component
{
    private bool isPause;
    private Vector3 originPosition;
    private Quaternion originRotation = Quaternion.Identity;
    private Vector3 calcPos;

    private Vector3 shakePos, shakeRot;
    private float endTime, elapsedTime;
    private float attenuationPos, attenuationRot;
    private bool isShakeStart;
    private bool isReturnOriginalPosition = true;

    private bool IsMoved => isShakeStart || coordinate.IsRunning;

    /// <summary>Shakes as an action says; its times count on the action's clock.</summary>
    public void Shake(ActionCameraShakeData camData)
    {
        isReturnOriginalPosition = camData.isReturnOriginalPosition;
        Shake(camData.endTime <= 0 ? 0 : camData.endTime - camData.targetTime,
            new(camData.pos_x, camData.pos_y, camData.pos_z), new(camData.rot_x, camData.rot_y, camData.rot_z),
            camData.AttenuationPos, camData.AttenuationRot);
    }

    /// <param name="time">Seconds after which it ends; 0 lets it die down.</param>
    /// <param name="pos">How far it moves the camera at most.</param>
    /// <param name="rot">How far it turns it at most, in degrees.</param>
    /// <param name="attenuationPosition">What it loses with every frame.</param>
    /// <param name="attenuationRotation">What its turns lose with every frame.</param>
    public void Shake(float time, Vector3 pos, Vector3 rot, float attenuationPosition, float attenuationRotation)
    {
        if (isShakeStart) Object.LocalRotation = originRotation;
        CaptureOrigin();
        originRotation = Object.LocalRotation;
        (shakePos, shakeRot) = (pos, rot);
        (attenuationPos, attenuationRot) = (attenuationPosition, attenuationRotation);
        endTime = MathF.Max(0, time);
        elapsedTime = 0;
        isShakeStart = true;
    }

    public void Shake() => Shake(1, new(0.2f), new(0.2f), 0.01f, 0.01f);

    public void ShakeEnd()
    {
        if (!isShakeStart) return;
        if (isReturnOriginalPosition)
        {
            Object.LocalPosition = originPosition;
            Object.LocalRotation = originRotation;
        }
        shakePos = shakeRot = Vector3.Zero;
        attenuationPos = attenuationRot = elapsedTime = 0;
        isShakeStart = false;
    }

    public void Pause() => isPause = true;

    public void Restart() => isPause = false;

    public bool IsPause() => isPause;

    /// <summary>Whether it shakes; a narrowed view and a way don't count.</summary>
    public bool IsCameraShake() => isShakeStart;

    public void SetOriginCameraData(Vector3 pos, Quaternion rot) => (originPosition, originRotation) = (pos, rot);

    public void SetReferencePosition(Vector3 pos) => originPosition = pos;

    public void AddReferencePosition(Vector3 addPosition) => originPosition += addPosition;

    public Vector3 GetReferencePosition() => originPosition;

    public void SetReferenceRotation(Quaternion rot) => originRotation = rot;

    public void AddReferenceRotation(Quaternion addRotation) =>
        originRotation = Angles.ToRotation(Angles.Of(originRotation) + Angles.Of(addRotation));

    public Quaternion GetReferenceRotation() => originRotation;

    protected override void OnStep()
    {
        calcPos = Vector3.Zero;
        if (!isPause)
        {
            if (isShakeStart) StepShake();
            if (view.IsRunning) StepFOV();
            if (coordinate.IsRunning) StepCoordinate();
        }
        if (IsMoved) Object.LocalPosition = originPosition + calcPos;
    }

    private void CaptureOrigin()
    {
        if (!IsMoved) originPosition = Object.LocalPosition;
    }

    private void StepShake()
    {
        elapsedTime += Clock.FrameTime;
        bool isOver = (endTime > 0 && endTime < elapsedTime) || !(IsAnyAbove0(shakePos) || IsAnyAbove0(shakeRot));
        if (isOver)
        {
            ShakeEnd();
            return;
        }
        calcPos += Draw(shakePos);
        Object.LocalRotation = Angles.ToRotation(Angles.Of(originRotation) + Draw(shakeRot));
        shakePos = Weaken(shakePos, attenuationPos);
        shakeRot = Weaken(shakeRot, attenuationRot);
    }

    private static bool IsAnyAbove0(Vector3 reach) => reach.X > 0 || reach.Y > 0 || reach.Z > 0;

    private static Vector3 Draw(Vector3 reach) => new(Draw(reach.X), Draw(reach.Y), Draw(reach.Z));

    private static float Draw(float reach) => reach > 0 ? Dice.Range(-reach, reach) : 0;

    private static Vector3 Weaken(Vector3 reach, float loss) =>
        new(Weaken(reach.X, loss), Weaken(reach.Y, loss), Weaken(reach.Z, loss));

    private static float Weaken(float reach, float loss) => reach > 0 ? reach - loss : reach;
}
