using static Quorel.DefineScene;

namespace Quorel;

/// <summary>
/// Leads the game from scene to scene. A scene is a template whose root component registers the scene's manager; it goes
/// through the phases below, a frame or more each, until somebody asks for another scene.
/// </summary>
public static class SceneStateManager
{
    /// <summary>Templates by the number of the scene.</summary>
    private static readonly string[] paths =
    [
        "Prefabs/Scene/SetUpScene",
        "Prefabs/Scene/DownloadScene",
        "Prefabs/Scene/SetUpBundleScene",
        "Prefabs/Scene/StartScene",
        "Prefabs/Scene/TitleScene",
        "Prefabs/Scene/WorldScene",
        "Prefabs/Scene/MyHomeScene",
        "Prefabs/Scene/VillagerScene",
        "Prefabs/Scene/MyTownScene",
        "Prefabs/Scene/SanctuaryScene",
        "Prefabs/Scene/FieldScene",
        "Prefabs/Scene/EventScene",
        "Prefabs/Scene/SpiritTalkScene",
        "Prefabs/Scene/VisitScene",
    ];

    private static SceneBase? mRunningScene;
    private static SceneObject? mSceneRootObject;
    private static SCENE_BASE_PHASE mPhase;
    private static DownloadManager? mDownloadManager;
    private static SCENE mSceneNow, mScenePrev, mSceneNext;
    private static bool mIsChangingScene, mIsInitialized, mIsRunningSceneInitialized;

    private enum SCENE_BASE_PHASE
    {
        DOWNLOAD_INIT,
        DOWNLOAD,
        REGIST,
        INIT,
        LOAD_START,
        LORDING,
        LOAD_END,
        UNLOAD_START,
        UNLOAD_UPDATE,
        FADE_IN_START,
        FADE_IN_RUN,
        FADE_IN_END,
        UPADATE,
        FADE_OUT_START,
        FADE_OUT_RUN,
        FADE_OUT_END,
        EXIT,
    }

    /// <summary>Up to the title there is nothing to see between two phases, and no frame is spent on it.</summary>
    internal static bool IsStarting =>
        mSceneNow < SCENE.TITLE || (mSceneNow == SCENE.TITLE && mPhase < SCENE_BASE_PHASE.FADE_IN_START);

    /// <summary>Whether the scene is loaded behind the loading window.</summary>
    private static bool HasLoadingWindow => mSceneNow >= SCENE.WORLD && mSceneNow != SCENE.EVENT;

    /// <summary>Begins anew with the set-up scene.</summary>
    public static void Initialize()
    {
        mRunningScene = null;
        mSceneRootObject = null;
        mPhase = SCENE_BASE_PHASE.DOWNLOAD_INIT;
        mSceneNow = mScenePrev = mSceneNext = SCENE.SET_UP;
        mIsChangingScene = mIsRunningSceneInitialized = false;
        mIsInitialized = true;
        Roads.SceneName = () => mPhase == SCENE_BASE_PHASE.UPADATE ? mSceneNow.ToString() : "";
    }

    public static void RegistScene(SceneBase scene)
    {
        if (mRunningScene is null) mRunningScene = scene;
        else SystemLog.OutputLogError("[SceneManager] mRunningScene is not null.");
    }

    /// <summary>Asks for another scene. The change begins after the running scene's next step; the last wish counts.</summary>
    public static void ChangeScene(SCENE scene_level)
    {
        if (scene_level < 0 || (int)scene_level >= paths.Length)
        {
            SystemLog.OutputLogError($"[SceneManager] There is no scene {scene_level}.");
            return;
        }
        mSceneNext = scene_level;
        mIsChangingScene = true;
    }

    public static void BackScene() => ChangeScene(mScenePrev);

    public static SCENE GetSceneLevel() => mSceneNow;

    public static SCENE GetSceneLevelPrev() => mScenePrev;

    public static SCENE GetSceneLevelNext() => mSceneNext;

    public static void Update()
    {
        while (mIsInitialized && TryPhase())
        {
            mPhase++;
            if (!IsStarting) break;
        }
    }

    /// <summary>A scene that fails on its way in would fail again in every frame: the game leaves it for another one.</summary>
    private static bool TryPhase()
    {
        try
        {
            return RunPhase();
        }
        catch (Exception fault) when (mPhase is >= SCENE_BASE_PHASE.INIT and <= SCENE_BASE_PHASE.LOAD_END && !Scene.StopsAtFaults)
        {
            SystemLog.OutputLogError($"[SceneManager] The scene {mSceneNow} can't be entered: {fault}");
            TakeRefuge();
            return false;
        }
    }

