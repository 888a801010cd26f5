using static Quorel.CMapCategoryData;
using static Quorel.CQuestEnum;
using static Quorel.CWorldLandCategoryData;
using static Quorel.DefineResource;

namespace Quorel;

/// <summary>
/// The grid of points on which the player's lands stand: builds the lands and the clouds round them, lets new lands hatch and
/// old ones move, and knows which lands, fields and stages belong together.
/// </summary>
public sealed partial class WorldLandManager
{
    /// <summary>The town's point.</summary>
    public const int ORIGIN_POINT_ID = 5050;

    public const int MYTOWN_LAND_ID = 901;

    /// <summary>What the ogre of the story becomes when he settles down.</summary>
    public const int OGRE_LAND_ID = 11;

    /// <summary>The land of events.</summary>
    public const int SPECIAL_LAND_ID = 501;

    private const string Anchors = PATH_PREFAB_WORLD + "LandAnchors";
    private const string NewMarker = PATH_PREFAB_UI_WORLD + "WorldNew/UI_WorldNew";
    private const string EventBalloonName = "UI_EventBalloon";
    private const string EventBalloon = PATH_PREFAB_UI_WORLD + "EventBalloon/" + EventBalloonName;

    /// <summary>What must be seen through the lands that stand before it.</summary>
    public static readonly int FRONT_OBJ_LAYER = Layers.Number("FrontObject");

    private readonly StateManager<LAND_MANAGER_STATE> mStateManager = new();
    private readonly Dictionary<int, SceneObject> anchors = [];
    private readonly Dictionary<int, int> mDictionaryPointLand = [];
    private readonly Dictionary<int, List<int>> mDictionaryLandToField = [];
    private readonly Dictionary<int, List<int>> mDictionaryFieldToStage = [];
    private readonly WorldClouds clouds = new();
    private PlayerDataManager mPlayerDataManager = null!;
    private ConnectDelegate? mConnectDelegate;
    private SceneObject mGroundTransform = null!;
    private SceneObject mLandAnchors = null!;
    private bool mIsInitialized;
    private int ogrePoint = -1;

    /// <summary>Learns which ways between lands have just opened.</summary>
    /// <param name="obtain_shell">Whether the player gets the shell of the egg that has just hatched.</param>
    public delegate void ConnectDelegate(List<WorldManager.LandConnectData> list_connect_data, bool obtain_shell);

    public enum LAND_MANAGER_STATE
    {
        NORMAL = 0,
        WAITING_LOAD_EGG = 1,
        WAITING_DROP_EGG = 2,
        WAITING_APPEAR_ANIM = 3,
    }

    /// <summary>Asks for everything that <see cref="Initialize"/> and <see cref="SetupLands"/> set up.</summary>
    public void LoadResource()
    {
        mPlayerDataManager = PlayerManager.GetPlayerDataManager()!;
        ResourceLoader.Load(Anchors);
        WorldClouds.LoadResource();
        ResourceLoader.Load(Target);
        ResourceLoader.Load(NewMarker);
        ResourceLoader.Load(EventBalloon);
        foreach (var land in CWorldLandData.mWorldLandDataStructDic.Values)
        {
            if (!mPlayerDataManager.IsAppearLand(land.mLAND_ID) && land.mLAND_ID is not (MYTOWN_LAND_ID or OGRE_LAND_ID)) continue;
            var resource = CWorldLandResourceData.GetData(land.mLandResourceId);
            ResourceLoader.Load(resource.mPrefabPath);
            LoadEffect(resource.mAlwaysEffectResourceId);
        }
        EffectResourceManager.Load(CEffectDefine.EFFECT_ENUM.LAND_MOVE_SRC);
        EffectResourceManager.Load(CEffectDefine.EFFECT_ENUM.LAND_MOVE_DEST);
    }

