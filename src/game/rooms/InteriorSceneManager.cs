namespace Quorel;

/// <summary>What the scenes of a single place share, be it a room or a corner of the sanctuary: their sounds and the way out.</summary>
public abstract class InteriorSceneManager : PlaceSceneManager
{
    /// <summary>Asks for the sounds that are heard in rooms, or in another scene.</summary>
    internal static void LoadSounds(DefineScene.SCENE scene = DefineScene.SCENE.MYHOME)
    {
        foreach (var sound in CCommonSoundDefine.mCommonSoundDefineStructDic.Values)
        {
            if (sound.mScene != (int)scene) continue;
            string? path = CSoundSeResourceData.GetData(sound.mSeResourceID).mResourcePath;
            if (!string.IsNullOrEmpty(path)) SoundResourceManager.Load(path);
        }
    }

    /// <summary>Puts up a room's cameras, what is seen beyond the room, and what event scripts look for by name.</summary>
    /// <returns>The controller of the main camera, which still has to learn how far it may go.</returns>
    internal static MyhomeCameraController MakeCameras(SceneObject parent)
    {
        var main = CameraAspectRatioController.Make(DefineResource.PATH_PREFAB_MYHOME + "MyHomeMainCamera", "Main Camera", parent);
        CameraAspectRatioController.Make(DefineResource.PATH_PREFAB_MYHOME + "MyHomeBgCamera", "Bg Camera", parent)
            .Add<TrackingCamera>().Initialize(main);
        SceneObject.Create("EventUIManager", parent);
        SceneObject.Create("EventFadeController", parent).Add<EventFadeController>().Initialize();
        EffectManager.SetCamera(main);
        MyhomeGenerate.MakeBackground(parent);
        return main.Add<MyhomeCameraController>();
    }

    /// <summary>Lets conversations lead a room's main camera, from where it is.</summary>
    internal static EventCameraController MakeEventCamera(SceneObject main_camera)
    {
        var controller = main_camera.Add<EventCameraController>();
        controller.Initialize();
        controller.CheckCameraProjection((int)CMapCategoryData.MAP_CATEGORY.MAP_HOUSE);
        controller.SetPosition(main_camera.LocalPosition);
        controller.SetRotation(main_camera.LocalAngles);
        controller.InitializeSize();
        return controller;
    }

    /// <summary>Lets the button that leads out run an action.</summary>
    internal static void SetupWayOut(
        Action leave, CCommonUiText.COMMON_UI_TEXT name = CCommonUiText.COMMON_UI_TEXT.ID_UI_TEXT_0500004) =>
        SetupButton(UIManager.GetButtonReturn(), name, leave);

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
}
