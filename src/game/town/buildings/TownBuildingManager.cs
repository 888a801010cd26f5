using static Quorel.CEffectDefine;
using static Quorel.CTownBuildingCategoryData;
using static Quorel.DefineResource;

namespace Quorel;

/// <summary>
/// What stands on the town's sites. A site is a row of <see cref="CTownBuildingAnchorData"/> and a node of the ground; the
/// player's record says what was built there.
/// </summary>
public sealed partial class TownBuildingManager
{
    public const string EFFECT_NODE_NAME = "effect";
    public const string HOME_DOOR_NODE_NAME = "obj_mytown_000036_106";
    public const string COMPLETE_CONSTRUCTION_NODE_NAME = "obj_mytown_000036_005";
    public const string COMPLETE_CONSTRUCTION_HOME_NODE_NAME = "obj_mytown_000036_007";

    /// <summary>Seconds before the end of a work at which its last effect begins.</summary>
    public const double COMPLETE_CONSTRUCTION_EFFECT_TIMING = 0.5;

    /// <summary>How far in front of a site's node effects stand.</summary>
    public const float CONSTRUCTION_EFFECT_OFFSET = 0.68f;

    /// <summary>How much higher than over other houses the clock over the player's own home floats.</summary>
    private const float HomeLabelHeight = 0.15f;

    private const string ConstructionModel = PATH_PREFAB_MYTOWN + "pre_construction";
    private const string HomeConstructionModel = PATH_PREFAB_MYTOWN + "pre_construction_home";
    private const string TimeLabel = PATH_PREFAB_UI_MYTOWN + "UI_Farm_HarvestTime";

    private readonly List<int> mListAnchorId = [];
    private readonly List<WaitingBuildingData> mListWaitingBuildingData = [];
    private readonly List<LoadingBuildingData> mListLoadingBuildingData = [];
    private StateManager<MYTOWN_STATE>? mStateManager;
    private NotifyCarpenterLevelDelegate? mNotifyCarpenterLevelDelegate;
    private AppearBuildingDelegate? mAppearBuildingDelegate;
    private OpenPresentBoxDelegate? mOpenPresentBoxDelegate;
    private Action<int, Action>? mOpenShortcutTime;
    private bool mIsInitialized;
    private PlayerDataManager mPlayerDataManager = null!;
    private SceneObject mGroundTransform = null!;
    private long mTimePrev;
    private PostObjectController? mPostObjectController;
    private UIBalloonPresentController? mUIBalloonPresentController;
    private int mGnomeBuildingAnchorId;

    public delegate void NotifyCarpenterLevelDelegate(int building_level);

    public delegate void AppearBuildingDelegate(int anchor_id);

    public delegate void OpenPresentBoxDelegate();

    public delegate void TouchedBuildingHomeDoorDelegate();

    public enum MYTOWN_STATE
    {
        NORMAL = 0,
        WAITING_LOAD = 1,
    }

    private static long Now => ServerInfoManager.Instance.present_utime;

    /// <summary>Asks for the templates of everything that stands in the town or may be built there.</summary>
    public void LoadResource()
    {
        ResourceLoader.Load(ConstructionModel);
        ResourceLoader.Load(HomeConstructionModel);
        ResourceLoader.Load(TimeLabel);
        ResourceLoader.Load(UIBalloonPresentController.Template);
        EffectResourceManager.Load(EFFECT_ENUM.COMPLETE_CONSTRUCTION);
        EffectResourceManager.Load(EFFECT_ENUM.COMPLETE_CONSTRUCTION_HOME);
        EffectResourceManager.Load(EFFECT_ENUM.APPEAR_BUILDING);
        EffectResourceManager.Load(EFFECT_ENUM.APPEAR_BUILDING_HOME);
        mPlayerDataManager = PlayerManager.GetPlayerDataManager()!;

        mListAnchorId.Clear();
        foreach (var site in CTownBuildingAnchorData.mTownBuildingAnchorDataStructDic.Values)
        {
            if (site.mTownCategory >= 0 && site.mBuildingCategory == (int)BUILDING_CATEGORY.FURNITURE)
                mGnomeBuildingAnchorId = site.mBUILDING_ANCHOR_ID;
            if (site.mBuildingAnchorResourceId >= 0)
            {
                Request(CTownBuildingAnchorResourceData.GetData(site.mBuildingAnchorResourceId).mBuildingAnchorMaskResourcePath);
                if (site.mTownCategory >= 0) mListAnchorId.Add(site.mBUILDING_ANCHOR_ID);
            }
            RequestBuilding(site.mBUILDING_ANCHOR_ID);
        }
    }

    /// <param name="is_event">Makes no difference.</param>
    public void Initialize(SceneObject ground_transform, bool is_event)
    {
        mGroundTransform = ground_transform;
        InformationInitialize();
        mTimePrev = Now;
        SetupTownBuildings();
        mIsInitialized = true;
    }

    /// <summary>Reads the records again when a clock was set right: works may end at another time.</summary>
    public void ReadEnds()
    {
        foreach (var waiting in mListWaitingBuildingData) ReadEnd(waiting);
        foreach (int anchor in mListAnchorId)
        {
            // What stands wrapped up may be in work again.
            var record = mPlayerDataManager.GetBuildingParam(anchor);
            if (!record.mIsBuild || IsWorkOver(anchor) || mListWaitingBuildingData.Exists(w => w.anchorId == anchor)
                || !FindSite(anchor, out var site)) continue;
            Empty(site);
            SetupConstruction(site, record.mTimeEnd);
            // Windows may be open.
            mListWaitingBuildingData[^1].uiController.Object.MoveToBack();
        }
    }

