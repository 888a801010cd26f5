using System.Collections;

namespace Quorel;

/// <summary>Leads from the start scene on to the title. It can also bring the packages up to date without asking the player.</summary>
public sealed class StartGameManager : Component
{
    public bool bundleUpdating { get; private set; }

    public bool bundleUpdated { get; private set; }

    /// <summary>A routine that fetches what has changed and lets the loaders begin anew with it.</summary>
    public IEnumerator UpdateBundle()
    {
        bundleUpdating = true;
        try
        {
            if (!BundleUpdator.StartFetch()) yield break;
            while (BundleUpdator.IsFetching()) yield return null;
            if (!BundleUpdator.StartUpdate()) yield break;
            while (BundleUpdator.IsUpdating()) yield return null;
            bundleUpdated = BundleUpdator.IsUpdateSucceeded();
            BundleResourceLoader.Terminate();
            BundleUpdator.Terminate();
            BundleUpdator.Initialize();
            BundleResourceLoader.Initialize();
        }
        finally
        {
            bundleUpdating = false;
        }
    }

    protected override void OnStep()
    {
        if (SceneStateManager.GetSceneLevel() == DefineScene.SCENE.START) SceneStateManager.ChangeScene(DefineScene.SCENE.TITLE);
    }
}
