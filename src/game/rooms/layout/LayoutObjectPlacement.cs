namespace Quorel;

/// <summary>
/// The layout engine of a room, or of the town's symbol. A room has cells, on which objects and flat floor pieces stand, and
/// papers. The engine builds it from a layout that its owner supplies, lets the player change it, and hands the changes back.
/// With a symbol's anchor there is no room: the engine shows the symbol, and nothing else.
/// </summary>
public sealed partial class LayoutObjectPlacement : Component
{
    /// <summary>What those who place villagers write into their own maps for a taken cell.</summary>
    public const int FLOOR_CHARACTER = -3;

    /// <summary>Templates that carry the materials of the marks under a lifted object, which may or may not be put down.</summary>
    public const string PATH_PANEL_VALID = DefineResource.PATH_PREFAB_COMMON + "CustomPanel/panel_valid";
    public const string PATH_PANEL_INVALID = DefineResource.PATH_PREFAB_COMMON + "CustomPanel/panel_invalid";

    public const int DEFAULT_PUSH_INSTANCE_ID = -1;

    /// <summary>Frames after which a press lifts an object.</summary>
    public const int LONG_PRESS_FLAME = 30;

    public static readonly int DEFAULT_LAYER = Layers.Number("Default");
    public static readonly int FRONT_OBJ_LAYER = Layers.Number("FrontObject"), FRONT_OBJ_LAYER_MASK = 1 << FRONT_OBJ_LAYER;
    public static readonly int FLOOR_LAYER = Layers.Number("TownFloor"), FLOOR_LAYER_MASK = 1 << FLOOR_LAYER;

    /// <summary>Keeps the marks off the floor.</summary>
    public static readonly Vector3 PANEL_ADJUST = new(0, 0.008f, 0.008f);

    /// <summary>The tint of an object that can't be put down where it is.</summary>
    public static readonly Colour INVALID_COLOR = new(1, 0.5f, 0.5f);

    internal static readonly LayoutData Vacant = new(LayoutData.FLOOR_VACANT, null);

    private readonly LayoutObjectUtility mLayoutObjectUtility = new();
    private readonly LayoutObjectGimmick mLayoutObjectGimmick = new();
    private readonly LayoutObjectConnect mLayoutObjectConnect = new();
    private readonly LayoutObjectHanging mLayoutObjectHanging = new();
    private readonly StateManager<LAYOUT_OBJ_PLACEMENT_STATE> mStateManager = new();
    private PlayerDataManager mPlayerDataManager = null!;
    private AreaCameraController? mCameraController;
    private SceneObject? mTownSymbolAnchor;
    private bool isInitialized;

    private SetSymbolDelegate? mSetSymbolDelegate;
    private SetLayoutDelegate? mSetLayoutDelegate;
    private OpenCustomWindowDelegate? mOpenCustomWindowDelegate;
    private SetupLayoutDelegate? mSetupLayoutDelegate;

    private Dictionary<int, LayoutData> mDictionaryFloorLayout = [];
    private Dictionary<int, LayoutData> mDictionaryFloorLayoutChip = [];
    private Paper mWallPaper = Paper.None, mFloorPaper = Paper.None;
    private List<Material> mListMaterialFloor = [], mListMaterialWall = [];
    private int mTownSymbolId = -1;
    private bool mIsRemoveUnqualified = true;

    /// <summary>What covers the walls or the floor, and in which colour.</summary>
    private readonly record struct Paper(int Id, int Color)
    {
        public static readonly Paper None = new(-1, 0);
    }

    public void SetCameraController(AreaCameraController camera_controller) => mCameraController = camera_controller;

    public void SetSymbolAnchor(SceneObject symbol_anchor) => mTownSymbolAnchor = symbol_anchor;

    public void SetOpenCustomWindowFunc(OpenCustomWindowDelegate open_window_func) =>
        mOpenCustomWindowDelegate = open_window_func;

    public void SetSetupLayoutFunc(SetupLayoutDelegate setup_layout_func) => mSetupLayoutDelegate = setup_layout_func;

