using static Quorel.DefineResource;

namespace Quorel;

/// <summary>
/// Where every feature gets its resources: it asks for a path, without ending, in one frame, looks in later frames whether
/// everything is there, and then takes it. Nothing is loaded that wasn't asked for, and everything stays as long as its
/// category says. Paths that lie in a downloaded package come from there, all others from the program's own content.
/// </summary>
public static partial class ResourceLoader
{
    private static readonly Dictionary<string, ResourceInfo> infos = [];

    /// <summary>What is being loaded, the oldest request first.</summary>
    private static readonly List<ResourceInfo> pending = [];

    private static bool mIsEndAll;
    private static bool is_error_dialog_opened;

    public enum REGIST_STATE { NOT_EXIST, LODING, COMPLETE, FILE_NOT_FOUND, MAX }

    public static ResourceLoaderCharacter ResourceLoaderCharacter { get; } = new();

    public static ResourceLoaderMonster ResourceLoaderMonster { get; } = new();

    public static ResourceLoaderTree ResourceLoaderTree { get; } = new();

    public static ResourceLoaderTreasure ResourceLoaderTreasure { get; } = new();

    public static ResourceLoaderGround ResourceLoaderGround { get; } = new();

    public static ResourceLoaderObstacle ResourceLoaderObstacle { get; } = new();

    public static ResourceLoaderStage ResourceLoaderStage { get; } = new();

    /// <summary>To be called once at the start, before anything is asked for.</summary>
    public static void Initialize()
    {
        infos.Clear();
        pending.Clear();
        BundleResourceLoader.Initialize();
        mUILoadingController = null;
        is_error_dialog_opened = false;
    }

    /// <summary>To be called once a frame.</summary>
    public static void Update()
    {
        if (!is_error_dialog_opened && !mIsEndAll) ReadPending();
    }

    /// <summary>Asks for a resource. A path that is already there stays and may change its category.</summary>
    /// <param name="is_atlas">Whether it is a sheet of pictures.</param>
    /// <returns>0 if it was known or comes from a package, else -1: neither tells whether it will be found.</returns>
    public static int Load(string? path, RESOURCE_CATEGORY category = RESOURCE_CATEGORY.TEMP, bool is_atlas = false)
    {
        if (string.IsNullOrEmpty(path))
        {
            SystemLog.OutputLogError("Resource の Path が入力されていません.");
            return -1;
        }
        // The set-up scene doesn't know the player's language yet, and the packages may be out of date.
        if (SceneStateManager.GetSceneLevel() == DefineScene.SCENE.SET_UP)
        {
            if (EnglishTwin.Of(path) is { } twin) Register(twin, category, is_atlas, is_bundled: false);
            return Register(path, category, is_atlas, is_bundled: false);
        }
        path = EnglishTwin.Choose(path);
        return Register(path, category, is_atlas, BundleResourceLoader.IsBundled(path));
    }

    /// <summary>Whether a resource is there or will never be.</summary>
    public static bool IsLoadEnd(string? path) => Find(EnglishTwin.Choose(path)) is { State: not REGIST_STATE.LODING };

    /// <summary>Whether a resource is there; one that nobody has asked for is no fault here.</summary>
    public static bool Has(string path) => infos.GetValueOrDefault(path)?.State == REGIST_STATE.COMPLETE;

    public static REGIST_STATE GetLoadState(string? path) => Find(path)?.State ?? REGIST_STATE.NOT_EXIST;

    /// <summary>The resource, whatever it is; none if it isn't there.</summary>
    public static object? GetData(string? path) => Find(EnglishTwin.Choose(path))?.Resource;

    public static TextAsset? GetDataAsTextAsset(string? path) => Find(path)?.Resource as TextAsset;

    public static SceneObject? GetDataAsSceneObject(string? path) => GetData(path) as SceneObject;

    /// <summary>Makes a copy of a loaded template under a parent; an empty object stands in for one that isn't loaded.</summary>
    public static SceneObject Instantiate(string template, string name, SceneObject? parent)
    {
        var item = GetDataAsSceneObject(template) is { } original ? Scene.Instantiate(original) : SceneObject.Create(name);
        item.Name = name;
        item.SetParent(parent);
        return item;
    }

