namespace Quorel;

/// <summary>One of the two dice as it is seen: it hangs among the windows, turns, hops and shows a face.</summary>
internal sealed class FieldDie
{
    private const float Depth = 10;

    /// <summary>The part of the way to its face that a die turns in 1/30 s.</summary>
    private const float TurnSpeed = 0.5f;

    /// <summary>Cosine of half the angle at which a die counts as having come to rest.</summary>
    private const float AtRest = 0.9996f;

    /// <summary>How a die lies to show 1 to 6 to the player, leaning a little so that it looks round.</summary>
    private static readonly Quaternion[] faces = Array.ConvertAll<Vector3, Quaternion>(
        [new(-75, -15, 0), new(-15, 165, 0), new(0, -105, -15), new(0, 75, 15), new(15, -15, 0), new(0, 75, 105)],
        Angles.ToRotation);

    private readonly SceneObject body, middle;
    private readonly ClipPlayer? hop;
    private readonly Material? pips;
    private Quaternion target;

    /// <summary>The number of the effect that follows the die; 0 for none.</summary>
    private int glow;

    public FieldDie(SceneObject item)
    {
        Object = item;
        hop = item.GetBelow<ClipPlayer>();
        var renderer = item.GetBelow<MeshRenderer>();
        body = hop?.Object.Find("msh/msh_01") ?? item;
        middle = item.Find("Middle") ?? item;
        pips = renderer is null ? null : Array.Find(renderer.Materials, static m => m?.Name == "pips");
        foreach (var part in item.GetAllBelow<Renderer>(includeHidden: true)) part.SortingLayer = "UI_CANVAS_05_3D";
        Show(2);
        Rest();
    }

    public SceneObject Object { get; }

    /// <summary>Degrees about the three axes in 1/30 s.</summary>
    public Vector3 Spin { get; set; }

    public bool IsHopping => hop is { IsPlaying: true };

    public Texture? Picture
    {
        get => pips?.MainTexture;
        set
        {
            if (pips is not null) pips.MainTexture = value;
        }
    }

    /// <summary>Says which face to turn to.</summary>
    public void Show(int value) => target = faces[Math.Clamp(value, 1, faces.Length) - 1];

    /// <summary>Lies with its face up at once.</summary>
    public void Rest() => body.LocalRotation = target;

    /// <summary>Turns towards its face.</summary>
    /// <returns>Whether it shows it.</returns>
    public bool Turn()
    {
        body.LocalRotation = Quaternion.Slerp(body.LocalRotation, target, Math.Min(1, TurnSpeed * Steps));
        return MathF.Abs(Quaternion.Dot(body.LocalRotation, target)) > AtRest;
    }

    /// <summary>Turns where it hangs, as seen by the player.</summary>
    public void Spinning() => body.LocalRotation = Quaternion.Normalize(Angles.ToRotation(Spin * Steps) * body.LocalRotation);

    /// <summary>Turns about its own axes, which tumble with it.</summary>
    public void Tumble() => body.LocalRotation = Quaternion.Normalize(body.LocalRotation * Angles.ToRotation(Spin * Steps));

    public void Hop() => hop?.Play();

    public void PlaceAt(Vector2 canvasPoint) => Object.LocalPosition = PlaceOf(canvasPoint);

    /// <summary>Glides part of the way.</summary>
    public void GlideTo(Vector2 canvasPoint, float part) =>
        Object.LocalPosition = Vector3.Lerp(Object.LocalPosition, PlaceOf(canvasPoint), part);

    /// <summary>Lets an effect shine round the die; without one nothing happens.</summary>
    public void Attach(SceneObject? effect)
    {
        if (effect.Under(middle) is not null) UIManager.SetEffectSortingLayer(effect!, DefineUI.UI_CANVAS_NUM_MAX - 1);
    }

    /// <summary>Lets an effect follow the die until it has fallen.</summary>
    public void StartGlow(int effect_id)
    {
        StopGlow();
        Attach(EffectManager.Play(effect_id, null, out glow));
    }

    public void StopGlow()
    {
        if (glow > 0) EffectManager.Stop(glow);
        glow = 0;
    }

    private static float Steps => Clock.FrameTime * Clock.StepsPerSecond;

    private static Vector3 PlaceOf(Vector2 canvasPoint) =>
        UIManager.GetUiCamera().Get<Camera>().CanvasToWorldPoint(new(canvasPoint, 0)) with { Z = Depth };
}
