/*
 * Plays whole games from outside, by taps and waits, and looks at what remains of them. The first
 * test plays the opening, notes the town as text, closes the game and starts another on the same
 * folder, where the text must be the same. The second goes from scene to scene in a settled game
 * and checks that each scene left behind can be collected. Await, Tap and HearTheStory keep the
 * taps in step with the windows.
 */
using System.Runtime.CompilerServices;

namespace Quorel.Tests.Game;

/// <summary>The sample world from the first start to the town, and back to it another day.</summary>
public sealed class TownReturnTests : IDisposable
{
    /// <summary>
    /// Both games of a test share this folder, which is how the second finds what the first has
    /// saved. Each test gets a new one.
    /// </summary>
    private readonly string data = Directory.CreateTempSubdirectory("quorel-town-").FullName;

    public void Dispose() => Directory.Delete(data, recursive: true);

    [Fact]
    public void ANewPlayersTownIsThereAgainAfterTheGameWasClosed()
    {
        string town;
        using (var game = new WholeGame(data))
        {
            Assert.True(game.RunUntil(DefineScene.SCENE.TITLE));
            // The warning and the rules are tapped away on the first start alone. The second goes
            // from the title straight to the town.
            Tap(game, "UI_Title/Controller/Warning/Button_OK");
            Await(game, "UI_Title/Controller/Title/Text_Start");
            game.Host.Tap(480, 420);
            Tap(game, "UI_Rule/Controller/Button_OK");
            HearTheStory(game);
            // Has to be taken while the game is running, because Describe reads the live scene and
            // player.
            town = Describe();
            Assert.Contains("BuildingAnchor001 home-1", town);
        }
        // The first game is disposed by now, so whatever the second shows has come from the
        // folder.
        using (var game = new WholeGame(data))
        {
            Assert.True(game.RunUntil(DefineScene.SCENE.TITLE));
            Await(game, "UI_Title/Controller/Title/Text_Start");
            game.Host.Tap(480, 420);
            Await(game, "UI_MenuBar");
            Assert.Equal(town, Describe());
        }
    }

    /// <summary>Else its pictures and models stay in memory.</summary>
    [Fact]
    public void NothingHoldsAPlaceThatWasLeft()
    {
        using var game = new SettledGame<VisitsStage>();
        // Each way starts where the one before has ended, so the order of these four can't be
        // changed.
        Leave("MyTownScene", "tap UI_Button_World/Controller/Button  wait scene WORLD");
        Leave("WorldScene", "tap 50_50/Land  wait 0.7  tap UI_Window_Dialog_02/Controller/Button_OK  wait scene MYTOWN");
        Leave("MyTownScene", "type \"!Baron Ladder\"  key Enter  wait scene VISIT");
        Leave("VisitScene", "tap UI_Button_Return/Controller/Button  wait scene MYTOWN");

        void Leave(string place, string way)
        {
            // Only a weak reference is kept, since a plain one would itself hold the scene that
            // should go.
            var left = Seen(place);
            game.Play(way + "  wait 1");
            // What still runs in the background may hold it for a moment.
            Assert.True(SpinWait.SpinUntil(() => IsCollected(left), TimeSpan.FromSeconds(10)), $"Something holds the {place}.");
        }

        static bool IsCollected(WeakReference item)
        {
            // Collects anew at each poll, so an object released late is still noticed within the
            // ten seconds.
            GC.Collect();
            return !item.IsAlive;
        }

        // Without inlining, the strong reference from Scene.Find ends with this method's frame.
        // Otherwise it could live on in the caller and keep the scene alive.
        [MethodImpl(MethodImplOptions.NoInlining)]
        static WeakReference Seen(string place) => new(Scene.Find(place)!);
    }

    /// <summary>Answers what the opening asks, and touches on through the rest, until the town is there.</summary>
    private static void HearTheStory(WholeGame game)
    {
        string[] answers =
            ["Name_Input_UI/Controller/Name/Button_OK", "UI_Choices/Controller/Button_01", "UI_Obtaining/Controller/Button_OK"];
        for (int touches = 0; Playing.FindShown("UI_MenuBar") is null; touches++)
        {
            // A hundred touches with 1.5 seconds each allow the story 150 seconds of play before
            // it counts as stuck.
            Assert.True(touches < 100, "The story never ends.");
            // The first answer that is shown gets the tap. If none is, a tap on a fixed place
            // moves the story on.
            if (Array.Find(answers, static a => Playing.FindShown(a) is not null) is { } answer) game.Host.Tap(answer);
            else game.Host.Tap(480, 480);
            game.Host.Run(1.5f);
        }
    }

    private static void Tap(WholeGame game, string button)
    {
        Await(game, button);
        game.Host.Tap(button);
    }

    private static void Await(WholeGame game, string path)
    {
        // Waits up to 20 seconds for the window and gives it one more before anybody taps.
        Assert.True(game.Host.RunUntil(() => Playing.FindShown(path) is not null, limit: 20), $"{path} never came.");
        game.Host.Run(1);
    }

    /// <summary>What stands where, and what the player has.</summary>
    private static string Describe()
    {
        var player = PlayerManager.GetPlayerDataManager()!;
        var sites = Scene.Find("Ground")!.Children.Where(static c => c.Name.StartsWith("BuildingAnchor"))
            .Select(static c => $"{c.Name} {string.Join(' ', c.Children.Select(static b => b.Name))}");
        // One line for each site with the names of its models, then level, gold and the number of
        // villagers found. A difference in any of these makes the texts unequal.
        return string.Join('\n', [.. sites, $"{player.GetLevel()} {player.GetGold()} {player.GetListDiscoveredVillager().Count}"]);
    }
}
