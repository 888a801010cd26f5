namespace Quorel;

/// <summary>What the scenes of rooms share: their cameras and the way out.</summary>
public abstract class InteriorSceneManager : PlaceSceneManager
{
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
}
