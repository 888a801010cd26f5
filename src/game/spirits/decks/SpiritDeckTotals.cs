/*
 * Works out a deck's values once, in the constructor, as two arrays that share their indices:
 * health, attack, defence, then the elements. Each value passes through Set, which also adds it to
 * BattlePoint.
 */
using static Quorel.CElementData;

namespace Quorel;

/// <summary>What a deck is worth in a stage: health, attack, defence and five elements, and what of each its link adds.</summary>
public sealed class SpiritDeckTotals
{
    public const int Num = 3 + (int)ELEMENT.DARK;

    public SpiritDeckTotals(int player_level, PlayerSpiritParameter[] deck)
    {
        Cost = SpiritFunctions.GetSpiritDeckCost(deck);
        Set(0, SpiritFunctions.GetTotalHp(player_level, deck), SpiritFunctions.GetTotalHpWithoutLink(player_level, deck));
        Set(1, SpiritFunctions.GetTotalAttackPower(player_level, deck),
            SpiritFunctions.GetTotalAttackPowerWithoutLink(player_level, deck));
        Set(2, SpiritFunctions.GetTotalDefencePower(player_level, deck),
            SpiritFunctions.GetTotalDefencePowerWithoutLink(player_level, deck));
        for (var element = ELEMENT.FIRE; element <= ELEMENT.DARK; element++)
        {
            // Elements start behind defence in slot 2, so FIRE must be at least 1; DARK lands in
            // the last slot, Num - 1.
            Set(2 + (int)element, SpiritFunctions.GetTotalElementPower(deck, element),
                SpiritFunctions.GetTotalElementPowerWithoutLink(deck, element));
        }
    }

    /// <summary>Everything in one number.</summary>
    public int BattlePoint { get; private set; }

    public int Cost { get; }

    public int[] Totals { get; } = new int[Num];

    public int[] FromLink { get; } = new int[Num];

    private void Set(int index, int total, int withoutLink)
    {
        Totals[index] = total;
        // A total of 120 that is 100 without the link gives 20 here, while BattlePoint grows by
        // the full 120.
        FromLink[index] = total - withoutLink;
        BattlePoint += total;
    }
}
