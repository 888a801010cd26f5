/*
 * Plays stages from the title screen to their end. Begin equips the player, asks for the field
 * scene and hands back a Brawler, whose Play does the fighting and whose counters are then checked
 * or printed. FightTest uses the same Begin for its own board.
 */
namespace Quorel.Tests.Game;

/// <summary>Whole stages, played in the running game by somebody who strikes whatever he can reach.</summary>
public sealed class FightTests : IDisposable
{
    private static readonly int[] deck = [1010011, 2010151, 3010321];

    private readonly DirectoryInfo data = Directory.CreateTempSubdirectory("quorel-");

    /// <summary>The boss's garden has every kind of monster.</summary>
    [Theory]
    [InlineData(1013, 5)]
    [InlineData(11013, 25)]
    public void EveryFightComesToAnEnd(int stage, int level)
    {
        using var game = new WholeGame(data.FullName);
        // A fixed seed for the dice, set before the stage begins, makes a failing fight
        // repeatable.
        Dice.Seed(stage);
        var brawler = Begin(game, stage, level);

        brawler.Play();

        Assert.True(brawler.Defeated > 0);
        Assert.True(brawler.Worst < 100);
    }

    /// <summary>
    /// Tells how hard stages are at the levels that players will have, for whoever balances them:
    /// <c>QUOREL_STAGES="1011:1:alone 1012:3" ./test -explicit only -class "*FightTests"</c>
    /// </summary>
    [Fact(Explicit = true)]
    public void HowHardTheStagesAre()
    {
        // An entry is stage:level, with ":alone" at the end for a hero without spirits; "1012:3"
        // is stage 1012 at level 3 with the deck.
        foreach (string entry in (Environment.GetEnvironmentVariable("QUOREL_STAGES") ?? "1011:1:alone").Split(' '))
        {
            int stage = int.Parse(entry.Split(':')[0]), level = int.Parse(entry.Split(':')[1]);
            string line = $"{entry,-14}";
            for (int i = 0; i < 3; i++)
            {
                // A directory of its own keeps the saved data of one run out of the next, and lies
                // below the one that Dispose deletes. The seeds 0 to 2 give three different runs.
                using var game = new WholeGame(Path.Combine(data.FullName, Guid.NewGuid().ToString()));
                Dice.Seed(i);
                var brawler = Begin(game, stage, level, hasSpirits: !entry.EndsWith(":alone"));
                string end = brawler.Play() ? $"{brawler.Worst,3} %" : " lost";
                line += $" | {end} {brawler.Turns,2} turns {brawler.Defeated,2} defeated";
            }
            Console.WriteLine(line);
        }
    }

    public void Dispose() => data.Delete(recursive: true);

    /// <summary>
    /// Waits for the title and the end of its fade before touching the player. It returns as soon
    /// as the scene change is requested, so the caller has to wait for the field itself.
    /// </summary>
    internal static Brawler Begin(WholeGame game, int stage, int level, bool hasSpirits = true)
    {
        Assert.True(game.Host.RunUntil(static () => Scene.Find("UI_Title") is not null && FadeSystem.IsFadeEnd()));
        var player = PlayerManager.GetPlayerDataManager()!;
        player.SetLevel(level);
        foreach (int spirit in deck)
        {
            player.AddSpiritStock(spirit);
            player.SetSpiritLevel(spirit, level);
        }
        if (hasSpirits) player.SetArraySpiritDeck(0, deck);
        player.LearnAllLessons();
        player.SetChallengingStageId(stage);
        player.SetNextStageLayoutId(CFieldStageData.GetData(stage).mStageLayoutId);
        SceneStateManager.ChangeScene(DefineScene.SCENE.FIELD);
        return new(game.Host);
    }
}
