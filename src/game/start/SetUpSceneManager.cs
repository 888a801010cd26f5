using static Quorel.DefineResource;
using static Quorel.DefineUI.UI_CALL_DEFINITION;

namespace Quorel;

/// <summary>
/// The first scene: loads the windows that everything later may need, finds or makes the player's record, greets the server
/// and goes on to the packages.
/// </summary>
public sealed class SetUpSceneManager : SceneBase
{
    public override void LoadStart()
    {
        ResourceLoader.Load(PATH_PREFAB_UI + "Canvas", RESOURCE_CATEGORY.UI);
        UIManager.Load(DIALOG_WINDOW_ERROR);
        UIManager.Load(DIALOG_WINDOW_DOWNLOAD);
        UIManager.Load(DIALOG_WINDOW_01);
        UIManager.Load(DIALOG_WINDOW_02);
        UIManager.Load(LOADING);
        ResourceLoader.Load(PATH_PREFAB_UI_COMMON + "UI_Transition_01", RESOURCE_CATEGORY.UI);
        ResourceLoader.Load(PATH_PREFAB_UI_COMMON + "UI_StatusBar", RESOURCE_CATEGORY.UI);
        ResourceLoader.Load(PATH_PREFAB_UI_COMMON + "UI_Connecting", RESOURCE_CATEGORY.UI);
        // What dialogs sound like before there is a table of sounds.
        SoundResourceManager.Load("Sound/SE/se_01_001_01_2", RESOURCE_CATEGORY.COMMON);
        SoundResourceManager.Load("Sound/SE/se_01_005_01_2", RESOURCE_CATEGORY.COMMON);
    }

    public override bool Loading() => ResourceLoader.IsEndAll();

    public override void LoadEnd()
    {
        UIManager.CreateBaseUI();
        FadeSystem.SetTransition();
        // The record outlives every scene.
        var player = SceneObject.Create("PlayerData").Add<PlayerDataManager>();
        player.SetupPlayerData(() => GreetServer(player));
        // There are no tips before the master data.
        UIManager.Open<UILoadingManager>()!.GetLoadingController().SetTipsActive(false);
    }

    public override void Update()
    {
        if (UIManager.TryButtonDown()) UIManager.SetButtonDown(false);
    }

    private static void GreetServer(PlayerDataManager player)
    {
        if (player.IsInitialized() && !player.GetSendTicketNumFlag()) player.NetworkRequestSendTicketNum(GoOn);
        else player.NetworkRequestHello(GoOn);
    }

    private static void GoOn() => SceneStateManager.ChangeScene(DefineScene.SCENE.DOWNLOAD);
}
