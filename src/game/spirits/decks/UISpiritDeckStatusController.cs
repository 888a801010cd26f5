/*
 * Writes the totals of a deck into a panel: battle point, cost out of what may be spent, and eight
 * values, each followed by the part that comes from the link. Initialize sets names and gathers
 * the eight controls in an array, which Show walks in step with the deck's own arrays. When an
 * earlier deck is given, Show also marks what has risen.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>The numbers of a deck.</summary>
public sealed class UISpiritDeckStatusController : UIWindowController
{
    [Child("Status_01/TotalBattlePoint")] private readonly UISpiritValueController mTotalBattlePoint = null!;
    [Child("Status_01/Cost")] private readonly UISpiritValueController mSpiritCost = null!;
    [Child("Status_02/HP")] private readonly UISpiritValueController mHp = null!;
    [Child("Status_02/ATK")] private readonly UISpiritValueController mAttackPower = null!;
    [Child("Status_02/DEF")] private readonly UISpiritValueController mDefencePower = null!;
    [Child("Status_03/Fire")] private readonly UISpiritValueController mFirePower = null!;
    [Child("Status_03/Water")] private readonly UISpiritValueController mWaterPower = null!;
    [Child("Status_03/Wind")] private readonly UISpiritValueController mWindPower = null!;
    [Child("Status_03/Light")] private readonly UISpiritValueController mLightPower = null!;
    [Child("Status_03/Dark")] private readonly UISpiritValueController mDarkPower = null!;
    private UISpiritValueController[] values = [];

    public override void Initialize()
    {
        base.Initialize();
        // The order must match that of Totals and FromLink, since Show pairs them by index alone:
        // 0 is HP, 7 is dark. Before Initialize the array is empty and Show skips these values.
        values = [mHp, mAttackPower, mDefencePower, mFirePower, mWaterPower, mWindPower, mLightPower, mDarkPower];
        mTotalBattlePoint.SetName(UI_TEXT_TOTAL_BATTLE_POWER);
        mSpiritCost.SetName(UI_TEXT_COST_02);
        mHp.SetName(UI_TEXT_HP);
        mAttackPower.SetName(UI_TEXT_ATTACK_POWER);
        mDefencePower.SetName(UI_TEXT_DEFENCE_POWER);
    }

    /// <param name="spirit_power">What the deck may cost.</param>
    /// <param name="before">The deck that is being changed; what has risen since, and too high a cost, is marked.</param>
    public void Show(SpiritDeckTotals deck, int spirit_power, SpiritDeckTotals? before = null)
    {
        // Without an earlier deck the comparison with null is false, so nothing is marked. From
        // 100 to 120 is marked; an equal or lower value is not.
        mTotalBattlePoint.Set(deck.BattlePoint, before?.BattlePoint < deck.BattlePoint);
        // A cost of 12 out of 10 is coloured, 10 out of 10 is not.
        mSpiritCost.Set(Figures.OutOf(deck.Cost, spirit_power),
            before is not null && deck.Cost > spirit_power ? DefineColor.COMMON_NOT_ENOUGH : null);
        for (int i = 0; i < values.Length; i++)
        {
            values[i].Set(deck.Totals[i], before?.Totals[i] < deck.Totals[i]);
            values[i].SetPost(
                UIManager.GetCommonUIText(ID_UI_TEXT_0001006) + deck.FromLink[i] + UIManager.GetCommonUIText(ID_UI_TEXT_0001007));
        }
    }
}
