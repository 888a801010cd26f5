/*
 * Carries the world map from loading to its per-frame steps, leaving the map itself to the
 * WorldManager that Init creates and the later steps rely on. LoadStart starts two independent
 * strands, resources and a chain of server requests. Loading holds until both are done, and only
 * then may LoadEnd build the map.
 */
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>Loads the map of the world, asks the server for the time that has passed, steps the map and cleans up behind it.</summary>
public sealed class WorldSceneManager(WorldScene root) : PlaceSceneManager
{
    /// <summary>
    /// LoadStart and LoadEnd both walk this list, so an atlas added here is both requested and set
    /// up.
    /// </summary>
    private static readonly UI_ATLAS[] atlases =
    [
        UI_ATLAS.ICON_CHARACTER, UI_ATLAS.ICON_SPIRIT, UI_ATLAS.ICON_AREA_MAP, UI_ATLAS.ICON_AREA_MAP_OBJ, UI_ATLAS.ICON_FURNITURE,
    ];

    private WorldManager mWorldManager = null!;
    /// <summary>
    /// Set only at the end of the request chain; if a callback never comes, Loading stays false.
    /// </summary>
    private bool mIsReceivedNetworkRequest;

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    private static long ServerTime => ServerInfoManager.Instance.last_server_utime;

    public override void Init()
    {
        mWorldManager = SceneObject.Create("WorldManager", root.Object).Add<WorldManager>();
        UIManager.CreateBaseUI();
    }

    public override void LoadStart()
    {
        foreach (var atlas in atlases) UIManager.AtlasManager.LoadStart(atlas);
        mWorldManager.LoadResource();
        // Nested because each step needs the one before; in Japanese the prize request comes in
        // between and calls the recovery itself.
        Player.NetworkRequestHello(() => Player.NetworkRequestGetUserInfo(() =>
        {
            Player.ResetEventFieldParam(ServerTime);
            if (GameMain.LANGUAGE == BinaryDataSetter.LANGUAGE_TYPE.JP) AskForPrizes(IncreaseFieldVillagerVitality);
            else IncreaseFieldVillagerVitality();
        }));
    }

    public override bool Loading() => mIsReceivedNetworkRequest && ResourceLoader.IsEndAll();

    public override void LoadEnd()
    {
        foreach (var atlas in atlases) UIManager.AtlasManager.Setup(atlas);
        ResourceLoader.CloseLoadingWindow();
        mWorldManager.Initialize();
    }

    protected override void Execute() => mWorldManager.Execute();

    /// <summary>Gives villagers back the vitality that has come back to them since somebody last looked.</summary>
    public void IncreaseFieldVillagerVitality()
    {
        Player.RecoverFieldVillagers(ServerTime);
        mIsReceivedNetworkRequest = true;
    }

    /// <summary>
    /// Takes the last user information as present, hence the call from inside the user info
    /// callback.
    /// </summary>
    private static void AskForPrizes(Action then) => Player.NetworkRequestGetFixedMinigamePersonalResult(
        [.. CFieldStageMinigameData.mFieldStageMinigameDataStructDic.Keys],
        Player.GetLastUserInformationPlayer()!.pseudo_user_id, then);
}
