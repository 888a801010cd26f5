/*
 * Sets up a player for the sanctuary road and carries out the words of its script. Prepare clears
 * the tutorial pages from the shrine's first to the mine's eleventh, so that they count as unseen.
 * Do looks a word up in the table, and an unknown word throws; "used-up" and "harvested" give
 * nothing but check the player's items.
 */
using static Quorel.CTutorialData;

namespace Quorel.Tests.Game;

/// <summary>Somebody who knows the town, but has never been to the sanctuary. Words give what the next visits need.</summary>
public sealed class SanctuaryStage : SettledStage
{
    private static readonly Dictionary<string, Action> words = new()
    {
        ["materials"] = static () =>
        {
            Player.IncreaseGold(500);
            Player.NetworkRequestAddUserItems(
                [.. ((int[])[1001, 13001, 8002, 9003]).Select(static item => new UserItem { item_id = item, num = 3 })], null);
        },
        ["used-up"] = static () => Assert.Empty(Player.GetListItemParam()),
        ["harvested"] = static () =>
            Assert.Equal([(10001, 2), (11001, 2)], Player.GetListItemParam().Select(static i => (i.mItemId, i.mCount))),
        ["grown"] = static () =>
        {
            // An end of 0 lies in the past, so flower and hill are ripe without waiting, and the
            // fixed spirit leaves nothing to the dice.
            var flower = Player.GetHokoraFlowerParam(0);
            flower.mTimeEnd = 0;
            flower.mSpiritId = 1010011;
            Player.SetHokoraFlowerParam(flower, 0);
            var hill = Player.GetFarmHillParam(0);
            hill.mTimeEnd = 0;
            Player.SetFarmHillParam(hill, 0);
        },
    };

    protected override void Prepare(PlayerData player)
    {
        for (var page = TUTORIAL_TYPE.TUTORIAL_HOKORA_01; page <= TUTORIAL_TYPE.TUTORIAL_MINE_11; page++)
            Player.SetTutorialCompleteFlag(page, false);
    }

    protected override void Do(string word) => words[word]();
}
