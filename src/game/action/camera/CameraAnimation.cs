namespace Quorel;

/// <summary>
/// Flies the main camera along a recorded way. The clips move this object, whose scale carries the angle of view in its z;
/// <see cref="CameraAnimationTracking"/> takes the camera along.
/// </summary>
public sealed class CameraAnimation : Component
{
    private const string RootName = "CameraAnimationRoot";

    private Vector3 posBuf, etcBuf;
    private Quaternion rotBuf = Quaternion.Identity;
    private bool animStart;

    private ClipPlayer Player => Object.GetOrAdd<ClipPlayer>();

    /// <summary>
    /// The scene's own, made when the first action needs it. It hangs below an object that is put where the character stands, so
    /// that one clip serves everywhere.
    /// </summary>
    public static CameraAnimation OfScene() =>
        (Scene.Find(RootName) ?? SceneObject.Create(RootName, SceneObject.Create("CameraAnimationObject"))).GetOrAdd<CameraAnimation>();

    /// <summary>Lets the clips count from a character's place and direction.</summary>
    public void StartFrom(SceneObject character)
    {
        if (Object.Parent is { } start) (start.Position, start.Rotation) = (character.Position, character.Rotation);
    }

    public void SetAnimationClip(MotionClip? anim, string? name)
    {
        if (anim is null || string.IsNullOrEmpty(name))
        {
            SystemLog.OutputLogError("クリップかストリングが不正だよ！！");
            return;
        }
        Player.Add(anim, name).Wrap = ClipWrap.Once;
    }

    public void AttachAnimationData(MotionClip? animData, string animName)
    {
        if (animData is not null) Player.Add(animData, animName);
    }

    /// <summary>Starts a clip and notes where the camera was; one that isn't there is passed over.</summary>
    public void Play(string anim)
    {
        if (animStart)
        {
            SystemLog.OutputLogError("他のカメラアニメーションが再生中！！");
            return;
        }
        if (Player[anim] is null) return;
        if (Camera.Main is { } camera)
        {
            posBuf = camera.Object.LocalPosition;
            rotBuf = camera.Object.LocalRotation;
            etcBuf.Z = camera.FieldOfView;
        }
        animStart = Player.Play(anim);
    }

    public bool IsPlayingAnimation() => Player.IsPlaying;

    public bool IsEndAnimation(string anim) => Player[anim] is { } state && state.Time >= state.Length;

    public void End(string anim)
    {
        if (Player[anim] is not null) Player.Stop(anim);
        animStart = false;
    }

    public void SetSpeed(string anim, float speed)
    {
        if (Player[anim] is { } state) state.Speed = speed;
    }

    public void SetPosition(Vector3 pos) => Object.LocalPosition = pos;

    public Vector3 GetPosition() => Object.Position;

    public Quaternion GetRotate() => Object.Rotation;

    public Vector3 GetScale() => Object.LocalScale;

    /// <summary>Where the camera was when the latest clip began; its angle of view stands in the scale's z.</summary>
    public Vector3 GetOriginPosition() => posBuf;

    public Quaternion GetOriginRotate() => rotBuf;

    public Vector3 GetOriginScale() => etcBuf;

    protected override void OnStep()
    {
        if (!animStart || Player.IsPlaying) return;
        animStart = false;
        Object.LocalPosition = Vector3.Zero;
    }
}
