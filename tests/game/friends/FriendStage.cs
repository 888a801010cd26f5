namespace Quorel.Tests.Game;

/// <summary>A player who has met some villagers and may use the friend menu.</summary>
public sealed class FriendStage : SettledStage
{
    protected override void Prepare(PlayerData player)
    {
        int opening = CQuestEventDefine.GetData((int)CQuestEventDefine.QUEST_EVENT_ENUM.OPEN_FRIEND).mQuestId;
        Player.SetQuestStatusById(opening, CQuestEnum.QUEST_STATUS.QUEST_COMPLETE);
        player.mListDiscoveredVillager.AddRange([101, 102, 103]);
        Player.AddSpiritStock(1010011);
    }
}