    public void InformationInitialize()
    {
        if (mStateManager is not null) return;
        mStateManager = new();
        mStateManager.Initialize();
        mStateManager.RegistState(MYTOWN_STATE.NORMAL, ProcessNormal);
        mStateManager.RegistState(MYTOWN_STATE.WAITING_LOAD, ProcessWaitingLoad);
        mStateManager.SetInitState(MYTOWN_STATE.NORMAL);
    }

    public void Update()
    {
        if (!mIsInitialized) return;
        mStateManager!.Update();
        mTimePrev = Now;
    }

    public void SetNotifyCarpenterLevelFunc(NotifyCarpenterLevelDelegate func) => mNotifyCarpenterLevelDelegate = func;

    public void SetAppearBuildingFunc(AppearBuildingDelegate func) => mAppearBuildingDelegate = func;

    public void SetOpenPresentBoxFunc(OpenPresentBoxDelegate func) => mOpenPresentBoxDelegate = func;

    /// <param name="func">Gets the site whose work is to be shortened, and what to run when that has been done.</param>
    public void SetOpenShortcutTimeFunc(Action<int, Action> func) => mOpenShortcutTime = func;

    /// <summary>The level of the building on a site; 0 where there is none.</summary>
    public int GetBuildingLevel(int anchor_id)
    {
        int building = mPlayerDataManager.GetBuildingParam(anchor_id).mBuildingId;
        return building < 0 ? 0 : CTownBuildingData.GetData(building).mBuildingLv;
    }

    public int GetGnomeBuildingLevel() => GetBuildingLevel(mGnomeBuildingAnchorId);

    /// <summary>How many houses villagers have, finished or not.</summary>
    public int GetVillagerBuildingNum()
    {
        int count = 0;
        foreach (int anchor in mListAnchorId)
        {
            int building = mPlayerDataManager.GetBuildingParam(anchor).mBuildingId;
            if (Carpentry.IsVillagersHouse(building)) count++;
        }
        return count;
    }

    /// <summary>Shows by the post box whether presents wait.</summary>
    /// <param name="active">Whether the balloon may be seen, too.</param>
    public void SetActiveBalloonPresent(bool active)
    {
        bool hasPresents = mPlayerDataManager.GetArrayUserPresentInfo() is { Length: > 0 };
        if (mPostObjectController.Exists())
        {
            if (hasPresents) mPostObjectController.Open();
            else mPostObjectController.Close();
        }
        if (mUIBalloonPresentController.Exists()) mUIBalloonPresentController.SetButtonActive(hasPresents && active);
    }

    /// <summary>Whether the quest that a building waits for is complete, if there is one.</summary>
    internal static bool IsQuestDone(in CTownBuildingData.STownBuildingData building) => building.mTrigerQuestID < 0
        || PlayerManager.GetPlayerDataManager()!.GetQuestParamById(building.mTrigerQuestID).mStatus
            == CQuestEnum.QUEST_STATUS.QUEST_COMPLETE;

    private static void Request(string? path)
    {
        if (!string.IsNullOrEmpty(path)) ResourceLoader.Load(path);
    }

    /// <summary>Asks for what stands on a site; workshops grow with the story first.</summary>
    private void RequestBuilding(int anchor)
    {
        if (!mPlayerDataManager.IsBuilding(anchor)) return;
        var building = CTownBuildingData.GetData(mPlayerDataManager.GetBuildingParam(anchor).mBuildingId);
        if ((BUILDING_CATEGORY)building.mBuildingCategory is BUILDING_CATEGORY.CARPENTER or BUILDING_CATEGORY.FURNITURE)
            CheckLevelCarpenterAndFurniture(anchor, ref building);
        var resource = CTownBuildingResourceData.GetData(building.mResourceId);
        Request(resource.mResourcePath);
        Request(resource.mIconResourcePath);
        Request(resource.mIconMaskResourcePath);
        Request(NameplateOf(mPlayerDataManager.GetBuildingParam(anchor).mCharacterSpeciesId));
    }

    private void CheckLevelCarpenterAndFurniture(int anchor, ref CTownBuildingData.STownBuildingData building)
    {
        foreach (var next in CTownBuildingData.LevelsFrom(building.mNextBuildingId))
        {
            if (next.mTrigerQuestID < 0 || !IsQuestDone(next)) return;
            var record = mPlayerDataManager.GetBuildingParam(anchor);
            record.mBuildingId = next.mBUILDING_ID;
            mPlayerDataManager.SetBuildingParam(anchor, record);
            building = next;
        }
    }

    private static string? NameplateOf(int species) =>
        species < 0 ? null : CCharacterSpeciesEnum.GetData(species).mSignboardResourcePath;

    /// <summary>A work that isn't over.</summary>
    private sealed class WaitingBuildingData(int anchorId, double endTime, UITownBuildingTimeController uiController)
    {
        public int anchorId = anchorId;
        public double endTime = endTime;
        public UITownBuildingTimeController uiController = uiController;
    }

    /// <summary>A building that is put up when its template is there.</summary>
    private readonly record struct LoadingBuildingData(int anchorId, int buildingId, int characterSpecies);
}
