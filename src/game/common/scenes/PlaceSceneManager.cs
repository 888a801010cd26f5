namespace Quorel;

/// <summary>
/// What the scenes share in which the player touches a world behind windows: how they wait for resources, take their steps and
/// clean up.
/// </summary>
public abstract class PlaceSceneManager : SceneBase
{
    public override bool Loading() => ResourceLoader.IsEndAll();

    public override void Update()
    {
        if (UIManager.TryButtonDown())
        {
            UIManager.SetButtonDown(false);
            return;
        }
        // Also behind the dialog that tells of a failed request: what waits for the answer must not run on without it.
        if (PlayerManager.GetPlayerDataManager() is { IsWaitingForServer: true }) return;
        // A finger on a window must not touch what lies behind it.
        if (UIManager.TryPreventRaycastUiDown())
        {
            UIManager.SetPreventRaycastUiDown(false);
            InputManager.SetEnable(false);
        }
        Execute();
        if (!InputManager.IsEnable()) InputManager.SetEnable(true);
    }

    public override void Exit()
    {
        UIManager.AtlasManager.Release();
        CleanUp();
    }

    /// <summary>Asks for the sounds that are heard in a scene.</summary>
    internal static void LoadSounds(
        DefineScene.SCENE scene, DefineResource.RESOURCE_CATEGORY category = DefineResource.RESOURCE_CATEGORY.TEMP)
    {
        foreach (var sound in CCommonSoundDefine.mCommonSoundDefineStructDic.Values)
        {
            if (sound.mScene != (int)scene) continue;
            string? path = CSoundSeResourceData.GetData(sound.mSeResourceID).mResourcePath;
            if (!string.IsNullOrEmpty(path)) SoundResourceManager.Load(path, category);
        }
    }

    /// <summary>Shows one of the buttons that lead away from a place.</summary>
    internal static UIButtonController SetupButton(SceneObject overlay, CCommonUiText.COMMON_UI_TEXT name, Action click)
    {
        overlay.IsActive = true;
        var button = overlay.Find("Controller/Button")!;
        var controller = button.GetOrAdd<UIButtonController>();
        controller.Initialize();
        controller.SetSoundSE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_ENTER_01);
        controller.SetListenerOnClick(click);
        if (button.Get<Text>("Text_Button") is { } label) label.Value = UIManager.GetCommonUIText(name);
        return controller;
    }

    /// <summary>The place's own step.</summary>
    protected abstract void Execute();
}
