using static Quorel.CQuestEnum;

namespace Quorel.Tests.Game;

/// <summary>
/// A player who has met everybody, is friends with some of them, and has promised one of them something. "!quest" asks for the
/// windows of quests, "!thanks" reports one to somebody who is about to become a better friend. "!promise" takes another.
/// </summary>
public sealed class VillagerMenuStage : SettledStage
{
    private const int Friend = 101, Quest = 101, Favour = 105;

    protected override void Prepare(PlayerData player)
    {
        player.mLevel = 20;
        Player.SetTutorialCompleteFlag(CTutorialData.TUTORIAL_TYPE.TUTORIAL_VILLAGER_MENU_01, false);
        int gain = 0;
        foreach (int id in Villagers.All().Where(static (_, i) => i % 2 == 0))
        {
            Player.AddLoveParam(id, PlayerDataManager.IsFieldVillager(id));
            if (id != Friend) Player.IncreaseLoveExp(id, gain += 40);
        }
        Player.IncreaseLoveExp(Friend, CCharacterLovelityData.GetData(0).mLovelityNeedExp - 1);
        Player.SetRequestStatus(CRequestData.mRequestDataStructDic.Values.First(static r => r.mCharacterId == Friend).mREQUEST_ID,
            QUEST_STATUS.QUEST_RUNNING);
    }

    protected override void Do(string word)
    {
        if (word == "promise")
        {
            Player.SetQuestStatusById(Favour, QUEST_STATUS.QUEST_RUNNING);
            Player.SetQuestProgressById(Favour, 20);
            return;
        }
        var events = Scene.Find("EventUIManager")!.GetOrAdd<EventUIManager>();
        if (word == "quest")
        {
            events.LoadResource();
            return;
        }
        Assert.Equal("thanks", word);
        Player.SetQuestStatusById(Quest, QUEST_STATUS.QUEST_ACHIEVED);
        var param = new PlayerEventParameter();
        param.InitializeQuest(Quest, DefineEvent.MODE.REAL, Friend, Player.GetQuestProgressById(Quest), DefineScene.SCENE.NONE);
        events.OpenResultProductionWindow(param);
    }
}
