/*
 * Drives the villager list and the pages behind it in a running game. Scripts given to the game
 * open the windows by taps. The tests then call the controllers directly to sort the list or to
 * show a page again, after changing the player's record underneath. What a page gives away is
 * judged by whether one of its text lines, hidden ones included, equals the text from the tables.
 */
using static Quorel.CVillagerListSortCategoryData.VILLAGERLIST_SORT_CATEGORY;

namespace Quorel.Tests.Game;

/// <summary>In which order the villagers are listed, and what their pages give away.</summary>
public sealed class VillagerPagesTests : IDisposable
{
    private const string OpenList =
        "tap UI_MenuBar/Controller/Button_Menu  wait 0.5  tap Menu_Villagers  wait object UI_Villager_List  wait 0.6";

    private readonly CarpenterGame game = new();

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    public void Dispose() => game.Dispose();

    [Fact]
    public void StrangersComeLastInBothDirectionsOfMeeting()
    {
        game.Play(OpenList);
        var list = Scene.Find("UI_Villager_List")!.GetBelow<UINpcListController>()!;
        Player.GetListDiscoveredVillager().Clear();
        Player.GetListDiscoveredVillager().AddRange([103, 101, 105]);

        // 102 hasn't been met. Turning the direction reverses the three who have, but leaves her
        // behind them both times.
        Assert.Equal([103, 101, 105, 102], Order((int)APPEAR, false)[..4]);
        Assert.Equal([105, 101, 103, 102], Order((int)APPEAR, true)[..4]);
        Assert.Equal(Villagers.All().OrderDescending(), Order((int)DEFAULT, true));
        // Names are compared instead of ids, so two villagers of the same name could stand in
        // either order.
        var names = Order((int)NAME, true).ConvertAll(static id => UIManager.ConvertTagText(Names.Character(id)));
        Assert.Equal(names.OrderDescending(StringComparer.CurrentCulture), names);

        // Her secret is told at the fifth level.
        game.Play("wait 0.3  tap UI_Villager_List/Controller/Button_Sort  wait 0.5  tap UI_Sort_Filter/Controller/Button_OK  wait 0.5");
        // This order puts 101 second, near the top of the list, before her icon is tapped.
        Order((int)APPEAR, false);
        game.Play("wait 0.3  tap icon_101  wait object UI_Npc_Status  wait 0.6");
        var profile = Scene.Find("UI_Npc_Status")!.GetAllBelow<UINpcProfileController>(includeHidden: true).First();
        string? secret = UIManager.ConvertTagText(CCharacterPlofileText.GetData(101).mSecret);
        foreach (int level in (int[])[4, 5])
        {
            // The page doesn't follow the record by itself in this test: each level is written
            // first and Show is called again. At level 4 the secret must be missing, at level 5 it
            // must be there.
            Player.GetDictionaryLoveParam()[101] = Player.GetLoveParam(101) with { mLevel = level };
            profile.Show(101);
            Assert.Equal(level == 5, profile.Object.GetAllBelow<Text>(includeHidden: true).Any(line => line.Value == secret));
        }

        // Her story goes on when her soup has let go of the spoon.
        var story = Scene.Find("UI_Npc_Status")!.GetAllBelow<UINpcExplainController>(includeHidden: true).First();
        // Entry 1 is the second part of her story. It is absent at progress 10 of quest 101 and
        // present at 20.
        string? sequel = UIManager.ConvertTagText(CCharacterExplainText.GetData(101)!.m_data[1].mCharacterExplain);
        Player.SetQuestStatusById(101, CQuestEnum.QUEST_STATUS.QUEST_RUNNING);
        foreach (int progress in (int[])[10, 20])
        {
            Player.SetQuestProgressById(101, progress);
            story.Show(101);
            Assert.Equal(progress == 20, story.Object.GetAllBelow<Text>(includeHidden: true).Any(line => line.Value == sequel));
        }

        // Sundry's is told when his show is near.
        secret = UIManager.ConvertTagText(CCharacterPlofileText.GetData(302).mSecret);
        // The same page now shows another villager, whose secret depends on a quest instead of
        // affection: hidden at progress 20, told at 30.
        Player.SetQuestStatusById(111, CQuestEnum.QUEST_STATUS.QUEST_RUNNING);
        foreach (int step in (int[])[20, 30])
        {
            Player.SetQuestProgressById(111, step);
            profile.Show(302);
            Assert.Equal(step == 30, profile.Object.GetAllBelow<Text>(includeHidden: true).Any(line => line.Value == secret));
        }

        // Sorts the open list and reads the ids back in the order shown.
        List<int> Order(int sort, bool isDown)
        {
            list.SetNpcList(sort, [], isDown);
            return list.GetListCharacterId();
        }
    }

    [Fact]
    public void AModelIsFetchedOnlyWhenThePagesHaveRested()
    {
        Player.GetListDiscoveredVillager().Add(101);
        game.Play(OpenList);
        game.Play("tap icon_101  wait object UI_Npc_Status");
        // The frame is noted before the click, so the measured time includes the rest that the
        // page takes before it fetches the model.
        long shown = Clock.Frame;
        Playing.FindShown("Status_Controller/Button_Mode")!.Get<Button>()!.Click();

        game.Play("wait object UI_Npc_3DWatch 0.2  wait object WatchObject");
        // The cast keeps fractions of a second. With 60 steps to a second, 48 frames would count
        // as 0.8. The lower bound catches a model fetched at once, the upper one a wait that is
        // too long.
        Assert.InRange((Clock.Frame - shown) / (float)Clock.StepsPerSecond, 0.6f, 1.1f);
    }

    [Fact]
    public void TheListCanGiveWayToThePlayersPage()
    {
        // The player's page is loaded first, so that it already exists when the list opens.
        // Returning from the list has to close the list alone.
        UIManager.Load(DefineUI.UI_CALL_DEFINITION.PLAYER_STATUS);
        game.Play(OpenList);
        UINpcListController.OnClickReturn();

        game.Play("wait 0.5  expect gone UI_Villager_List");
        Assert.False(UIManager.IsClosed(DefineUI.UI_CALL_DEFINITION.PLAYER_STATUS));
    }
}
