namespace Quorel.Engine;

/// <summary>
/// Makes, moves and draws small pictures: smoke, sparks, petals. The object's scale reaches the places and ways of the
/// particles, not their size. Hidden, a system stands still; shown again, it plays on.
/// </summary>
public sealed partial class ParticleSystem : Renderer
{
    /// <summary>Particles a second.</summary>
    public float Rate;

    public ParticleBurst[] Bursts = [];

    /// <summary>Seconds of one round of the emission clock.</summary>
    public float Duration = 1;

    /// <summary>Start a new round after each; without it emission ends after the first.</summary>
    public bool Loops = true;

    /// <summary>Switched off, no particles come; those that live fly on and the clock runs.</summary>
    public bool Emits = true;

    /// <summary>Play without being told.</summary>
    public bool StartsByItself = true;

    public float PlaybackSpeed = 1;
    public int MaxCount = 1000;

    public ParticleShape Shape = ParticleShape.Cone;
    public float Radius;

    /// <summary>How far the outermost particles of a cone lean outward, in degrees.</summary>
    public float Spread = 15;

    /// <summary>Size of the box shape.</summary>
    public Vector3 Extent = Vector3.One;

    /// <summary>Leave particles behind in the world instead of taking them along with the object.</summary>
    public bool LeavesBehind;

    /// <summary>Seconds that a particle lives.</summary>
    public FloatRange Life = 1;

    public FloatRange StartSpeed = 1;
    public FloatRange StartSize = 1;
    public Colour StartColour = Colour.White;

    /// <summary>Turn at the start, in degrees.</summary>
    public FloatRange StartAngle;

    /// <summary>Degrees a second.</summary>
    public FloatRange Spin;

    /// <summary>Acceleration downward; below 0 particles rise.</summary>
    public float Gravity;

    /// <summary>Part of its speed that a particle loses in a second.</summary>
    public float Drag;

    /// <summary>Factor of the start size over a life from 0 to 1.</summary>
    public Curve? SizeOverLife;

    /// <summary>Factor of the start colour over a life from 0 to 1.</summary>
    public Gradient? ColourOverLife;

    private Particle[] particles = [];
    private uint chance;
    private float time, owed;
    private bool isClockRunning;

    /// <summary>Living particles.</summary>
    public int Count { get; private set; }

    /// <summary>True from <see cref="Play"/> until emission has ended and the last particle has died.</summary>
    public bool IsPlaying => !IsPaused && (isClockRunning || Count > 0);

    public bool IsPaused { get; private set; }

    public bool IsStopped => !IsPlaying && !IsPaused;

    /// <summary>Seconds on the emission clock; setting it leaves the living particles as they are.</summary>
    public float Time
    {
        get => time;
        set => time = Loops ? Angles.Repeat(value, Round) : Math.Max(0, value);
    }

    /// <summary>Goes on after a pause; else starts anew, unless it still emits.</summary>
    public void Play(bool withChildren = true)
    {
        if (!IsPaused && !isClockRunning)
        {
            time = owed = 0;
            isClockRunning = true;
        }
        IsPaused = false;
        if (withChildren) TellChildren(static system => system.Play(false));
    }

    public void Pause(bool withChildren = true)
    {
        IsPaused = IsPlaying || IsPaused;
        if (withChildren) TellChildren(static system => system.Pause(false));
    }

    /// <summary>Ends the emission; living particles fly on.</summary>
    public void Stop(bool withChildren = true)
    {
        isClockRunning = IsPaused = false;
        if (withChildren) TellChildren(static system => system.Stop(false));
    }

    /// <summary>Takes all living particles away.</summary>
    public void Clear() => Count = 0;

    protected internal override void OnCreated()
    {
        chance = (uint)Dice.Range(1, int.MaxValue);
        if (StartsByItself) Play(false);
    }

    private void TellChildren(Action<ParticleSystem> order)
    {
        foreach (var child in Object.Children)
        {
            foreach (var system in child.GetAllBelow<ParticleSystem>(includeHidden: true)) order(system);
        }
    }
}