    /// <summary>Leads from a broken scene to the town, from a broken town to the title. Without a title there is no game.</summary>
    private static void TakeRefuge()
    {
        if (mSceneNow <= SCENE.TITLE)
        {
            mIsInitialized = false;
            return;
        }
        var refuge = mSceneNow == SCENE.MYTOWN ? SCENE.TITLE : SCENE.MYTOWN;
        if (!UIManager.IsClosed(DefineUI.UI_CALL_DEFINITION.LOADING)) ResourceLoader.CloseLoadingWindow();
        Leave();
        mSceneNow = mSceneNext = refuge;
    }

    /// <returns>Whether the phase has ended.</returns>
    private static bool RunPhase()
    {
        switch (mPhase)
        {
            case SCENE_BASE_PHASE.DOWNLOAD_INIT:
                if (mSceneNow == SCENE.MYTOWN) mDownloadManager = SceneObject.Create("DownloadManager").Add<DownloadManager>();
                if (HasLoadingWindow) ResourceLoader.OpenLoadingWindow();
                return true;

            case SCENE_BASE_PHASE.DOWNLOAD:
                if (mDownloadManager is null) return true;
                if (!mDownloadManager.IsFinished()) return false;
                mDownloadManager.Object.Destroy();
                mDownloadManager = null;
                return true;

            case SCENE_BASE_PHASE.REGIST:
                return Regist(paths[(int)mSceneNow]);

            case SCENE_BASE_PHASE.INIT:
                if (!mIsRunningSceneInitialized)
                {
                    mRunningScene!.Init();
                    mIsRunningSceneInitialized = true;
                    // A wish from the time between two scenes has been granted by now.
                    mIsChangingScene = false;
                    FadeSystem.ContinueCheck();
                }
                return ResourceLoader.IsEndAll();

            case SCENE_BASE_PHASE.LOAD_START:
                mRunningScene!.LoadStart();
                return true;

            case SCENE_BASE_PHASE.LORDING:
                if (!UIManager.TryButtonDown()) return mRunningScene!.Loading();
                UIManager.SetButtonDown(false);
                return false;

            case SCENE_BASE_PHASE.LOAD_END:
                mRunningScene!.LoadEnd();
                if (mSceneNow >= SCENE.WORLD && !UIManager.IsClosed(DefineUI.UI_CALL_DEFINITION.LOADING))
                    ResourceLoader.CloseLoadingWindow();
                return true;

            case SCENE_BASE_PHASE.FADE_IN_START:
                FadeSystem.FadeInStart();
                return true;

            case SCENE_BASE_PHASE.FADE_IN_END:
                InputManager.SetEnable(true);
                TouchFunctions.SetRaycastEnable(true);
                return true;

            case SCENE_BASE_PHASE.UPADATE:
                mRunningScene!.Update();
                if (!mIsChangingScene) return false;
                InputManager.SetEnable(false);
                mScenePrev = mSceneNow;
                mIsChangingScene = false;
                return true;

            case SCENE_BASE_PHASE.FADE_OUT_START:
                FadeSystem.FadeOutStart();
                InputManager.SetEnable(false);
                TouchFunctions.SetRaycastEnable(false);
                return true;

            case SCENE_BASE_PHASE.FADE_IN_RUN or SCENE_BASE_PHASE.FADE_OUT_RUN:
                return FadeSystem.IsFadeEnd();

            case SCENE_BASE_PHASE.EXIT:
                Exit();
                return false;

            default:
                return true;
        }
    }

    private static bool Regist(string path)
    {
        ResourceLoader.Load(path, DefineResource.RESOURCE_CATEGORY.TEMP);
        if (!ResourceLoader.IsEndAll()) return false;
        ResourceLoader.ReleaseUnusedAssets();
        if (ResourceLoader.GetDataAsSceneObject(path) is { } template) mSceneRootObject = Scene.Instantiate(template);
        if (mRunningScene is not null) return true;
        SystemLog.OutputLogError($"[SceneManager] The template \"{path}\" registers no scene; the game can't go on.");
        mSceneRootObject?.Destroy();
        mIsInitialized = false;
        return false;
    }

    private static void Exit()
    {
        Leave();
        // An event that the move sets off asks for its own scene and so takes the place of the next one.
        if (mSceneNow >= SCENE.TITLE && !EventOccurrenceManager.CheckMapOutEvent(mSceneNow, mSceneNext))
            EventOccurrenceManager.CheckMapInEvent(mSceneNext);
        mSceneNow = mSceneNext;
        if (mSceneNow >= SCENE.TITLE) PlayerManager.GetPlayerDataManager()?.ResumeSaving();
    }

    private static void Leave()
    {
        try
        {
            mRunningScene!.Exit();
        }
        catch (Exception fault) when (!Scene.StopsAtFaults)
        {
            SystemLog.OutputLogError($"[SceneManager] The scene {mSceneNow} didn't end well: {fault}");
        }
        mSceneRootObject?.Destroy();
        mSceneRootObject = null;
        mRunningScene = null;
        mIsRunningSceneInitialized = false;
        mPhase = SCENE_BASE_PHASE.DOWNLOAD_INIT;
    }
}
