namespace Quorel;

/// <summary>
/// How effects come and go. Those of actions come by the dozen, and nobody else holds them: they wait for their next turn
/// instead of being made anew.
/// </summary>
public static partial class EffectManager
{
    /// <summary>Frames for which the last particles of a looping effect may still be seen.</summary>
    private const int FadingFrames = 120;

    private static readonly Dictionary<SceneObject, Stack<EffectData>> spares = [];

    /// <summary>Takes an effect away at once.</summary>
    public static void Release(EffectData effect_data)
    {
        mEffectList.Remove(effect_data);
        if (effect_data.TemplateToReturnTo is { } template && effect_data.mEffect.Exists()) PutAside(effect_data, template);
        else effect_data.mEffect?.Destroy();
    }

    public static void Release(string? file_path)
    {
        if (GetListForFilePath(file_path) is { } data) Release(data);
    }

    public static void Release(CEffectDefine.EFFECT_ENUM effect_define) => Release(PathOf(effect_define));

    /// <summary>Takes all effects away, as each scene does when it ends.</summary>
    public static void ReleaseAll()
    {
        foreach (var data in mEffectList) data.mEffect?.Destroy();
        mEffectList.Clear();
        foreach (var waiting in spares.Values)
        {
            foreach (var data in waiting) data.mEffect?.Destroy();
        }
        spares.Clear();
    }

    /// <summary>Takes all effects away and gives back their templates.</summary>
    public static void ResourceReleaseAll()
    {
        ReleaseAll();
        EffectResourceManager.ReleaseAll();
    }

    /// <summary>Plays an effect that no one but the caller will hold, and he no longer than it plays.</summary>
    /// <param name="layer">Number of the layer for the particles; -1 keeps the template's.</param>
    internal static EffectData? PlayForAction(string? file_path, int layer) => Start(file_path, layer, mayReturn: true);

    private static EffectData? Start(string? file_path, int layer, bool mayReturn)
    {
        if (ResourceLoader.GetDataAsSceneObject(file_path) is not { } template) return null;
        if (mEffectList.Count > EFFECT_NUM_MAX) MakeRoom();
        // One that moves to another layer can't easily be brought back.
        mayReturn &= layer < 0;
        var data = mayReturn ? TakeSpare(template) : null;
        data ??= Make(template, file_path!);
        if (data is null) return null;

        data.TemplateToReturnTo = mayReturn ? template : null;
        data.mIndex = mEffectIndex = mEffectIndex % LastIndex + 1;
        data.mDestoryCnt = FadingFrames;
        data.mIsDestory = false;
        mEffectList.Add(data);
        SetParticleLayer(data.mEffect, layer);
        foreach (var system in data.Systems)
        {
            system.Stop(withChildren: false);
            system.Play(withChildren: false);
        }
        return data;
    }

    private static EffectData? Make(SceneObject template, string file_path)
    {
        var effect = Scene.Instantiate(template);
        effect.SetParent(mEffectManagerObject, keepWorld: true);
        effect.Name = file_path;
        if (ParticleOf(effect) is { } particle) return new(effect, particle, file_path);
        Log.ErrorOnce($"The effect \"{file_path}\" has no particle system on its first child.");
        effect.Destroy();
        return null;
    }

    private static void MakeRoom()
    {
        foreach (var data in mEffectList)
        {
            if (!data.mEffect.Exists() || data.mParticle.Loops) continue;
            Release(data);
            return;
        }
    }

    private static void PutAside(EffectData data, SceneObject template)
    {
        data.mIndex = 0;
        foreach (var system in data.Systems)
        {
            system.Stop(withChildren: false);
            system.Clear();
        }
        data.mEffect.SetParent(mEffectManagerObject);
        // Particles are gone by themselves, and hiding has its price.
        if (data.HasMeshes) data.mEffect.IsActive = false;
        if (!spares.TryGetValue(template, out var waiting)) spares.Add(template, waiting = []);
        waiting.Push(data);
    }

    private static EffectData? TakeSpare(SceneObject template)
    {
        if (!spares.TryGetValue(template, out var waiting) || !waiting.TryPop(out var data)) return null;
        data.mEffect.IsActive = true;
        foreach (var system in data.Systems) system.Emits = true;
        data.Scaling?.Restart();
        return data;
    }

    /// <summary>One effect that plays.</summary>
    public sealed class EffectData
    {
        internal EffectData(SceneObject effect, ParticleSystem particle, string path)
        {
            mEffect = effect;
            mParticle = particle;
            mFilePath = path;
            Systems = [.. effect.GetAllBelow<ParticleSystem>()];
            HasMeshes = effect.GetBelow<MeshRenderer>() is not null;
            Scaling = effect.GetBelow<EffectScriptScaling_StartSize>();
        }

        public SceneObject mEffect { get; }

        /// <summary>Stands for the whole effect: whether it loops and whether it is paused.</summary>
        public ParticleSystem mParticle { get; }

        public string mFilePath { get; }

        /// <summary>From 1 to 9999, then from 1 again.</summary>
        public int mIndex { get; internal set; }

        /// <summary>A looping effect that was stopped and goes when its last particles have had their time.</summary>
        public bool mIsDestory { get; internal set; }

        public int mDestoryCnt { get; internal set; }

        /// <summary>Where a looping effect was when it was paused.</summary>
        public float mTime { get; internal set; }

        /// <summary>The particle systems that start and end together.</summary>
        internal ParticleSystem[] Systems { get; }

        internal bool HasMeshes { get; }

        internal EffectScriptScaling_StartSize? Scaling { get; }

        /// <summary>Set for effects that are used again.</summary>
        internal SceneObject? TemplateToReturnTo { get; set; }

        /// <summary>Whether a part that comes to an end by itself hasn't reached it.</summary>
        internal bool IsPlaying
        {
            get
            {
                foreach (var system in Systems)
                {
                    if (!system.Loops && system.IsPlaying) return true;
                }
                return false;
            }
        }

        /// <summary>Whether it can be used again at once, for nothing of it is seen any more.</summary>
        internal bool IsSpent
        {
            get
            {
                if (TemplateToReturnTo is null) return false;
                foreach (var system in Systems)
                {
                    if (system.Count > 0) return false;
                }
                return true;
            }
        }
    }
}
