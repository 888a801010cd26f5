namespace Quorel;

/// <summary>
/// Plays particle effects: copies of templates that were loaded before, in one list, from which they go by themselves when
/// they are over. The caller places the object that he gets; with the number that some plays also give he can stop the effect
/// later, or see that it has ended.
/// </summary>
public static partial class EffectManager
{
    /// <summary>With more effects than this, each new one takes the place of an elder one that doesn't loop.</summary>
    public const int EFFECT_NUM_MAX = 128;

    private const string CameraPath = "Prefabs/Common/Camera/Effect Camera";
    private const int LastIndex = 9999;

    /// <summary>All that play, the eldest first.</summary>
    public static readonly List<EffectData> mEffectList = [];

    public static SceneObject? mEffectManagerObject;
    public static SceneObject? mEffectCamera;

    private static int mEffectIndex;

    /// <summary>Asks for what <see cref="Initialize"/> needs.</summary>
    public static void LoadResource() => ResourceLoader.Load(CameraPath);

    public static void Initialize()
    {
        var main = Scene.Find("GameMain");
        mEffectManagerObject = SceneObject.Create("EffectManager");
        mEffectManagerObject.SetParent(main, keepWorld: true);
        mEffectManagerObject.Position = Vector3.Zero;
        mEffectList.Clear();
        spares.Clear();

        if (ResourceLoader.GetDataAsSceneObject(CameraPath) is not { } template) return;
        mEffectCamera = Scene.Instantiate(template, main);
        mEffectCamera.Name = "Effect Camera";
        mEffectCamera.Add<EffectCameraController>();
        mEffectCamera.Add<CameraAspectRatioController>();
    }

    /// <summary>Lets one effect go that is over: to be called once a frame.</summary>
    public static void Update()
    {
        foreach (var data in mEffectList)
        {
            if (!IsOver(data)) continue;
            Release(data);
            return;
        }
    }

    /// <summary>Lets the effects that are drawn over the world be seen from this camera.</summary>
    public static void SetCamera(SceneObject? main_camera)
    {
        if (mEffectCamera.Exists()) mEffectCamera.Get<EffectCameraController>()?.Initialize(main_camera);
    }

    public static SceneObject? Play(string? file_path) => Play(file_path, null, out _);

    public static SceneObject? Play(string? file_path, string? layer) => Play(file_path, layer, out _);

    /// <param name="layer">Name of the layer for the particles; without one they keep the template's.</param>
    /// <param name="index">The effect's number, or 0 when there is none.</param>
    /// <returns>The effect, or none when its template isn't loaded.</returns>
    public static SceneObject? Play(string? file_path, string? layer, out int index)
    {
        var data = Start(file_path, NumberOf(layer), mayReturn: false);
        index = data?.mIndex ?? 0;
        return data?.mEffect;
    }

    public static SceneObject? Play(int id) => Play(PathOf(id), null, out _);

    public static SceneObject? Play(int id, string? layer) => Play(PathOf(id), layer, out _);

    /// <param name="id">Row of <see cref="CEffectResourceData"/>.</param>
    /// <inheritdoc cref="Play(string?, string?, out int)"/>
    public static SceneObject? Play(int id, string? layer, out int index) => Play(PathOf(id), layer, out index);

    public static SceneObject? Play(CEffectDefine.EFFECT_ENUM effect_define) => Play(PathOf(effect_define), null, out _);

    /// <summary>Plays an effect that exists once more from its beginning.</summary>
    public static void Play(SceneObject effect_object)
    {
        if (ParticleOf(effect_object) is not { } particle) return;
        particle.Stop();
        particle.Play();
    }

    /// <summary>Hangs an effect that has just begun on an object, to go where that goes; without an effect nothing happens.</summary>
    public static SceneObject? Under(this SceneObject? effect, SceneObject parent)
    {
        effect?.SetParent(parent);
        return effect;
    }

    public static void Stop(int index) => Stop(GetListForIndex(index));

    public static void Stop(string? file_path) => Stop(GetListForFilePath(file_path));

    public static void Stop(CEffectDefine.EFFECT_ENUM effect_define) => Stop(PathOf(effect_define));

    public static void StopByResourceId(int id) => Stop(PathOf(id));

