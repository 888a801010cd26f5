using static Quorel.CQuestEventDefine;
using static Quorel.DefineEvent;

namespace Quorel;

/// <summary>
/// Builds the map of the world: ground, lands, clouds, and the ogre, who wanders round the lands for a while and then becomes a
/// land himself. Events that play in the world build their backdrop with it, too; a replay shows the ogre as he was then.
/// </summary>
public sealed class WorldGenerate
{
    private const string Ground = DefineResource.PATH_PREFAB_WORLD + "Ground";
    private const string Ogre = DefineResource.PATH_PREFAB_WORLD + "Object/Land/pre_obj_worldmap_011";

    private WorldLandManager mLandManager = null!;
    private WorldOgreController? mOgreController;
    private SceneObject mParentTransform = null!;

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    public WorldLandManager GetWorldLandManager() => mLandManager;

    /// <summary>Asks for everything that <see cref="Initialize"/> sets up.</summary>
    public void LoadResource(SceneObject parent)
    {
        mParentTransform = parent;
        ResourceLoader.Load(Ground);
        ResourceLoader.Load(Ogre);
        mLandManager = new();
        mLandManager.LoadResource();
    }

    /// <param name="connect_func">Learns of ways that open between lands; none behind an event.</param>
    public void Initialize(WorldLandManager.ConnectDelegate? connect_func)
    {
        mLandManager.Initialize(ResourceLoader.Instantiate(Ground, "Ground", mParentTransform), connect_func);
        if (!Player.IsAppearLand(WorldLandManager.MYTOWN_LAND_ID))
            Player.SetAppearLand(WorldLandManager.MYTOWN_LAND_ID, true, WorldLandManager.ORIGIN_POINT_ID);

        bool isReplay = Player.GetEventParam().mMode == MODE.REPLAY;
        if (!isReplay) FollowOgre();
        mLandManager.SetupLands();
        if (isReplay) ShowOgreOfThen();
    }

    /// <summary>Lets the ogre appear beside a land and walk on from there.</summary>
    /// <param name="immediate">He is there already, and doesn't arrive first.</param>
    public void SetOgre(bool immediate)
    {
        mOgreController = ResourceLoader.Instantiate(Ogre, "Ogre", mParentTransform).Add<WorldOgreController>();
        int point = mLandManager.GetOgreRoute(out var start, out var end);
        mOgreController.Initialize(start, end);
        mLandManager.MakeRoomForOgre(point);
        if (immediate) mOgreController.SetLoopAnimation();

        // In the event in which he settles he stays where he is.
        var param = Player.GetEventParam();
        var settling = CQuestEventDefine.GetData((int)QUEST_EVENT_ENUM.OGRE_LAND);
        if (SceneStateManager.GetSceneLevel() != DefineScene.SCENE.EVENT
            || param.mQuestId != settling.mQuestId || param.mQuestProgress != settling.mProgress) return;
        mOgreController.StopMove();
        if (param.mMode != MODE.REPLAY) Settle(point);
    }

    /// <summary>Turns the ogre into his land.</summary>
    public void ChangeOgreLand()
    {
        if (mOgreController.Exists()) mOgreController.ChangeLand();
    }

    /// <summary>Where the ogre is in the world; the middle when there is none.</summary>
    public Vector3 GetOgrePosition() => mOgreController.Exists() ? mOgreController.Object.Position : Vector3.Zero;

    /// <summary>Brings the ogre to where the story has him by now.</summary>
    private void FollowOgre()
    {
        if (Player.IsAppearLand(WorldLandManager.OGRE_LAND_ID))
        {
            if (Player.GetOgreFixPointId() > 0) return;
            Settle(mLandManager.GetOgreRoute(out _, out _));
            Player.SavePlayerData();
        }
        else if (Milestone.IsReached(QUEST_EVENT_ENUM.OGRE_LAND))
        {
            if (Player.GetOgreFixPointId() <= 0) Settle(mLandManager.GetOgreRoute(out _, out _));
            if (Player.GetOgreFixPointId() <= 0) return;
            Player.NetworkRequestAddLandProgress(WorldLandManager.OGRE_LAND_ID, null);
            mLandManager.AppearLandOgre(Player.GetOgreFixPointId());
            Player.SavePlayerData();
        }
        else if (Milestone.IsReached(QUEST_EVENT_ENUM.OGRE_APPEAR))
        {
            SetOgre(true);
        }
    }

    /// <summary>Notes where the ogre's land will lie. Where no point is free he waits for the next visit.</summary>
    private static void Settle(int point)
    {
        if (point != WorldLandManager.ORIGIN_POINT_ID) Player.SetOgreFixPointId(point);
    }

    private void ShowOgreOfThen()
    {
        var param = Player.GetEventParam();
        if (IsBehind(QUEST_EVENT_ENUM.OGRE_LAND)) return;
        mLandManager.RemoveLand(WorldLandManager.OGRE_LAND_ID);
        if (IsBehind(QUEST_EVENT_ENUM.OGRE_APPEAR)) SetOgre(true);

        bool IsBehind(QUEST_EVENT_ENUM milestone)
        {
            var step = CQuestEventDefine.GetData((int)milestone);
            return (param.mQuestId, param.mQuestProgress).CompareTo((step.mQuestId, step.mProgress)) > 0;
        }
    }
}
