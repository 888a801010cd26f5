using static Quorel.CQuestEnum;

namespace Quorel.Tests.Game;

/// <summary>
/// Lets the player be somebody who has just heard the opening of the story, and has the first egg. "!won" puts an end to a stage,
/// whatever the dice say.
/// </summary>
public sealed class JourneyStage : WordStage
{
    private const int FirstQuest = 100101, FirstLand = 1;

    private bool isPrepared;

    protected internal override void OnStep()
    {
        Listen();
        if (isPrepared || Scene.Find("UI_Title") is null) return;
        isPrepared = true;
        var player = PlayerManager.GetPlayerDataManager()!;
        player.SetQuestStatusById(FirstQuest, QUEST_STATUS.QUEST_RUNNING);
        player.SetQuestProgressById(FirstQuest, 20);
        player.AddLandEgg(FirstLand);
    }

    protected override void Do(string word) => Scene.Find("PlayerManager")!.Get<FieldPlayerManager>()!.SetStateStageClear();
}
