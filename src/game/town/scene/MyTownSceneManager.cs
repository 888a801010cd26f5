/*
 * Takes the town through the steps of a scene: Init creates the manager's object, LoadStart asks
 * for resources, Loading answers true when the server has replied, LoadEnd builds the town and
 * Execute steps it. Two flags let Loading be called repeatedly while the requests go out once.
 */
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>Loads the town, asks the server what waits for the player there, steps it and cleans up behind it.</summary>
public sealed class MyTownSceneManager(MyTownScene root) : PlaceSceneManager
{
    private MyTownManager mMyTownManager = null!;
    private bool mIsSendNetworkRequest;
    private bool mIsReceivedNetworkRequest;

    public override void Init()
    {
        mMyTownManager = SceneObject.Create("MyTownManager", root.Object).Add<MyTownManager>();
        UIManager.CreateBaseUI();
    }

    public override void LoadStart()
    {
        UIManager.AtlasManager.LoadStart(UI_ATLAS.ICON_SPIRIT);
        UIManager.AtlasManager.LoadStart(UI_ATLAS.ICON_CHARACTER);
        mMyTownManager.LoadResource();
        mIsSendNetworkRequest = mIsReceivedNetworkRequest = false;
    }

    public override bool Loading()
    {
        // Waits for the resources, then sets the flag before sending, so later calls don't send
        // again.
        if (!mIsSendNetworkRequest && ResourceLoader.IsEndAll())
        {
            mIsSendNetworkRequest = true;
            var player = PlayerManager.GetPlayerDataManager()!;
            // The present list is asked for after the login bonus has been received, so it can
            // include those presents.
            player.NetworkRequestCheckAndReceiveLoginBonus(
                () => player.NetworkRequestGetPresentBoxList(() => mIsReceivedNetworkRequest = true));
        }
        return mIsReceivedNetworkRequest;
    }

    public override void LoadEnd()
    {
        ResourceLoader.CloseLoadingWindow();
        UIManager.AtlasManager.Setup(UI_ATLAS.ICON_SPIRIT);
        UIManager.AtlasManager.Setup(UI_ATLAS.ICON_CHARACTER);
        mMyTownManager.Initialize();
    }

    protected override void Execute() => mMyTownManager.Execute();
}
