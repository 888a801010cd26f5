/*
 * Gives the player nine spirits, some with experience, and acts on the words of a road script.
 * Some words put up a view, some check the deck, and "first" empties it; a word not listed here
 * goes on to SettledStage. The views all show spirit 2010151, so they rely on Prepare having put
 * it in stock.
 */
namespace Quorel.Tests.Game;

/// <summary>A player with some spirits, of which three form a link. A word shows what only other areas lead to.</summary>
public sealed class SpiritStage : SettledStage
{
    protected override void Prepare(PlayerData player)
    {
        foreach (int spirit in (int[])[1010011, 1010021, 2010151, 2010161, 3010321, 4010411, 4010421, 5010511, 5010521])
            Player.AddSpiritStock(spirit);
        Player.IncreaseSpiritExp(1010011, 300);
        Player.IncreaseSpiritExp(2010151, 40);
        Player.IncreaseSpiritSkillExp(1010011, 4);
    }

    protected override void Do(string word)
    {
        switch (word)
        {
            case "values":
                UIManager.Place<UISpiritStatusMiniPanelController>(UISpiritStatusMiniPanelController.Template, "Values", 1)
                    .Show(Player.GetSpiritParameter(2010151), new(-200, 20));
                break;
            case "food":
                ShowFood();
                break;
            case "grow":
                Grow();
                break;
            case "check-deck":
                // Reads the save rather than the player in memory, so it also shows that the deck
                // was written out. The decks come as one run of ids, of which the first three are
                // compared; -1 is an empty place.
                var saved = Belongings.Read(DealWatcher.ReadSave()).mArraySpiritDeck;
                Assert.Equal([-1, 5010521, 1010021], saved.Cast<int>().Take(3));
                break;
            case "check-first":
                // Passes once no place of deck 0 is empty, so after "first" the deck has to be
                // filled before this word.
                Assert.DoesNotContain(-1, Player.GetArraySpiritDeck(0));
                break;
            case "first":
                Player.SetArraySpiritDeck(0, [-1, -1, -1]);
                Scene.Find("UI_MenuBar")?.Get<UIMenuBarController>()?.SetSpiritTutorial();
                break;
            default:
                base.Do(word);
                break;
        }
    }

    /// <summary>Shows what a good meal would do.</summary>
    private static void ShowFood()
    {
        var full = Place<UISpiritPowerUpOriginalStatusController>("power_up_status", -250);
        var small = Place<UISpiritPowerUpOriginalStatusMiniController>("power_up_status_mini", 95);
        var smallEnd = Place<UISpiritPowerUpOriginalStatusMiniController>("power_up_status_mini", 350);
        // Both kinds of view share this base class, so one loop gives them the same spirit and the
        // same gain.
        foreach (var view in (UISpiritPowerUpStatusController[])[full, small, smallEnd])
        {
            view.SetStatus(Player.GetSpiritParameter(2010151));
            view.SetGained(60, 4);
        }
        small.SetTextPrice("1,200", DefineColor.COMMON_NOT_ENOUGH);
        smallEnd.SetPageIndex(2);

        // Hangs a copy of the part under the mask panel and initializes its controller before
        // handing it out, so callers can set values at once.
        static T Place<T>(string part, float x) where T : UIWindowController, new()
        {
            var template = Assets.Load<SceneObject>(DefineResource.PATH_PREFAB_UI_SPIRIT + "Parts/" + part)!;
            var view = Scene.Instantiate(template, UIManager.GetMaskPanel(1));
            view.LocalPosition = new(x, 0, 0);
            var controller = view.Add<T>();
            controller.Initialize();
            return controller;
        }
    }

    /// <summary>Opens the status as after a good meal.</summary>
    private static void Grow()
    {
        // Has to be read before the two increases, since the gauge is given the spirit from before
        // and after the meal.
        var before = Player.GetSpiritParameter(2010151);
        Player.IncreaseSpiritExp(2010151, 90);
        Player.IncreaseSpiritSkillExp(2010151, 2);
        var status = UIManager.Open<UISpiritStatusManager>()!.GetSpiritStatusController();
        status.OpenExpGauge(before, Player.GetSpiritParameter(2010151));
        status.SetSpiritParamWithoutScroll(before);
    }
}