    /// <summary>Takes the materials on which the papers go.</summary>
    public void SetMaterialFloorAndWall(List<Material> list_mat_floor, List<Material> list_mat_wall)
    {
        mListMaterialFloor = list_mat_floor;
        mListMaterialWall = list_mat_wall;
    }

    /// <summary>Asks for what every engine needs, be the layout changed by the player or not.</summary>
    public static void LoadResource()
    {
        ResourceLoader.Load(PATH_CONTROLS);
        ResourceLoader.Load(PATH_PANEL_VALID);
        ResourceLoader.Load(PATH_PANEL_INVALID);
        EffectResourceManager.Load(CEffectDefine.EFFECT_ENUM.FURNITURE_SMALL);
        EffectResourceManager.Load(CEffectDefine.EFFECT_ENUM.FURNITURE_MEDIUM);
        EffectResourceManager.Load(CEffectDefine.EFFECT_ENUM.FURNITURE_LARGE);
    }

    /// <summary>Makes the engine ready once everything is loaded that it has asked for.</summary>
    public void Initialize()
    {
        mPlayerDataManager = PlayerManager.GetPlayerDataManager()!;
        if (isInitialized) return;
        isInitialized = true;
        Object.Add<TrainManger>();
        SetupControls();
        mMaterialPanelValid = MaterialOf(PATH_PANEL_VALID);
        mMaterialPanelInvalid = MaterialOf(PATH_PANEL_INVALID);
        mLayoutObjectConnect.Initialize(mLayoutObjectUtility);
        mLayoutObjectHanging.Initialize(mLayoutObjectUtility);
        mStateManager.Initialize();
        mStateManager.RegistState(LAYOUT_OBJ_PLACEMENT_STATE.INACTIVE, ProcessInactive);
        mStateManager.RegistState(LAYOUT_OBJ_PLACEMENT_STATE.WAITING_UI, static () => { });
        mStateManager.RegistState(LAYOUT_OBJ_PLACEMENT_STATE.WAITING_LOAD, ProcessWaitingLoad);
        mStateManager.RegistState(LAYOUT_OBJ_PLACEMENT_STATE.WAITING_LOAD_PLACE, ProcessWaitingLoadInPlace);
        mStateManager.RegistState(LAYOUT_OBJ_PLACEMENT_STATE.NON_SELECTING, ProcessNonSelecting);
        mStateManager.RegistState(LAYOUT_OBJ_PLACEMENT_STATE.MOVING, ProcessMoving);
        mStateManager.RegistState(LAYOUT_OBJ_PLACEMENT_STATE.FLOATING, ProcessFloating);
        mStateManager.SetInitState(LAYOUT_OBJ_PLACEMENT_STATE.INACTIVE);
    }

    /// <summary>To be called once a frame.</summary>
    public void Execute() => mStateManager.Update();

    /// <summary>Whether the player is changing the room.</summary>
    public bool IsCustom() => mStateManager.GetStateEnum() != LAYOUT_OBJ_PLACEMENT_STATE.INACTIVE;

    public void CheckStopSound(int instance_id) => mLayoutObjectGimmick.CheckStopSound(instance_id);

    public void ChangeSEVolume(int instance_id, float volume) => mLayoutObjectGimmick.ChangeSEVolume(instance_id, volume);

    /// <summary>Takes all objects away, as when the room is built anew; the layout stays as it is.</summary>
    public void RemoveObjects()
    {
        foreach (var holder in Object.Children)
        {
            if (holder.Children is [var layout_obj, ..]) CheckStopSound(layout_obj.Id);
        }
        Object.Clear();
    }

    /// <summary>Hands the room over to whoever keeps it.</summary>
    private void StoreLayout() => mSetLayoutDelegate?.Invoke(
        mWallPaper.Id, mWallPaper.Color, mFloorPaper.Id, mFloorPaper.Color, mDictionaryFloorLayout, mDictionaryFloorLayoutChip);

    private Dictionary<int, LayoutData> MapOf(bool isChip) => isChip ? mDictionaryFloorLayoutChip : mDictionaryFloorLayout;

    private static bool IsChip(int layout_obj_id) =>
        LayoutObjectUtility.IsCategory(layout_obj_id, CLayoutObjectCategoryData.LAYOUT_OBJ_CATEGORY.FLOOR_CHIP);
}