    public static void StopAll()
    {
        foreach (var data in mEffectList)
        {
            Stop(data);
            if (data.mIsDestory) data.mDestoryCnt = 0;
        }
    }

    public static void Pause(string? file_path) => GetListForFilePath(file_path)?.mParticle.Pause();

    public static void Pause(SceneObject effect_object) => ParticleOf(effect_object)?.Pause();

    public static void PauseAll()
    {
        foreach (var data in mEffectList)
        {
            if (!data.mParticle.Exists()) continue;
            data.mParticle.Pause();
            if (data.mParticle.Loops) data.mTime = data.mParticle.Time;
        }
    }

    public static void Replay(string? file_path) => Replay(GetListForFilePath(file_path)?.mParticle);

    public static void Replay(SceneObject effect_object) => Replay(ParticleOf(effect_object));

    /// <summary>Lets go on what <see cref="PauseAll"/> has halted.</summary>
    public static void ReplayAll()
    {
        foreach (var data in mEffectList)
        {
            if (!data.mParticle.Exists() || !data.mParticle.IsPaused) continue;
            data.mParticle.Play();
            if (!data.mParticle.Loops) continue;
            foreach (var system in data.Systems) system.Time = data.mTime;
            if (data.mIsDestory) data.mParticle.Stop();
        }
    }

    public static bool IsLoop(SceneObject effect_object) => ParticleOf(effect_object) is { Loops: true };

    /// <summary>The first effect of a path that nobody has stopped.</summary>
    public static EffectData? GetListForFilePath(string? file_path)
    {
        foreach (var data in mEffectList)
        {
            if (!data.mIsDestory && data.mFilePath == file_path) return data;
        }
        return null;
    }

    /// <summary>The first effect of a path, also one that is on its way out.</summary>
    public static SceneObject? GetEffectForFilePath(string? file_path)
    {
        foreach (var data in mEffectList)
        {
            if (data.mFilePath == file_path) return data.mEffect;
        }
        return null;
    }

    public static EffectData? GetListForIndex(int index)
    {
        foreach (var data in mEffectList)
        {
            if (data.mIndex == index) return data;
        }
        return null;
    }

    /// <summary>Moves an effect and its particles to a layer; without a name they stay where they are.</summary>
    public static void SetParticleLayer(SceneObject effect, string? layer) => SetParticleLayer(effect, NumberOf(layer));

    internal static string? PathOf(int id) => CEffectResourceData.GetData(id).mResourcePath;

    private static string? PathOf(CEffectDefine.EFFECT_ENUM effect_define) =>
        PathOf(CEffectDefine.GetData((int)effect_define).mResourceId);

    /// <summary>The number of a layer, -1 for none.</summary>
    private static int NumberOf(string? layer)
    {
        if (string.IsNullOrEmpty(layer)) return -1;
        int number = Layers.Number(layer);
        if (number < 0) Log.ErrorOnce($"No effect can move to the layer \"{layer}\", which doesn't exist.");
        return number;
    }

    private static void SetParticleLayer(SceneObject effect, int layer)
    {
        if (layer < 0) return;
        effect.Layer = layer;
        foreach (var system in effect.GetAllBelow<ParticleSystem>()) system.Object.Layer = layer;
    }

    /// <summary>The particle system that stands for the whole effect: that of its first child.</summary>
    private static ParticleSystem? ParticleOf(SceneObject? effect) =>
        effect.Exists() && effect.Children.Count > 0 ? effect.Children[0].Get<ParticleSystem>() : null;

    private static void Replay(ParticleSystem? particle)
    {
        if (particle.Exists() && (particle.IsPaused || particle.IsStopped)) particle.Play();
    }

    /// <summary>Lets no more particles come. What loops would play on for ever and is marked to go a while later.</summary>
    private static void Stop(EffectData? data)
    {
        if (data is null || !data.mParticle.Exists()) return;
        foreach (var system in data.Systems) system.Emits = false;
        data.mIsDestory |= data.mParticle.Loops;
    }

    private static bool IsOver(EffectData data)
    {
        if (!data.mEffect.Exists() || !data.mParticle.Exists()) return true;
        if (data.mParticle.IsPaused) return false;
        if (!data.mParticle.Loops) return !data.IsPlaying;
        return data.mIsDestory && (data.mDestoryCnt-- <= 0 || data.IsSpent);
    }
}
