namespace Quorel.Tests.Game;

/// <summary>Somebody who knows the town well, but has never decorated a room.</summary>
public sealed class TownStage : SettledStage
{
    protected override void Prepare(PlayerData player)
    {
        Player.SetTutorialCompleteFlag(CTutorialData.TUTORIAL_TYPE.TUTORIAL_MYHOME_CUSTOM_01, false);
        // What the quest that opens the home has given.
        var quest = CQuestData.GetData(100101);
        Player.AddLayoutObject(quest.mReward02LayoutObjectID, 0, quest.mReward02Num);
    }
}
