using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>A spirit beside what it can become, and what that takes.</summary>
[Child("Button_OK/Text_OK", Text = UI_TEXT_SPIRIT_EVOLUTION_DECIDE)]
public sealed class UISpiritEvolutionController : UISpiritGrowthController
{
    [Child("OriginalStatus")] private readonly UISpiritEvolutionOriginalStatusController mStatus = null!;
    [Child("Material")] private readonly UISpiritEvolutionMaterialController mMaterial = null!;

    /// <param name="player_money">Decides whether the price stands in red.</param>
    public void SetStatus(PlayerSpiritParameter spirit_param, int player_money)
    {
        mStatus.SetStatus(spirit_param, player_money);
        mMaterial.SetStatus(spirit_param);
    }

    /// <summary>Whether the player has everything that it takes, gold aside.</summary>
    public bool IsEnableToEvolution() => mMaterial.IsEnableToEvolution();

    public override PlayerSpiritParameter GetOriginalSpiritParam() => mStatus.GetSelectedSpiritParam();

    public override UIButtonSpiritIconController GetOriginalSpiritIconController() => mStatus.GetSpiritIconControllerPre();

    public override void SetFuncOriginalStatusClicked(Action? action) => mStatus.SetFuncClicked(action);

    public override bool IsOriginalStatusSelected() => mStatus.IsSelected();

    public override void UpdateDropManager() => mStatus.UpdateDropManager();

    public override void ResetDropManager() => mStatus.ResetDropManager();
}
