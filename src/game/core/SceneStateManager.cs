using static Quorel.DefineScene;

namespace Quorel;

/// <summary>Leads the game from scene to scene.</summary>
public static class SceneStateManager
{
    private static SceneBase? mRunningScene;
    private static SCENE mSceneNow, mScenePrev, mSceneNext;
    private static bool mIsChangingScene;

    public static void RegistScene(SceneBase scene)
    {
        if (mRunningScene is null) mRunningScene = scene;
        else SystemLog.OutputLogError("[SceneManager] mRunningScene is not null.");
    }

    public static void Update()
    {
        mRunningScene?.Update();
        if (!mIsChangingScene) return;
        mIsChangingScene = false;
        mScenePrev = mSceneNow;
        mSceneNow = mSceneNext;
    }

    /// <summary>Asks for another scene; the last wish before the running scene's next step ends counts.</summary>
    public static void ChangeScene(SCENE scene_level)
    {
        mSceneNext = scene_level;
        mIsChangingScene = true;
    }

    public static void BackScene() => ChangeScene(mScenePrev);

    public static SCENE GetSceneLevel() => mSceneNow;

    public static SCENE GetSceneLevelPrev() => mScenePrev;

    public static SCENE GetSceneLevelNext() => mSceneNext;
}
