namespace Quorel;

/// <summary>A spirit that belongs to a link. A tap tells its name, also of one that the player hasn't met.</summary>
public sealed class UISpiritLinkMemberController : UIWindowController
{
    [Child("Null_Icon")] private readonly SceneObject mIconPlace = null!;
    private UIButtonSpiritIconController mIcon = null!;
    private UISpiritPopUpNameController mPopUpName = null!;

    public override void Initialize()
    {
        base.Initialize();
        mIcon = UIButtonSpiritIconController.In(mIconPlace);
        mIcon.SetStatusEnable(false);
        mPopUpName = UIManager.MakeRow<UISpiritPopUpNameController>(UISpiritPopUpNameController.Template, Object);
        mPopUpName.SetActive(false);
        mIcon.SetFuncButtonIconSpirit(() => mPopUpName.SetActive(true));
    }

    /// <param name="spirit_id">A first form, shown in the form that the player has; below 1 for nobody.</param>
    public void SetSpirit(int spirit_id)
    {
        Object.IsActive = spirit_id >= 1;
        if (spirit_id < 1) return;
        var player = PlayerManager.GetPlayerDataManager()!;
        int owned = player.CheckEvolutionAfterSpiritHave(spirit_id);
        mIcon.SetStatus(owned >= 0 ? owned : spirit_id);
        if (!player.IsDiscovered(CPictureBookData.PICTURE_BOOK.SPIRIT, spirit_id)) mIcon.SetUnknown();
        mPopUpName.SetSpirit(spirit_id);
    }
}
