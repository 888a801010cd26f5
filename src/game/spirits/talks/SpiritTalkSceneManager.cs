namespace Quorel;

/// <summary>Loads the talk that the player has chosen, lets it play and cleans up behind it.</summary>
public sealed class SpiritTalkSceneManager(SpiritTalkScene root) : SceneBase
{
    private SpiritTalkGameManager mSpiritTalkGameManager = null!;

    public override void Init()
    {
        mSpiritTalkGameManager = SceneObject.Create("SpiritTalkGameManager", root.Object).Add<SpiritTalkGameManager>();
        UIManager.CreateBaseUI();
    }

    public override void LoadStart()
    {
        mSpiritTalkGameManager.ResourceLoad();
        UIManager.RequestTemplate(SpiritTalkGameManager.Background, stays: false);
        UIManager.RequestTemplate(UISpiritTalkTitleController.Template, stays: false);
        UIManager.RequestTemplate(SpiritTalkGameManager.Stage, stays: false);
    }

    public override bool Loading() => ResourceLoader.IsEndAll();

    public override void LoadEnd()
    {
        ResourceLoader.CloseLoadingWindow();
        mSpiritTalkGameManager.SetUpSpiritTalk();
    }

    // The talk steps itself; what a button has taken is given back here.
    public override void Update() => UIManager.SetButtonDown(false);

    public override void Exit() => CleanUp();
}
