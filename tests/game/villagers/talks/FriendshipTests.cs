/*
 * Plays one small talk in the running town and follows what comes of it: the friendship level
 * rises, a notice appears, and an explanation window must be dismissed before the villager speaks
 * again. The nested stage completes the quests beforehand, because a villager with quest news
 * would start another kind of talk. The test drives the game by taps and timed runs, so the order
 * of its steps is part of what it checks.
 */
using static Quorel.DefineUI.UI_CALL_DEFINITION;

namespace Quorel.Tests.Game;

/// <summary>A friendship that rises in a talk, in the running town.</summary>
public sealed class FriendshipTests(SettledGame<FriendshipTests.NoNews> game) : IClassFixture<SettledGame<FriendshipTests.NoNews>>
{
    private const int Villager = 101;
    private const string Explained = "UI_Window_Dialog_02/Controller/Button_Center";

    [Fact]
    public void TheNoticeOfANewLevelGoesAtATapAndTheVillagerSpeaksOfItWhenItHasBeenExplained()
    {
        var player = PlayerManager.GetPlayerDataManager()!;
        player.SetTutorialCompleteFlag(CTutorialData.TUTORIAL_TYPE.TUTORIAL_VILLAGER_LOVELITY_01, false);
        // One point less than level 0 needs, so that the smallest gain in the talk tips the level
        // over.
        player.IncreaseLoveExp(Villager, CCharacterLovelityData.GetData(0).mLovelityNeedExp - 1);
        var town = Scene.Find("MyTownManager")!.Get<MyTownManager>()!;
        town.TouchTownObject(town.GetTownCharacterManager().GetAnchorSceneObject(Villager)!.Get<Collider>()!);
        // Each round taps once and runs half a second, so 40 taps allow about 20 seconds. An
        // explanation window is tapped away first wherever it shows, as it would otherwise hold up
        // the talk.
        for (int taps = 0; UIManager.IsClosed(LOVE_LEVEL_UP); taps++)
        {
            Assert.True(taps < 40, "The friendship never rises.");
            if (Playing.FindShown(Explained) is not null) game.Host.Tap(Explained);
            else game.Host.Tap(230, 60);
            game.Host.Run(0.5f);
        }
        game.Host.Run(3);

        game.Host.Tap(230, 60);
        game.Host.Run(0.2f);

        Assert.True(UIManager.IsClosed(LOVE_LEVEL_UP));
        game.Host.Run(3);
        // The villager stays silent for three seconds while the explanation is still open; the tap
        // that follows releases the talk.
        Assert.True(UIManager.IsClosed(MESSAGE_TALK_WINDOW));
        game.Host.Tap(Explained);
        Assert.True(game.Host.RunUntil(static () => !UIManager.IsClosed(MESSAGE_TALK_WINDOW), 5));
    }

    /// <summary>Nobody has a quest to tell of, so that a touch begins small talk.</summary>
    public sealed class NoNews : SettledStage
    {
        protected override void Prepare(PlayerData player)
        {
            foreach (int quest in CQuestData.mQuestDataStructDic.Keys)
                Player.SetQuestStatusById(quest, CQuestEnum.QUEST_STATUS.QUEST_COMPLETE);
        }
    }
}
