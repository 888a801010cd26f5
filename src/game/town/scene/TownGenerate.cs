using static Quorel.CEffectDefine;
using static Quorel.CQuestEventDefine;
using static Quorel.CTownData;
using static Quorel.CTownProgressEnum;
using static Quorel.DefineResource;

namespace Quorel;

/// <summary>
/// Builds what the town consists of: ground, backdrop, its two sides, which the story opens, the symbol's place and the
/// buildings. Events that play in the town build their backdrop with it, too.
/// </summary>
public sealed class TownGenerate
{
    private const string Ground = PATH_PREFAB_MYTOWN + "Ground";
    private const string Background = PATH_PREFAB_MYTOWN + "Background";
    private const string Screen = PATH_PREFAB_UI_MYTOWN + "UI_Screen_02";
    private const string LeftSide = "BuildingAnchor012", RightSide = "BuildingAnchor011", SymbolAnchor = "SimbolAnchor";
    private const string FarmSign = "Signboard/obj_mytown_000001_008", MineSign = "Signboard/obj_mytown_000001_010";

    /// <summary>Squared distance from the park's camera anchor at which the symbol can't be heard any more.</summary>
    private const float Earshot = 200;

    /// <summary>What every player's home has from the beginning.</summary>
    private static readonly int[] starterObjects = [101, 102];

    private PlayerDataManager mPlayerDataManager = null!;
    private LayoutObjectPlacement mLayoutObjectPlacement = null!;
    private TownBuildingManager mBuildingManager = null!;
    private SceneObject mGroundTransform = null!;
    private SceneObject? mSymbolAnchor;
    private Vector3 mParkCameraAnchorPosition;
    private SceneObject mParentTransform = null!;

    public LayoutObjectPlacement GetLayoutObjectPlacement() => mLayoutObjectPlacement;

    public TownBuildingManager GetTownBuildingManager() => mBuildingManager;

    public SceneObject GetGroundTransform() => mGroundTransform;

    /// <summary>Asks for everything that <see cref="Initialize"/> sets up.</summary>
    public void LoadResource(SceneObject parent)
    {
        mParentTransform = parent;
        mPlayerDataManager = PlayerManager.GetPlayerDataManager()!;
        EffectResourceManager.Load(EFFECT_ENUM.MYTOWN);
        EffectResourceManager.Load(EFFECT_ENUM.MYTOWN_SUB);
        ResourceLoader.Load(Ground);
        ResourceLoader.Load(Background);
        foreach (var progress in CTownProgressEnum.mTownProgressEnumStructDic.Values)
        {
            ResourceLoader.Load(progress.mLeftObjectPath);
            ResourceLoader.Load(progress.mRightObjectPath);
        }
        ResourceLoader.Load(Screen);
        LayoutObjectPlacement.LoadResource();

        mLayoutObjectPlacement = SceneObject.Create("LayoutObjectPlacement", parent).Add<LayoutObjectPlacement>();
        mLayoutObjectPlacement.SetFuncAndLoadLayoutResource(
            mPlayerDataManager.GetFurnitureLayoutTown, mPlayerDataManager.SetFurnitureLayoutTown);
        mBuildingManager = new();
        mBuildingManager.LoadResource();
    }

