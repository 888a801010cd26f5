namespace Quorel;

/// <summary>The base of the views of the spirit that is going to eat: they show what the food would do.</summary>
public abstract class UISpiritPowerUpStatusController : UIWindowController
{
    private PlayerSpiritParameter mOriginalSpiritParam;
    private int mGainedExp = -1, mGainedSkillExp = -1;

    public override void Initialize()
    {
        base.Initialize();
        mOriginalSpiritParam.Initialize();
    }

    /// <param name="spirit_param">Below 0 for none.</param>
    public void SetStatus(PlayerSpiritParameter spirit_param)
    {
        mOriginalSpiritParam = spirit_param;
        Refresh();
    }

    /// <summary>Tells what the food gives to the spirit and to its skills; nothing below 1.</summary>
    public void SetGained(int exp, int skill_exp)
    {
        mGainedExp = exp;
        mGainedSkillExp = skill_exp;
        Refresh();
    }

    public PlayerSpiritParameter GetSpiritParam() => mOriginalSpiritParam;

    protected abstract void ShowNone();

    protected abstract void Show(PlayerSpiritParameter spirit, in SpiritForecast forecast);

    private void Refresh()
    {
        if (mOriginalSpiritParam.mSpiritId < 0) ShowNone();
        else Show(mOriginalSpiritParam, new(mOriginalSpiritParam, mGainedExp, mGainedSkillExp));
    }
}
