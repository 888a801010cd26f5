namespace Quorel;

/// <summary>
/// For whoever looks a model over: plays, halts and resumes its clips, and turns it with the mouse while Alt is held. A template
/// carries it; the game's own flows never do.
/// </summary>
public sealed class ActionTargetController : Component
{
    /// <summary>Degrees for each pixel that the mouse moves.</summary>
    private const float TurnSpeed = -0.5f;

    /// <summary>Seconds into the clip at which it was stopped; 0 for none.</summary>
    private float animationFlame;

    private float rotX, pointerX;

    /// <summary>The clip that was asked for last.</summary>
    public string playingAnimation { get; set; } = "";

    private ClipPlayer Player => Object.GetOrAdd<ClipPlayer>();

    /// <summary>Goes over into a clip; the one that was stopped goes on where it was.</summary>
    public void Play(string name)
    {
        if (Player[name] is { } state)
        {
            state.Speed = 1;
            if (name == playingAnimation && animationFlame > 0) (state.Time, animationFlame) = (animationFlame, 0);
            Player.CrossFade(name);
        }
        else
        {
            Log.Info("MonsterController > Animation data is not found");
        }
        playingAnimation = name;
    }

    public void Stop()
    {
        if (GetAnimationTime() is > 0 and float time) animationFlame = time;
        Player.Stop();
    }

    public void Stop(string name) => Player.Stop(name);

    /// <param name="mode">None lets each clip end in its own way.</param>
    public void SetAnimationMode(ClipWrap? mode) => Player.Wrap = mode;

    public ClipWrap? GetAnimationMode() => Player.Wrap;

    public MotionClip? GetAnimationClip(string name) => Player[name]?.Clip;

    /// <summary>Seconds into the present round of the clip.</summary>
    public float GetAnimationTime() => Player[playingAnimation]?.Time ?? 0;

    /// <summary>1 lets the clip run, anything else holds it.</summary>
    public void FrameStep(int flag)
    {
        if (Player[playingAnimation] is { } state) state.Speed = flag == 1 ? 1 : 0;
    }

    /// <summary>Says from which angle the next turn counts.</summary>
    public void setRot(float rot) => rotX = rot;

    public void RotateMonster(float x)
    {
        rotX = ClampAngle(rotX + x, -360, 360);
        Object.LocalAngles = new(0, rotX, 0);
    }

    public static float ClampAngle(float angle, float min, float max)
    {
        while (angle < -360) angle += 360;
        while (angle > 360) angle -= 360;
        return Math.Clamp(angle, min, max);
    }

    protected override void OnStep()
    {
        float moved = Input.Pointer.X - pointerX;
        pointerX = Input.Pointer.X;
        bool isDragging = Input.Touches is [{ Finger: 0, IsWheel: false, Phase: TouchPhase.Moved or TouchPhase.Stationary }, ..];
        if (isDragging && Input.IsHeld(Key.Alt)) RotateMonster(moved * TurnSpeed);
        else if (Input.IsPressed(Key.A)) rotX = 0;
    }
}
