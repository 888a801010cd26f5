/*
 * Visits a villager's house in a running game and reads what furniture stands there. One test
 * counts pieces before and after a wish is fulfilled; the other compares the occupied cells of the
 * two floors while the house's record is changed between visits.
 */
namespace Quorel.Tests.Game;

/// <summary>The floors of a villager's house, and what stands on them.</summary>
public sealed class VillagerHouseTests : IDisposable
{
    private const string Up = "UI_Button_Steps/Controller/Button_Up", Down = "UI_Button_Steps/Controller/Button_Down";

    private readonly SettledGame<VisitsStage> game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void OnlyWhatThePlayerHasBroughtStandsInTheRoom()
    {
        const int WishForThree = 103;
        Assert.Equal(0, PiecesAtAVisit());
        PlayerManager.GetPlayerDataManager()!.SetRequestStatus(WishForThree, CQuestEnum.QUEST_STATUS.QUEST_COMPLETE);
        Assert.Equal(3, PiecesAtAVisit());

        int PiecesAtAVisit()
        {
            game.Say("house");
            // The first wait matters at the second visit: the game is then still in VILLAGER, and
            // the old scene would pass for the new one.
            game.Play("wait 2  wait scene VILLAGER  wait 3");
            return Scene.Get<LayoutObjectPlacement>()!.Object.GetAllBelow<BoxCollider>(includeHidden: true).Count();
        }
    }

    [Fact]
    public void TheStairsLeadToAnotherRoomAndBack()
    {
        var houses = PlayerManager.GetPlayerDataManager()!.GetPlayerData().mDictionaryBuildingParam;
        // The record is replaced in the dictionary, and each change shows only when a room is
        // entered afterwards.
        houses[101] = houses[101] with { mBuildingId = 2000013, mIsBuild = true };
        game.Say("house");
        // Upstairs the carpenters are still at work.
        game.Play($"wait scene VILLAGER  wait 2  expect gone {Up}");
        int[] before = Cells();
        houses[101] = houses[101] with { mIsBuild = false };
        game.Say("house");
        game.Play($"wait 2  wait scene VILLAGER  wait 2  expect gone {Down}");
        int[] below = Cells();
        Assert.NotEqual(before, below);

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
        // The ids are sorted so that two layouts compare equal whatever order the dictionary has.
        LayoutDataSerializeUtility.GetData(out _, out _, out _, out _, out var things, out _);
        return [.. things.Keys.Order()];
    }
}
