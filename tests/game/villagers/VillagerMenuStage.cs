namespace Quorel.Tests.Game;

/// <summary>A player who has met most villagers, is friends with some of them, and has promised one of them something.</summary>
public sealed class VillagerMenuStage : SettledStage
{
    protected override void Prepare(PlayerData player)
    {
        player.mListDiscoveredVillager.Clear();
        player.mListDiscoveredVillager.AddRange(Villagers.All().Where(static (_, i) => i % 5 != 3));
        for (int i = 0; i < player.mListDiscoveredVillager.Count; i += 2)
        {
            int id = player.mListDiscoveredVillager[i];
            Player.AddLoveParam(id, PlayerDataManager.IsFieldVillager(id));
            Player.IncreaseLoveExp(id, 40 * i);
        }
        var request = CRequestData.mRequestDataStructDic.Values.First(r => player.mListDiscoveredVillager.Contains(r.mCharacterId));
        Player.SetRequestStatus(request.mREQUEST_ID, CQuestEnum.QUEST_STATUS.QUEST_RUNNING);
    }
}
