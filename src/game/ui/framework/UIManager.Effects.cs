namespace Quorel;

/// <summary>Particles in front of the interface.</summary>
public static partial class UIManager
{
    /// <summary>The spark of a touch, and the light that follows the finger from then on.</summary>
    private const string TouchStart = DefineResource.PATH_EFFECT + "eff_000_00150_000",
        TouchFollow = DefineResource.PATH_EFFECT + "eff_000_00160_000";

    /// <summary>Lights up a touched point of the screen.</summary>
    /// <returns>The light that is to follow the finger; none before the effects are loaded.</returns>
    public static SceneObject? CreateTouchEffect(Vector2 position)
    {
        if (!ResourceLoader.IsLoadEnd(TouchStart) || !ResourceLoader.IsLoadEnd(TouchFollow))
        {
            SystemLog.OutputLogError("タッチエフェクトが読み込めていません.");
            return null;
        }
        PlayAt(TouchStart, position);
        return PlayAt(TouchFollow, position);
    }

    public static void MoveTouchEffect(SceneObject touch_effect, Vector2 position) =>
        touch_effect.LocalPosition = GetUiFrontCamera().Get<Camera>()!.ScreenToWorld(new(position, 0)) + new Vector3(0, 0, 10);

    /// <summary>Shows or hides the sparks of touches, which belong in no photo.</summary>
    public static void ShowTouchEffects(bool value)
    {
        foreach (var effect in EffectManager.mEffectManagerObject?.Children ?? [])
        {
            if (effect.Name is TouchStart or TouchFollow) effect.IsActive = value;
        }
    }

    /// <summary>Lets the particles of an effect be seen just in front of a canvas.</summary>
    /// <param name="layer_num">Place in the list of canvases: 0 is the front one, 3 the main one.</param>
    public static void SetEffectSortingLayer(SceneObject effect_object, int layer_num)
    {
        string layer = $"UI_CANVAS_{layer_num + 1:00}_EFFECT";
        foreach (var particles in effect_object.GetAllBelow<ParticleSystem>(includeHidden: true)) particles.SortingLayer = layer;
        effect_object.SetLayerOfAll(LayerOf(layer_num));
    }

    private static SceneObject? PlayAt(string path, Vector2 position)
    {
        if (EffectManager.Play(path) is not { } effect) return null;
        MoveTouchEffect(effect, position);
        SetEffectSortingLayer(effect, 0);
        return effect;
    }
}
