namespace Quorel;

/// <summary>One of the two forms of a spirit that evolves, with what it is worth.</summary>
public sealed class UISpiritEvolutionFormController : UIWindowController
{
    [Child("SpiritIcon")] private readonly SceneObject mIconPlace = null!;
    [Child] private readonly UISpiritPowersController mPowers = null!;

    public UIButtonSpiritIconController Icon { get; private set; } = null!;

    public override void Initialize()
    {
        base.Initialize();
        Icon = UIButtonSpiritIconController.In(mIconPlace);
        Icon.SetDragEnable(false);
        Icon.SetDropEnable(false);
        Icon.SetStatusEnable(false);
    }

    public void ShowNone()
    {
        Icon.SetDragWait();
        Icon.Object.IsActive = false;
        mPowers.ShowNone("-");
    }

    /// <summary>Shows a spirit of the player.</summary>
    public void Show(PlayerSpiritParameter spirit)
    {
        Icon.Object.IsActive = true;
        Icon.SetStatus(spirit);
        Icon.ShowNeededLevel(SpiritFunctions.GetSpiritLevelMax(spirit.mSpiritId));
        mPowers.Show(spirit.mSpiritId, spirit.mLevel);
    }

    /// <summary>Shows what a spirit will be worth, but not yet what it looks like.</summary>
    public void ShowSecret(int spirit_id, int level)
    {
        Icon.Object.IsActive = true;
        Icon.SetStatus(spirit_id);
        Icon.SetUnknown();
        mPowers.Show(spirit_id, level);
    }
}
