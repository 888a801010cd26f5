namespace Quorel.Tests.Game;

/// <summary>
/// A player with two eggs to place, and one of a later chapter. "!land 21 4950" puts a land on a point, for the next visit;
/// "!check-saved 1 5049" looks whether one would still be there after a sudden end. "!shells 2" gives two shells,
/// "!check-shells 2" counts them. "!quest 105 20" lets a quest be at a step, "!check-door" sees that yesterday's door of the land
/// of events may be opened anew.
/// </summary>
public sealed class WorldStage : SettledStage
{
    private const int Door = 503;

    protected override void Prepare(PlayerData player)
    {
        Player.OpenEventFieldParam(Door, 30, TimeSupervision.GetUnixTime() - 24 * 60 * 60);
        Player.AddLandEgg(4);
        Player.AddLandEgg(1);
        Player.AddLandEgg(2);
    }

    protected override void Do(string word)
    {
        if (word.Split(' ') is ["land", var land, var point]) Player.SetAppearLand(int.Parse(land), true, int.Parse(point));
        else if (word.Split(' ') is ["check-saved", var saved, var place])
            Assert.Equal(int.Parse(place), Belongings.Read(DealWatcher.ReadSave()).mDictionaryLandParam[int.Parse(saved)].mPointId);
        else if (word.Split(' ') is ["shells", var given])
            Player.NetworkRequestAddUserItems([new() { item_id = WorldLandManager.EggShell, num = int.Parse(given) }], null);
        else if (word.Split(' ') is ["check-shells", var count])
            Assert.Equal(int.Parse(count), Player.GetItemParamById(WorldLandManager.EggShell).mCount);
        else if (word.Split(' ') is ["quest", var quest, var step])
        {
            Player.SetQuestStatusById(int.Parse(quest), CQuestEnum.QUEST_STATUS.QUEST_RUNNING);
            Player.SetQuestProgressById(int.Parse(quest), int.Parse(step));
        }
        else if (word == "check-door")
            Assert.DoesNotContain(Door, Player.GetPlayerData().mDictionaryEventFieldParam.Keys);
        else base.Do(word);
    }
}