    /// <param name="connect_func">None where nobody is told of new ways, as behind an event.</param>
    public void Initialize(SceneObject ground_transform, ConnectDelegate? connect_func)
    {
        mGroundTransform = ground_transform;
        mConnectDelegate = connect_func;
        SetupLandDictionary();
        mStateManager.Initialize();
        mStateManager.RegistState(LAND_MANAGER_STATE.NORMAL, static () => { });
        mStateManager.RegistState(LAND_MANAGER_STATE.WAITING_LOAD_EGG, ProcessWaitingLoadEgg);
        mStateManager.RegistState(LAND_MANAGER_STATE.WAITING_DROP_EGG, ProcessWaitingDropEgg);
        mStateManager.RegistState(LAND_MANAGER_STATE.WAITING_APPEAR_ANIM, ProcessWaitingAppearAnim);
        mStateManager.SetInitState(LAND_MANAGER_STATE.NORMAL);
        PlaceAnchors();
        mIsInitialized = true;
    }

    public void Update()
    {
        if (mIsInitialized) mStateManager.Update();
    }

    /// <summary>Builds all lands that the player has, as if they had always stood there, and the clouds round them.</summary>
    public void SetupLands()
    {
        mDictionaryPointLand.Clear();
        foreach (var row in CWorldLandData.mWorldLandDataStructDic.Values)
        {
            if (!mPlayerDataManager.IsAppearLand(row.mLAND_ID)) continue;
            int point = mPlayerDataManager.GetLandPointId(row.mLAND_ID);
            mDictionaryPointLand[point] = row.mLAND_ID;
            if (BuildLand(row.mLAND_ID, point) is not { } land) continue;
            land.SetConnect();
            land.ShowGrown();
            if (row.mLAND_ID == MYTOWN_LAND_ID) ShowTownAsBuilt(land.Object);
            if (row.mLAND_ID == OGRE_LAND_ID) SettleOgre(land);
            MarkLand(land);
        }
        clouds.Lay(mGroundTransform, mDictionaryPointLand);
        MakeRoom();
    }

    /// <summary>Shows anew where events wait: in the meantime the player may have given up a quest.</summary>
    public void MarkEvents()
    {
        foreach (var land in mLandAnchors.GetAllBelow<WorldLandController>()) MarkEvent(land);
    }

    /// <summary>Takes away what stands on a land's point; the player's record keeps the land.</summary>
    public void RemoveLand(int land_id)
    {
        if (AnchorOf(mPlayerDataManager.GetLandPointId(land_id)) is { } anchor) anchor.Clear();
    }

    /// <summary>Leaves nothing of the world but the town.</summary>
    public void Reset()
    {
        mPlayerDataManager.ResetWorldPlayerData();
        mLandAnchors.Destroy();
        PlaceAnchors();
        SetupLands();
        mPlayerDataManager.SetAppearLand(MYTOWN_LAND_ID, true, ORIGIN_POINT_ID);
        mDictionaryPointLand.Add(ORIGIN_POINT_ID, MYTOWN_LAND_ID);
        clouds.FadeOutCloudAround(ORIGIN_POINT_ID, true);
        BuildLand(MYTOWN_LAND_ID, ORIGIN_POINT_ID)?.ShowGrown();
    }

    /// <summary>Whether a land stands on a point.</summary>
    public bool IsLand(int point_id) => mDictionaryPointLand.ContainsKey(point_id);

    /// <summary>Whether two lands lie side by side.</summary>
    public bool IsAdjoin(int land_id_1, int land_id_2) =>
        mPlayerDataManager.IsAppearLand(land_id_1)
        && mPlayerDataManager.IsAppearLand(land_id_2)
        && Math.Abs(mPlayerDataManager.GetLandPointId(land_id_1) - mPlayerDataManager.GetLandPointId(land_id_2)) is 1 or 100;

    /// <summary>The fields of a land in which the player has opened a further stage; none, with an error, for no land.</summary>
    public List<int>? GetAttainFieldIdList(int land_id)
    {
        if (IsOutIndexOfLandArray(land_id)) return null;
        var attained = new List<int>();
        foreach (int field in mDictionaryLandToField[land_id])
        {
            if (StagesOf(field).Exists(mPlayerDataManager.IsNextStageOpened)) attained.Add(field);
        }
        return attained;
    }

