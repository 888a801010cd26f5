namespace Quorel.Tests.Game;

/// <summary>The sample world from the first start to the town, and back to it another day.</summary>
public sealed class TownReturnTests : IDisposable
{
    private readonly string data = Directory.CreateTempSubdirectory("quorel-town-").FullName;

    public void Dispose() => Directory.Delete(data, recursive: true);

    [Fact]
    public void ANewPlayersTownIsThereAgainAfterTheGameWasClosed()
    {
        string town;
        using (var game = new WholeGame(data))
        {
            Assert.True(game.RunUntil(DefineScene.SCENE.TITLE));
            Tap(game, "UI_Title/Controller/Warning/Button_OK");
            Await(game, "UI_Title/Controller/Title/Text_Start");
            game.Host.Tap(480, 420);
            Tap(game, "UI_Rule/Controller/Button_OK");
            Await(game, "UI_MenuBar");
            Assert.DoesNotContain(game.Complaints, static c => c.Contains("town's ground"));
            town = Describe();
            Assert.Contains("BuildingAnchor001 home-1", town);
        }
        using (var game = new WholeGame(data))
        {
            Assert.True(game.RunUntil(DefineScene.SCENE.TITLE));
            Await(game, "UI_Title/Controller/Title/Text_Start");
            game.Host.Tap(480, 420);
            Await(game, "UI_MenuBar");
            Assert.Equal(town, Describe());
        }
    }

    private static void Tap(WholeGame game, string button)
    {
        Await(game, button);
        game.Host.Tap(button);
    }

    private static void Await(WholeGame game, string path)
    {
        Assert.True(game.Host.RunUntil(() => Playing.FindShown(path) is not null, limit: 20), $"{path} never came.");
        game.Host.Run(1);
    }

    /// <summary>What stands where, and what the player has.</summary>
    private static string Describe()
    {
        var player = PlayerManager.GetPlayerDataManager()!;
        var sites = Scene.Find("Ground")!.Children.Where(static c => c.Name.StartsWith("BuildingAnchor"))
            .Select(static c => $"{c.Name} {string.Join(' ', c.Children.Select(static b => b.Name))}");
        return string.Join('\n', [.. sites, $"{player.GetLevel()} {player.GetGold()} {player.GetListDiscoveredVillager().Count}"]);
    }
}
