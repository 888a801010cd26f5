namespace Quorel.Tests.Game;

/// <summary>A player with a full larder, a spirit that has outgrown its form, and one that is just hungry.</summary>
public sealed class GrowthStage : SettledStage
{
    private static readonly (int Item, int Count)[] larder =
        [(10001, 9), (10002, 12), (10003, 3), (10004, 1), (10005, 2), (11001, 2), (1003, 3), (16001, 2)];

    protected override void Prepare(PlayerData player)
    {
        foreach (int spirit in (int[])[1010011, 1010021, 2010151, 2010161, 3010321, 4010411, 4010421, 5010511, 5010521])
            Player.AddSpiritStock(spirit);
        Player.SetSpiritLevel(1010011, 20);
        Player.SetArraySpiritDeck(0, [1010011, 2010151, -1]);
        Player.IncreaseGold(5000);
    }

    protected override void Do(string word)
    {
        switch (word)
        {
            case "larder":
                Player.NetworkRequestAddUserItems([.. larder.Select(static i => new UserItem { item_id = i.Item, num = i.Count })], null);
                break;
            case "check-growth":
                CheckGrowth();
                break;
            case "feast":
                Feast();
                break;
            default:
                base.Do(word);
                break;
        }
    }

    /// <summary>The player has paid for a meal of seven pieces and for an evolution, which takes potatoes and gems.</summary>
    private static void CheckGrowth()
    {
        Assert.Equal("3 6 0 4370", string.Join(' ', ((int[])[10001, 10002, 11001]).Select(static i => Player.GetItemParamById(i).mCount)
            .Append(Player.GetGold())));
        Assert.Equal([1010012, 2010151, -1], Player.GetArraySpiritDeckParameter().Select(static s => s.mSpiritId));
    }

    /// <summary>Shows the meal that does twice as much good, for which one would have to be lucky.</summary>
    private static void Feast()
    {
        var stage = UIManager.Open<UISpiritPowerUpStageManager>()!.GetSpiritPowerUpStageController();
        stage.SetSpirit(Player.GetSpiritParameter(2010151));
        stage.SetStateStartSpecial();
    }
}
