namespace Quorel;

/// <summary>
/// The root of everything that the player sees in front of the world: two cameras, five canvases with a mask panel each, the
/// windows by number, the pieces that they share, texts and pictures. The first two canvases live as long as the program, the
/// others as long as a scene.
/// </summary>
public static partial class UIManager
{
    private const string Root = "GameMain";
    private const string CameraPath = DefineResource.PATH_PREFAB_COMMON + "Camera/";
    private const string CanvasPath = DefineResource.PATH_PREFAB_UI + "Canvas";

    /// <summary>How many canvases outlive a scene.</summary>
    private const int Lasting = 2;

    /// <summary>The canvases that the front camera draws.</summary>
    private const int InFront = 3;

    private static readonly List<SceneObject> canvases = [], maskPanels = [];
    private static SceneObject? root, modelRoot, uiCamera, uiFrontCamera;
    private static UIAtlasManager? atlasManager;

    public static UIAtlasManager AtlasManager
    {
        get
        {
            SystemLog.Assert(atlasManager is not null, "[UIManager] AtlasManager is null !!!");
            return atlasManager!;
        }
    }

    /// <summary>Asks for what <see cref="Initialize"/> needs.</summary>
    public static void LoadResource()
    {
        RequestTemplate(CameraPath + "UI Camera", stays: false);
        RequestTemplate(CameraPath + "UI Front Camera", stays: false);
    }

    public static void Initialize()
    {
        canvases.Clear();
        maskPanels.Clear();
        windows.Clear();
        root = Scene.Find(Root)?.Find("UIManager");
        SetButtonDown(false);
        SetPreventRaycastUiDown(false);
        uiCamera = MakeCamera("UI Camera");
        uiFrontCamera = MakeCamera("UI Front Camera");
        atlasManager = new();
    }

    /// <summary>Makes what is missing of the interface when a scene begins.</summary>
    public static void CreateBaseUI()
    {
        CreateCanvas();
        if (!modelRoot.Exists()) modelRoot = SceneObject.Create("UI3dModelRoot", root);
        if (SceneStateManager.GetSceneLevel() >= DefineScene.SCENE.TITLE) GetStatusBar().IsActive = false;
    }

    public static void CreateCanvas()
    {
        if (canvases.Count > DefineUI.UI_CANVAS_NUM_MAX)
        {
            SystemLog.OutputLogWarning("これ以上 Canvas を追加できません.");
            return;
        }
        for (int i = canvases.Count; i < DefineUI.UI_CANVAS_NUM_MAX; i++)
        {
            var item = Make(CanvasPath, $"Canvas_{i + 1:00}", root);
            item.SetLayerOfAll(LayerOf(i));
            var canvas = item.GetOrAdd<Canvas>();
            canvas.Camera = (i < InFront ? uiFrontCamera : uiCamera)?.Get<Camera>();
            canvas.SortingLayer = $"UI_CANVAS_{i + 1:00}";
            canvases.Add(item);
            maskPanels.Add(item.Find("MaskPanel") ?? item);
            SystemLog.OutputLogMessage("Create " + item.Name);
        }
    }

    /// <summary>Closes all windows and takes away what belongs to the scene that ends.</summary>
    public static void CleanUpManager()
    {
        foreach (var window in windows.Values.ToArray())
        {
            if (!window.IsClosed()) window.Close();
        }
        CleanUpDictionary();
        for (int i = canvases.Count - 1; i >= Lasting; i--)
        {
            canvases[i].Destroy();
            canvases.RemoveAt(i);
            maskPanels.RemoveAt(i);
        }
        foreach (var window in windows.Values) window.ForgetDestroyed();
        modelRoot?.Destroy();
        SetButtonDown(false);
        SetPreventRaycastUiDown(false);
    }

    /// <summary>The main canvas.</summary>
    public static SceneObject GetCanvas() => GetCanvas(0)!;

    /// <param name="num">0 is the main canvas, higher numbers lie in front of it, -1 behind.</param>
    public static SceneObject? GetCanvas(int num) => ByNumber(canvases, num, "範囲外の Canvas を参照しています.");

    /// <summary>The panel of the main canvas, on which most windows stand.</summary>
    public static SceneObject GetMaskPanel() => GetMaskPanel(0)!;

    /// <inheritdoc cref="GetCanvas(int)"/>
    public static SceneObject? GetMaskPanel(int num) => ByNumber(maskPanels, num, "範囲外の MaskPanel を参照しています.");

    /// <summary>Where models shown in windows hang.</summary>
    public static SceneObject GetUI3dModel() => modelRoot!;

    public static SceneObject GetUiCamera() => uiCamera!;

    public static SceneObject GetUiFrontCamera() => uiFrontCamera!;

    /// <summary>Where an object lies on a mask panel, whatever it hangs under.</summary>
    public static Vector2 GetCanvasPosition(int num, SceneObject game_object) =>
        GetMaskPanel(num)?.ToLocal(game_object.Position) is { } point ? new(point.X, point.Y) : Vector2.Zero;

    /// <summary>The point of the main canvas under a point of the screen.</summary>
    public static Vector2 ScreenToCanvas(Vector2 position) => GetCanvas().Get<Canvas>()!.ScreenToCanvas(position);

    public static float GetCanvasWidth() => canvases[0].AddRect().Size.X;

    public static float GetCanvasHeight() => canvases[0].AddRect().Size.Y;

    public static float GetCanvasResolutionX() => Canvas.Reference.X;

    public static float GetCanvasResolutionY() => Canvas.Reference.Y;

    /// <summary>Makes a window, or a piece of one, from a loaded template.</summary>
    internal static SceneObject Make(string template, string name, SceneObject? parent) =>
        ResourceLoader.Instantiate(template, name, parent);

    /// <summary>
    /// The controller of a window or panel that stands on a mask panel: found there by name, or made from its template.
    /// </summary>
    public static T Place<T>(string template, string name, int panel = 0) where T : UIWindowController, new()
    {
        var parent = GetMaskPanel(panel);
        var item = parent?.Find(name) ?? Make(template, name, parent);
        if (item.Get<T>() is { } known) return known;
        var controller = item.Add<T>();
        controller.Initialize();
        return controller;
    }

    /// <summary>Asks for a template that a window is made from later.</summary>
    /// <param name="stays">Keep it when scenes change.</param>
    public static void RequestTemplate(string path, bool stays) =>
        ResourceLoader.Load(path, stays ? DefineResource.RESOURCE_CATEGORY.UI : DefineResource.RESOURCE_CATEGORY.TEMP);

    private static int LayerOf(int canvas) => Layers.Number(canvas < InFront ? "UI_Front" : "UI");

    private static SceneObject? ByNumber(List<SceneObject> list, int num, string complaint)
    {
        int place = DefineUI.UI_CANVAS_MAIN_INDEX - num;
        if (place >= 0 && place < list.Count) return list[place];
        SystemLog.OutputLogError(complaint);
        return null;
    }

    private static SceneObject MakeCamera(string name)
    {
        var camera = Make(CameraPath + name, name, Scene.Find(Root));
        camera.GetOrAdd<CameraAspectRatioController>();
        return camera;
    }
}