    /// <summary>The fields of a land where the next event of a quest waits; none, with an error, for no land.</summary>
    public List<int>? GetEventFieldIdList(int land_id) =>
        IsOutIndexOfLandArray(land_id) ? null : mDictionaryLandToField[land_id].FindAll(IsQuestTarget);

    public List<int> GetListLandId() => [.. CWorldLandData.mWorldLandDataStructDic.Keys];

    public List<int> GetListAppearLandId() => GetListLandId().FindAll(mPlayerDataManager.IsAppearLand);

    /// <summary>Where a land stands in the world; the middle for one that stands nowhere.</summary>
    public Vector3 GetLandPos(int land_id) => GetPointPos(mPlayerDataManager.GetLandPointId(land_id));

    /// <inheritdoc cref="GetLandPos"/>
    public Vector3 GetPointPos(int point_id) => AnchorOf(point_id)?.Position ?? Vector3.Zero;

    /// <summary>Whether the player hasn't tried any field of a land yet.</summary>
    internal bool IsNew(int land_id)
    {
        if (!mDictionaryLandToField.TryGetValue(land_id, out var fields) || fields.Count == 0 || !Chapter.HasLand(land_id)) return false;
        foreach (int field in fields)
        {
            if (mPlayerDataManager.IsChallengeStage(CFieldData.GetData(field).mFieldStageId1)) return false;
        }
        return true;
    }

    /// <summary>Whether the next event of a quest waits in a land.</summary>
    internal bool IsEvent(int land_id)
    {
        if (!mDictionaryLandToField.TryGetValue(land_id, out var fields)) return false;
        return CWorldLandData.GetData(land_id).mLandCategory == (int)LAND_CATEGORY.MYTOWN
            ? IsEventInTown()
            : fields.Exists(IsQuestTarget);
    }

    private static bool IsOutIndexOfLandArray(int land_id)
    {
        if (CWorldLandData.mWorldLandDataStructDic.ContainsKey(land_id)) return false;
        SystemLog.OutputLogError("LandIDが存在しない値です.");
        return true;
    }

    private static void LoadEffect(int effect)
    {
        if (effect >= 0) EffectResourceManager.Load(effect);
    }

    /// <summary>Whether somebody there waits for the player's news, or an event for the player's arrival.</summary>
    private bool IsEventInTown()
    {
        var people = mPlayerDataManager.GetListLocateParam();
        if (people.Exists(static person => EventOccurrenceManager.IsNewsAwaited(person.mCharacterId))) return true;
        foreach (var quest in mPlayerDataManager.GetListQuest())
        {
            if (quest.IsReportable()
                && Chapter.HasQuest(quest.mQuestId)
                && quest.TryGetStep(out var step)
                && step.mEventTrigger == (int)EVENT_TRIGGER.TRIG_MAPIN
                && step.mTargetMap >= 0
                && CMapData.GetData(step.mTargetMap).mCategory == (int)MAP_CATEGORY.MAP_TOWN) return true;
        }
        return false;
    }

    private void SetupLandDictionary()
    {
        mDictionaryLandToField.Clear();
        foreach (var land in CWorldLandData.mWorldLandDataStructDic.Values)
        {
            List<int> fields =
            [
                land.mFieldId1, land.mFieldId2, land.mFieldId3, land.mFieldId4, land.mFieldId5, land.mFieldId6,
                land.mConnectOpenFieldId1, land.mConnectOpenFieldId2,
            ];
            fields.RemoveAll(static field => field < 0);
            if (land.mLandCategory == (int)LAND_CATEGORY.EVENT_FIELD)
            {
                fields.AddRange(CFieldStageEventData.mFieldStageEventDataStructDic.Keys);
                foreach (var game in CFieldStageMinigameData.mFieldStageMinigameDataStructDic.Values) fields.Add(game.mFieldId);
            }
            mDictionaryLandToField.Add(land.mLAND_ID, fields);
        }
        mDictionaryFieldToStage.Clear();
        foreach (var field in CFieldData.mFieldDataStructDic.Values)
        {
            List<int> stages = [field.mFieldStageId1, field.mFieldStageId2, field.mFieldStageId3];
            stages.RemoveAll(static stage => stage < 0);
            mDictionaryFieldToStage.Add(field.mFIELD_ID, stages);
        }
    }

