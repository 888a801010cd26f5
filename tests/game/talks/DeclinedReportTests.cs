/*
 * Plays the event of reporting a quest and declines the report, then checks that neither the
 * player's items nor the quest's status has changed. The quest must be achieved and stand at the
 * event's step before the event scene opens. TapUntil then drives the talk, first to the cancel
 * button and after it back to the town.
 */
namespace Quorel.Tests.Game;

/// <summary>The last event of a favour, in which the player would rather not report yet.</summary>
public sealed class DeclinedReportTests(ShopsGame game) : IClassFixture<ShopsGame>
{
    private const int Quest = 101, Step = 20, Wanted = 5001;

    [Fact]
    public void ThePlayerKeepsWhatWasAskedForAndTheQuest()
    {
        var player = PlayerManager.GetPlayerDataManager()!;
        player.NetworkRequestAddUserItems([new() { item_id = Wanted, num = 3 }], null);
        game.Host.Run(0.5f);
        player.SetQuestStatusById(Quest, CQuestEnum.QUEST_STATUS.QUEST_ACHIEVED);
        player.SetQuestProgressById(Quest, Step);
        // Read back rather than taken to be 3, since the shared game's player may own some
        // already.
        int count = player.GetItemParamById(Wanted).mCount;
        var param = new PlayerEventParameter();
        param.InitializeQuest(Quest, DefineEvent.MODE.REAL, 101, Step, DefineScene.SCENE.MYTOWN);
        player.SetEventParam(param);
        SceneStateManager.ChangeScene(DefineScene.SCENE.EVENT);
        game.Play("wait scene EVENT");

        TapUntil(static () => Playing.FindShown("Button_Cancel") is not null);
        game.Play("wait 0.6  tap Button_Cancel");
        TapUntil(static () => SceneStateManager.GetSceneLevel() == DefineScene.SCENE.MYTOWN);

        Assert.Equal((count, CQuestEnum.QUEST_STATUS.QUEST_ACHIEVED),
            (player.GetItemParamById(Wanted).mCount, player.GetQuestParamById(Quest).mStatus));
    }

    /// <summary>
    /// Asks before each tap, so no tap follows once the condition holds. The limit makes a stuck
    /// event fail instead of looping forever.
    /// </summary>
    private void TapUntil(Func<bool> isThere)
    {
        for (int taps = 0; !isThere(); taps++)
        {
            Assert.True(taps < 100, "The event doesn't go on.");
            game.Host.Tap(230, 60);
            game.Host.Run(0.5f);
        }
    }
}
