namespace Quorel.Tests.Game;

/// <summary>
/// Somebody who knows the town well, but has never decorated a room. "!shut" keeps them out of the world, "!open" lets them go
/// again.
/// </summary>
public sealed class TownStage : SettledStage
{
    protected override void Prepare(PlayerData player)
    {
        Player.SetTutorialCompleteFlag(CTutorialData.TUTORIAL_TYPE.TUTORIAL_MYHOME_CUSTOM_01, false);
        // What the quest that opens the home has given.
        var quest = CQuestData.GetData(100101);
        Player.AddLayoutObject(quest.mReward02LayoutObjectID, 0, quest.mReward02Num);
    }

    protected override void Do(string word) => Player.SetQuestStatusById(
        CQuestEventDefine.GetData((int)CQuestEventDefine.QUEST_EVENT_ENUM.TUTORIAL_RESTRICT_END).mQuestId,
        word == "shut" ? CQuestEnum.QUEST_STATUS.QUEST_ENABLE : CQuestEnum.QUEST_STATUS.QUEST_COMPLETE);
}
