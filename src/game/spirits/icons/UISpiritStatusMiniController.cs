namespace Quorel;

/// <summary>Shows a spirit's values beside its icon while that is held. All icons share one panel, made for the first.</summary>
public sealed class UISpiritStatusMiniController : UIStatusMiniControllerBase
{
    private PlayerSpiritParameter mSpiritParam;
    private UISpiritStatusMiniPanelController? panel;

    public void SetStatus(PlayerSpiritParameter spirit_param) => mSpiritParam = spirit_param;

    public override void SetActive()
    {
        if (!mIsEnable) return;
        panel = UIManager.Place<UISpiritStatusMiniPanelController>(
            UISpiritStatusMiniPanelController.Template, "StatusMiniObject", 1);
        panel.Show(mSpiritParam, UIManager.GetCanvasPosition(1, Object));
    }

    public override void SetInactive()
    {
        if (panel is null) return;
        if (panel.Exists()) panel.Object.IsActive = false;
        panel = null;
    }
}
