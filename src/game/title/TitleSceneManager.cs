using static Quorel.DefineResource;

namespace Quorel;

/// <summary>Loads the title, steps it and cleans up behind it.</summary>
public sealed class TitleSceneManager(TitleScene root) : SceneBase
{
    private TitleGameManager? mTitleGameManager;

    public override void Init()
    {
        mTitleGameManager = SceneObject.Create("TitleGameManager", root.Object).Add<TitleGameManager>();
        UIManager.CreateBaseUI();
    }

    public override void LoadStart()
    {
        ResourceLoader.Load(TitleGameManager.CameraPath, RESOURCE_CATEGORY.TEMP);
        ResourceLoader.Load(TitleGameManager.BackgroundPath, RESOURCE_CATEGORY.TEMP);
        ResourceLoader.Load(TitleGameManager.ScreenPath, RESOURCE_CATEGORY.TEMP);
        EffectResourceManager.Load(CEffectDefine.EFFECT_ENUM.UI_TITLE_LOGO);
        EffectResourceManager.Load(CEffectDefine.EFFECT_ENUM.UI_TITLE_LOOP);
    }

    public override bool Loading() => ResourceLoader.IsEndAll();

    public override void LoadEnd()
    {
        ResourceLoader.CloseLoadingWindow();
        mTitleGameManager!.Initialize();
    }

    public override void Update()
    {
        // What a button has taken is no tap on the title, and while the server is asked or its failure told, nothing counts.
        if (UIManager.IsConnecting()) return;
        if (UIManager.TryButtonDown()) UIManager.SetButtonDown(false);
        else if (PlayerManager.GetPlayerDataManager() is not { IsWaitingForServer: true }) mTitleGameManager!.UpdateGame();
    }

    public override void Exit()
    {
        mTitleGameManager = null;
        CleanUp();
    }
}
