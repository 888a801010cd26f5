namespace Quorel;

/// <summary>Turns a character's head to what it looks at and shows its mood, whatever clip moves it.</summary>
public sealed class CharacterFace : Component
{
    private const string HEAD = "Reference/Hips/Body/Head";
    private const float MOST_YAW = 65, MOST_PITCH = 25;

    /// <summary>Beyond this a head doesn't try.</summary>
    private const float OUT_OF_SIGHT = 110;

    /// <summary>How much of the way the head turns in a second.</summary>
    private const float SPEED = 6;

    private SceneObject? head, eyes, gladEyes, mouth, openMouth;
    private CharacterFace? other;
    private Quaternion pose, written;
    private float yaw, pitch;
    private MOOD mood;

    public enum MOOD
    {
        CALM,

        /// <summary>The eyes laugh.</summary>
        GLAD,

        /// <summary>The mouth stands open.</summary>
        AMAZED,
    }

    public MOOD Mood
    {
        get => mood;
        set
        {
            if (mood == value) return;
            Show(mood, false);
            Show(mood = value, true);
        }
    }

    /// <summary>Follows somebody's face.</summary>
    public void LookAt(CharacterFace face) => other = face;

    public void LookAhead() => other = null;

    protected override void OnCreated()
    {
        head = Object.Find(HEAD);
        eyes = head?.Find("Eyes");
        gladEyes = head?.Find("EyesGlad");
        mouth = head?.Find("Mouth");
        openMouth = head?.Find("MouthOpen");
    }

    protected override void OnLateStep()
    {
        Show(mood, true);
        if (head is null) return;
        float wantedYaw = 0, wantedPitch = 0;
        if (other.Exists() && other.head is not null)
        {
            var way = other.head.Position - head.Position;
            float toSide = Angles.Difference(Object.WorldAngles.Y, float.RadiansToDegrees(MathF.Atan2(way.X, way.Z)));
            if (Math.Abs(toSide) < OUT_OF_SIGHT)
            {
                float up = float.RadiansToDegrees(MathF.Atan2(way.Y, new Vector2(way.X, way.Z).Length()));
                wantedYaw = Math.Clamp(toSide, -MOST_YAW, MOST_YAW);
                wantedPitch = Math.Clamp(-up, -MOST_PITCH, MOST_PITCH);
            }
        }
        yaw = Maths.Lerp(yaw, wantedYaw, Clock.FrameTime * SPEED);
        pitch = Maths.Lerp(pitch, wantedPitch, Clock.FrameTime * SPEED);
        // A clip that doesn't move the head leaves it as it was written here.
        if (head.LocalRotation != written) pose = head.LocalRotation;
        written = Angles.ToRotation(new(pitch, yaw, 0)) * pose;
        head.LocalRotation = written;
    }

    private void Show(MOOD which, bool isOn)
    {
        if (which == MOOD.GLAD) Exchange(eyes, gladEyes, isOn);
        else if (which == MOOD.AMAZED) Exchange(mouth, openMouth, isOn);

        static void Exchange(SceneObject? usual, SceneObject? other, bool isOn)
        {
            if (usual is null || other is null) return;
            usual.IsActive = !isOn;
            other.IsActive = isOn;
        }
    }
}