    /// <param name="is_event">Whether it is the backdrop of an event; that makes no difference.</param>
    public void Initialize(bool is_event)
    {
        mGroundTransform = Place(Ground, mParentTransform);
        Place(Background, mParentTransform);
        EffectManager.Play(EFFECT_ENUM.MYTOWN)?.SetParent(mGroundTransform);
        Place(Screen, UIManager.GetMaskPanel(-1));
        mParkCameraAnchorPosition =
            TownAreas.FindCameraAnchor(mGroundTransform, CTownData.GetData((int)TOWN_AREA.PARK))?.Position ?? default;
        mBuildingManager.Initialize(mGroundTransform, false);

        mLayoutObjectPlacement.Initialize();
        mSymbolAnchor = mGroundTransform.Find(SymbolAnchor);
        if (mSymbolAnchor is not null) mLayoutObjectPlacement.SetSymbolAnchor(mSymbolAnchor);
        mLayoutObjectPlacement.InstantiateLayoutAll(true, null);
        SetSymbolVolume(0);

        SetupGround();
        if (Milestone.IsReached(QUEST_EVENT_ENUM.OPEN_FARM)) TurnSign(FarmSign);
        if (Milestone.IsReached(QUEST_EVENT_ENUM.OPEN_MINE)) TurnSign(MineSign);
        if (IsActivatedBuilding(CTownData.GetData((int)TOWN_AREA.HOME).mBuildingAnchorId)) GiveStarterObjects();
    }

    /// <summary>Puts up the town's sides as the story left them.</summary>
    public void SetupGround()
    {
        var progress = CTownProgressEnum.GetData((int)GetTownProgressEnum());
        Put(progress.mLeftObjectPath, LeftSide);
        Put(progress.mRightObjectPath, RightSide);

        void Put(string? path, string side)
        {
            if (mGroundTransform.Find(side) is not { } anchor)
            {
                SystemLog.OutputLogError($"The town's ground has no \"{side}\"; that side of the town stays empty.");
                return;
            }
            anchor.Clear();
            Place(path, anchor);
        }
    }

    /// <summary>Whether a building stands on a site, be it still in work, and its quest lets it be used.</summary>
    public bool IsActivatedBuilding(int building_anchor_id)
    {
        if (!mPlayerDataManager.IsBuilding(building_anchor_id)) return false;
        int building = mPlayerDataManager.GetBuildingParam(building_anchor_id).mBuildingId;
        return TownBuildingManager.IsQuestDone(CTownBuildingData.GetData(building));
    }

    public TOWN_PROGRESS GetTownProgressEnum() =>
        Milestone.IsReached(QUEST_EVENT_ENUM.OGRE_DEAD) ? TOWN_PROGRESS.TOWN_PROGRESS_03 : TOWN_PROGRESS.TOWN_PROGRESS_01;

    /// <summary>Lets the town's symbol be heard near the park only; called once a frame.</summary>
    public void UpdateSymbolSEVolume()
    {
        if (mSymbolAnchor is not { Children.Count: > 0 } || Camera.Main is not { } camera) return;
        float distance = Vector3.DistanceSquared(camera.Object.Position, mParkCameraAnchorPosition);
        SetSymbolVolume(1 - MathF.Min(distance / Earshot, 1));
    }

    private void SetSymbolVolume(float volume)
    {
        if (mSymbolAnchor is { Children: [var symbol, ..] }) mLayoutObjectPlacement.ChangeSEVolume(symbol.Id, volume);
    }

    /// <summary>Shows the lower half of a sign's picture, which says that the place is open.</summary>
    private void TurnSign(string path)
    {
        if (mGroundTransform.Get<MeshRenderer>(path) is { } sign) sign.ShiftPictures(new(0, 0.5f));
        else SystemLog.OutputLogError($"The town's ground has no sign \"{path}\".");
    }

    private void GiveStarterObjects()
    {
        foreach (int id in starterObjects)
        {
            if (mPlayerDataManager.IsDiscovered(CPictureBookData.PICTURE_BOOK.FURNITURE, id)) continue;
            mPlayerDataManager.AddLayoutObject(id, 0, 1);
            mPlayerDataManager.PlaceLayoutObject(id, 0, 1);
        }
    }

    /// <summary>Makes a copy of a loaded template; where one is missing, an empty object keeps its place.</summary>
    private static SceneObject Place(string? path, SceneObject? parent)
    {
        if (ResourceLoader.GetDataAsSceneObject(path) is { } template) return Scene.Instantiate(template, parent);
        return SceneObject.Create("Missing", parent);
    }
}