    /// <summary>The first picture of a sheet.</summary>
    public static Sprite? GetDataAsSprite(string? path) => Find(path)?.Sheet?.Sprites.FirstOrDefault();

    /// <summary>All pictures of a sheet.</summary>
    public static Sprite[]? GetDataAtlas(string? path) => Find(path)?.Sheet?.Sprites.ToArray();

    /// <summary>Gives a resource back; who still uses it keeps it.</summary>
    public static void Release(string? path)
    {
        if (Find(path, "登録されていないリソースを解放しようとしました.") is not { } info) return;
        infos.Remove(info.Path);
        pending.Remove(info);
        if (info.IsBundled) BundleResourceLoader.Release(info.Path);
    }

    /// <inheritdoc cref="Release"/>
    public static void ReleaseImmediate(string? path) => Release(path);

    /// <summary>Gives back everything of a category, in every cache.</summary>
    public static void ReleaseByCategory(RESOURCE_CATEGORY category)
    {
        EffectResourceManager.ReleaseByCategory(category);
        SoundResourceManager.ReleaseByCategory(category);
        ActionManager.ReleaseByCategory(category);
        foreach (var info in infos.Values.Where(i => i.Category == category).ToArray()) Release(info.Path);
        ReleaseUnusedAssets();
    }

    /// <summary>Lets all temporary resources age when a scene ends.</summary>
    public static void CheckOldTempResource()
    {
        EffectResourceManager.CheckOldTempResource();
        SoundResourceManager.CheckOldTempResource();
        ActionManager.CheckOldTempResource();
        foreach (var info in infos.Values) info.Category = info.Category.Aged();
    }

    /// <summary>Whether everything that anybody asked for is there.</summary>
    public static bool IsEndAll() => mIsEndAll && ActionManager.IsLoadEnd();

    public static void ReleaseUnusedAssets() => Assets.FreeUnused();

    /// <summary>Chooses the language in which later packages are fetched.</summary>
    public static void SetBundleLanguageType(BinaryDataSetter.LANGUAGE_TYPE language_type) =>
        BundleResourceLoader.SetBundleLanguageType(language_type);

    private static int Register(string path, RESOURCE_CATEGORY category, bool is_atlas, bool is_bundled)
    {
        if (infos.TryGetValue(path, out var known))
        {
            known.Category = known.Category.Renewed(category);
            return 0;
        }
        SystemLog.OutputLogMessage($"[ResourceLoader] Load : {path}, Category : {category}");
        var info = new ResourceInfo(path, category, is_atlas, is_bundled);
        infos.Add(path, info);
        pending.Add(info);
        mIsEndAll = false;
        return is_bundled ? BundleResourceLoader.Load(path, is_atlas) : -1;
    }

    /// <param name="complaint">Written into the log when nobody has asked for the path.</param>
    private static ResourceInfo? Find(string? path, string complaint = "登録されていないリソースを参照しようとしました.")
    {
        if (path is not null && infos.TryGetValue(path, out var info)) return info;
        SystemLog.OutputLogError($"{complaint} {path}");
        return null;
    }

    /// <summary>Reads what isn't there yet until the frame's time is spent, but at least one.</summary>
    private static void ReadPending()
    {
        var budget = new FrameBudget(mUILoadingController.Exists() || SceneStateManager.GetSceneLevel() < DefineScene.SCENE.TITLE);
        int read = 0;
        foreach (var info in pending)
        {
            var bundle = info.IsBundled ? BundleResourceLoader.GetLoadState(info.Path) : REGIST_STATE.COMPLETE;
            if (bundle == REGIST_STATE.NOT_EXIST)
            {
                ReportLostPackage();
                return;
            }
            if (bundle == REGIST_STATE.LODING) continue;
            if (read++ > 0 && budget.IsSpent) break;
            info.Read();
        }
        pending.RemoveAll(static i => i.State != REGIST_STATE.LODING);
        mIsEndAll = pending.Count == 0;
    }
}
