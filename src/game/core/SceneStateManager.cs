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

    /// <summary>Where the game must go because something has failed, whatever the running scene wishes.</summary>
    private static SCENE? refuge;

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
        refuge = null;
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

    /// <summary>Leaves the running scene for another one, also while it loads. No later wish and no event comes between.</summary>
    public static void BreakOff(SCENE scene_level) => refuge = scene_level;

    public static void BackScene() => ChangeScene(mScenePrev);

    public static SCENE GetSceneLevel() => mSceneNow;

    public static SCENE GetSceneLevelPrev() => mScenePrev;

    public static SCENE GetSceneLevelNext() => mSceneNext;

    public static void Update()
    {
        // A running scene takes the mark away itself; between scenes the error dialog's button must still work.
        if (!mIsInitialized || mPhase is not (SCENE_BASE_PHASE.UPADATE or SCENE_BASE_PHASE.LORDING)) UIManager.SetButtonDown(false);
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
            Halt();
            return;
        }
        GiveUpLoading(mSceneNow == SCENE.MYTOWN ? SCENE.TITLE : SCENE.MYTOWN);
        UIWindowDialogErrorManager.Tell(TroubleNotice.BrokenPlace, DefineUI.UI_DIALOG_ERROR_MOVE_TYPE.CLOSE);
    }

    private static void GiveUpLoading(SCENE next)
    {
        if (!UIManager.IsClosed(DefineUI.UI_CALL_DEFINITION.LOADING)) ResourceLoader.CloseLoadingWindow();
        Leave();
        mSceneNow = mSceneNext = next;
        refuge = null;
    }

    /// <summary>The game can't go on. Where not even the dialog is there to say so, the log has the last word.</summary>
    private static void Halt()
    {
        mIsInitialized = false;
        if (!UIWindowDialogErrorManager.IsReady) Platform.Quit();
        else UIWindowDialogErrorManager.Tell(TroubleNotice.BrokenGame, DefineUI.UI_DIALOG_ERROR_MOVE_TYPE.EXIT);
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

            // What the scene waits for may be what has failed.
            case SCENE_BASE_PHASE.LORDING when refuge is { } next:
                GiveUpLoading(next);
                return false;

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
                if (!mIsChangingScene && refuge is null) return false;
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

            // A touch in the fade may have asked the server something; the answer must find its windows still there.
            case SCENE_BASE_PHASE.FADE_OUT_END:
                return refuge is not null || PlayerManager.GetPlayerDataManager() is not { IsWaitingForServer: true };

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
        Halt();
        return false;
    }

    private static void Exit()
    {
        Leave();
        if (refuge is { } next)
        {
            mSceneNext = next;
            refuge = null;
        }
        // An event that the move sets off asks for its own scene and so takes the place of the next one. It waits for a place where
        // the player stays: a replay, a talk and a visit lead back, and the title may find a record that was stored before.
        else if (mSceneNow >= SCENE.TITLE && mSceneNext is >= SCENE.WORLD and <= SCENE.FIELD
            && !EventOccurrenceManager.CheckMapOutEvent(mSceneNow, mSceneNext))
        {
            EventOccurrenceManager.CheckMapInEvent(mSceneNext);
        }
        mSceneNow = mSceneNext;
        if (mSceneNow >= SCENE.TITLE) PlayerManager.GetPlayerDataManager()?.SaveAtSceneEnd();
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
