/*
 * Plays the last event of one quest twice, once ending with the report and once with a refusal,
 * and compares what the player owns before and after. The test first brings the quest to its last
 * step by hand, then opens the event scene and taps through it. Things, growth, egg and building
 * must all change together with the report, or not at all.
 */
namespace Quorel.Tests.Game;

/// <summary>The last event of a favour, in which the player reports, or would rather not yet.</summary>
public sealed class DeclinedReportTests : IDisposable
{
    private const int Quest = 101, Step = 20, Wanted = 5001, Land = 3, Site = 101;
    private const string Thanks = "UI_Quest_Result/Controller/Button_OK";

    private readonly ShopsGame game = new();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ThingsEggAndHouseChangeHandsOnlyWithTheReport(bool isReported)
    {
        var player = PlayerManager.GetPlayerDataManager()!;
        var steps = CQuestEventData.GetData(CQuestData.GetData(Quest).mEventId)!;
        // The step is replaced by a copy that names land 3, which gives the report an egg to hand
        // over.
        steps.Records[Step] = steps.m_data[Step] with { mOpenWorld = Land };
        player.NetworkRequestAddUserItems([new() { item_id = Wanted, num = 3 }], null);
        game.Host.Run(0.5f);
        // With the other quests disabled, quest 101 alone is left to answer the talk check below.
        foreach (int other in CQuestData.mQuestDataStructDic.Keys) player.SetQuestStatusById(other, CQuestEnum.QUEST_STATUS.QUEST_DISABLE);
        player.SetQuestStatusById(Quest, CQuestEnum.QUEST_STATUS.QUEST_ACHIEVED);
        player.SetQuestProgressById(Quest, Step);
        // Counted after the three were added, so a report must leave count - 3 and a refusal
        // exactly count.
        int count = player.GetItemParamById(Wanted).mCount;
        var quest = CQuestData.GetData(Quest);
        int experience = Growth.Experience, friendship = Growth.FriendshipWith(quest.mOffererID);
        Assert.True(EventOccurrenceManager.CheckTalkEvent(101));
        SceneStateManager.ChangeScene(DefineScene.SCENE.EVENT);
        game.Play("wait scene EVENT");

        TapUntil(static () => Playing.FindShown("Button_Cancel") is not null);
        // The site is filled in only once the choice is on screen, so what IsBuilding says at the
        // end depends on the button tapped next.
        Scene.Get<EventBgManager>()!.GetDictionarySetTownBuilding()[Site] = new(2000011, (int)CCharacterSpeciesEnum.CHARACTER_SPECIES.ELF);
        game.Play("wait 0.6  tap " + (isReported ? "Button_OK" : "Button_Cancel"));
        TapUntil(static () => SceneStateManager.GetSceneLevel() == DefineScene.SCENE.MYTOWN);

        Assert.Equal(isReported ? (count - 3, CQuestEnum.QUEST_STATUS.QUEST_COMPLETE) : (count, CQuestEnum.QUEST_STATUS.QUEST_ACHIEVED),
            (player.GetItemParamById(Wanted).mCount, player.GetQuestParamById(Quest).mStatus));
        Assert.Equal(isReported ? (quest.mExp, quest.mLovelity) : (0, 0),
            (Growth.Experience - experience, Growth.FriendshipWith(quest.mOffererID) - friendship));
        Assert.Equal((isReported, isReported), (player.GetListLandEgg().Contains(Land), player.IsBuilding(Site)));
    }

    private void TapUntil(Func<bool> isThere)
    {
        // The condition is looked at before each tap, so nothing is tapped once it holds; the
        // hundredth tap without success is followed by a failure instead of an endless loop.
        for (int taps = 0; !isThere(); taps++)
        {
            Assert.True(taps < 100, "The event doesn't go on.");
            if (Playing.FindShown(Thanks) is not null) game.Host.Tap(Thanks);
            else game.Host.Tap(230, 60);
            game.Host.Run(0.5f);
        }
    }
}
