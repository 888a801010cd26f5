/*
 * Prepares a player with 25 more lottery tickets, an unfinished lottery tutorial and card parts,
 * and adds two words for showing cards to those that the base stage understands.
 */
namespace Quorel.Tests.Game;

/// <summary>A player with a pocket full of lottery tickets and a whole card.</summary>
public sealed class PrizeStage : SettledStage
{
    protected override bool HasSeenGifts => false;

    protected override void Prepare(PlayerData player)
    {
        Player.SetTutorialCompleteFlag(CTutorialData.TUTORIAL_TYPE.TUTORIAL_LOTTERY_01, false);
        Player.CheckNewCard();
        // Parts count from 0, so the loop adds parts 0 to 11 under number 1.
        for (int part = 0; part < 12; part++) Player.AddCardCollection(1, part);
        Player.NetworkRequestAddUserItems([new() { item_id = DefineCommon.TICKET_ID, num = 25 }], null);
    }

    protected override void Do(string word)
    {
        if (word == "card") UIManager.Open<UICardCompleteManager>()!.GetUICardCompleteController().SetCard([(1, 11)]);
        else if (word == "six-cards") NewCards.Tell([.. ((int[])[1, 2, 3, 4, 1, 2]).Select(Names.Card)], static () => { });
        else base.Do(word);
    }
}
