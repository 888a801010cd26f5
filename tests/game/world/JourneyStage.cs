using static Quorel.CQuestEnum;

namespace Quorel.Tests.Game;

/// <summary>
/// Lets the player be somebody who has just heard the opening of the story, and has the first egg. "!won" puts an end to a stage,
/// whatever the dice say; "!check-next" looks whether it has opened the next one for good.
/// </summary>
public sealed class JourneyStage : WordStage
{
    private const int FirstQuest = 100101, FirstLand = 1, FirstStage = 1011;

    private bool isPrepared;

    protected internal override void OnStep()
    {
        Listen();
        Assert.True(Playing.FindShown("Villager_Right/DropArea") is null, "A place asks for Tamsy that doesn't take her.");
        if (isPrepared || Scene.Find("UI_Title") is null) return;
        isPrepared = true;
        var player = PlayerManager.GetPlayerDataManager()!;
        player.SetQuestStatusById(FirstQuest, QUEST_STATUS.QUEST_RUNNING);
        player.SetQuestProgressById(FirstQuest, 20);
        player.AddLandEgg(FirstLand);
    }

    protected override void Do(string word)
    {
        var player = PlayerManager.GetPlayerDataManager()!;
        if (word == "check-next")
        {
            Assert.True(Belongings.Read(DealWatcher.ReadSave()).mDictionaryStageParam[FirstStage].mIsNextStageOpened);
            return;
        }
        // The way has taken 3 of Tamsy's 20.
        Assert.Equal((17, true, FirstLand), (player.GetLoveParam(player.GetFieldVillagerId(0)).mVitality,
            player.IsChallengeStage(FirstStage), player.GetLastChallengingLandId()));
        Assert.True(player.IsTutorialComplete(CTutorialData.TUTORIAL_TYPE.TUTORIAL_LAND_MOVE_01)
            && player.IsTutorialComplete(CTutorialData.TUTORIAL_TYPE.TUTORIAL_FIELD_01));
        Scene.Find("PlayerManager")!.Get<FieldPlayerManager>()!.SetStateStageClear();
    }
}