    private bool IsQuestTarget(int field) => StagesOf(field).Exists(FieldProgress.IsQuestTarget);

    private List<int> StagesOf(int field) => mDictionaryFieldToStage.GetValueOrDefault(field) ?? [];

    private void PlaceAnchors()
    {
        mLandAnchors = ResourceLoader.Instantiate(Anchors, "LandAnchors", mGroundTransform);
        anchors.Clear();
        foreach (var anchor in mLandAnchors.Children) anchors[ToPointId(anchor.Name)] = anchor;
    }

    /// <summary>What carries a land on a point; none where the map has no such point.</summary>
    private SceneObject? AnchorOf(int point) => anchors.GetValueOrDefault(point);

    /// <summary>What swims in the sea leaves the points of lands, marks and the ogre, and comes back when they have gone.</summary>
    private void MakeRoom()
    {
        LightSheet.Current?.Redraw();
        if (mGroundTransform.Find("Afloat") is not { } sea) return;
        foreach (var afloat in sea.Children)
        {
            int point = ToPointId(afloat.Name);
            afloat.IsActive = !IsLand(point) && point != ogrePoint && TargetOn(point) is null;
        }
    }

    private WorldLandController? BuildLand(int land_id, int point)
    {
        if (AnchorOf(point) is not { } anchor)
        {
            SystemLog.OutputLogError($"The map has no point {ToPointName(point)}: land {land_id} isn't shown.");
            return null;
        }
        string? template = CWorldLandResourceData.GetData(CWorldLandData.GetData(land_id).mLandResourceId).mPrefabPath;
        if (ResourceLoader.GetDataAsSceneObject(template) is not { } original)
        {
            SystemLog.OutputLogWarning("ランドのリソースがありません");
            return null;
        }
        var land = Scene.Instantiate(original, anchor).Add<WorldLandController>();
        land.Initialize(land_id, IsAdjoin);
        return land;
    }

    private static void ShowTownAsBuilt(SceneObject town)
    {
        if (town.Find("obj_worldmap_000022_002") is { } farm)
            farm.IsActive = Milestone.IsReached(CQuestEventDefine.QUEST_EVENT_ENUM.OPEN_FARM);
        if (town.Find("obj_worldmap_000021_002") is { } mine)
            mine.IsActive = Milestone.IsReached(CQuestEventDefine.QUEST_EVENT_ENUM.OPEN_MINE);
    }

    private static void SettleOgre(WorldLandController land)
    {
        if (Milestone.IsReached(CQuestEventDefine.QUEST_EVENT_ENUM.OGRE_DEAD)) land.StopAnimation();
        // He walks in four directions, but sits in one.
        foreach (string way in (ReadOnlySpan<string>)["oga_02", "oga_03", "oga_04"])
        {
            if (land.Object.Find(way) is { } figure) figure.IsActive = false;
        }
    }

    private void MarkLand(WorldLandController land)
    {
        if (IsNew(land.mLandData.mLAND_ID)) PutInFront(NewMarker, land.Object);
        MarkEvent(land);
    }

    private void MarkEvent(WorldLandController land)
    {
        var place = land.Object.Find("IconAnchor") ?? land.Object;
        var balloon = place.Find(EventBalloonName);
        if (!IsEvent(land.mLandData.mLAND_ID)) balloon?.Destroy();
        else if (balloon is null) land.MakeTouchable(PutInFront(EventBalloon, place));
    }

    private static SceneObject PutInFront(string template, SceneObject parent)
    {
        var sign = UIManager.Make(template, template[(template.LastIndexOf('/') + 1)..], parent);
        foreach (var renderer in sign.GetAllBelow<MeshRenderer>(true)) renderer.Object.Layer = FRONT_OBJ_LAYER;
        return sign;
    }
}
