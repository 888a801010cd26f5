namespace Quorel;

/// <summary>
/// Brings every service up in the order in which they need each other, over a few frames, and then hands over to
/// <see cref="GameMain"/> on the same object, which is switched off until then.
/// </summary>
public sealed class GameInitialize : Component
{
    private INITIALIZE_PHASE mPhase;

    private enum INITIALIZE_PHASE { BUNDLE_INIT, RESOURCE_INIT, OTHER_INIT }

    protected override void OnStart()
    {
        TimeManager.Initialize();
        BundleSystem.Initialize();
        BundleUpdator.Initialize();
        UserInfoManager.app_version = GameMain.VERSION;
    }

    protected override void OnStep()
    {
        switch (mPhase)
        {
            case INITIALIZE_PHASE.BUNDLE_INIT:
                ResourceLoader.Initialize();
                UIManager.LoadResource();
                EffectManager.LoadResource();
                mPhase = INITIALIZE_PHASE.RESOURCE_INIT;
                break;

            case INITIALIZE_PHASE.RESOURCE_INIT:
                ResourceLoader.Update();
                if (ResourceLoader.IsEndAll()) mPhase = INITIALIZE_PHASE.OTHER_INIT;
                break;

            case INITIALIZE_PHASE.OTHER_INIT:
                InputManager.Initialize();
                SceneStateManager.Initialize();
                UIManager.Initialize();
                FadeSystem.Initialize();
                SoundResourceManager.Initialize();
                SoundManager.Initialize();
                EffectManager.Initialize();
                EffectResourceManager.Initialize();
                ActionManager.Init();
                Get<GameMain>()!.Enabled = true;
                Enabled = false;
                break;
        }
    }
}
