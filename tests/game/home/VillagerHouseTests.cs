/*
 * Drives the running game through house 101 and compares the furniture keys of the layout before
 * the stairs, above them and back below, then once more above with the species set to -1.
 */
namespace Quorel.Tests.Game;

/// <summary>The floors of a villager's house.</summary>
public sealed class VillagerHouseTests(SettledGame<VisitsStage> game) : IClassFixture<SettledGame<VisitsStage>>
{
    private const string Up = "UI_Button_Steps/Controller/Button_Up", Down = "UI_Button_Steps/Controller/Button_Down";

    [Fact]
    public void TheStairsLeadToAnotherRoomAndBack()
    {
        var houses = PlayerManager.GetPlayerDataManager()!.GetPlayerData().mDictionaryBuildingParam;
        // The with expression makes a changed copy, so it has to be stored under 101 again before
        // the house is entered.
        houses[101] = houses[101] with { mBuildingId = 2000013 };
        game.Say("house");
        game.Play($"wait scene VILLAGER  wait 2  expect gone {Down}");
        int[] below = Cells();

        game.Play($"tap {Up}  wait object {Down}  expect gone {Up}  wait 2");
        Assert.NotEqual(below, Cells());
        game.Play($"tap {Down}  wait object {Up}  wait 2");
        Assert.Equal(below, Cells());

        // A floor without furniture of its own doesn't keep that of the last one.
        houses[101] = houses[101] with { mCharacterSpeciesId = -1 };
        game.Play($"tap {Up}  wait object {Down}");
        Assert.Empty(Cells());
    }

    private static int[] Cells()
    {
        LayoutDataSerializeUtility.GetData(out _, out _, out _, out _, out var things, out _);
        // Sorted, so that two floors compare by what they hold and not by the order in which it
        // was loaded.
        return [.. things.Keys.Order()];
    }
}
