namespace Quorel.Tests.Game;

/// <summary>
/// A player with two eggs to place, and one of a later chapter. "!land 21 4950" puts a land on a point, for the next visit;
/// "!check-saved 1 5049" looks whether one would still be there after a sudden end. "!shells 2" gives two shells,
/// "!check-shells 2" counts them. "!ogre" lets the ogre wander, "!check-door" sees that yesterday's door of the land of events may
/// be opened anew.
/// </summary>
public sealed class WorldStage : SettledStage
{
    private const int Door = 503, OgreQuest = 100103;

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
        else if (word == "check-door")
            Assert.DoesNotContain(Door, Player.GetPlayerData().mDictionaryEventFieldParam.Keys);
        else if (word == "ogre")
        {
            Player.SetQuestStatusById(OgreQuest, CQuestEnum.QUEST_STATUS.QUEST_RUNNING);
            Player.SetQuestProgressById(OgreQuest, 20);
        }
        else base.Do(word);
    }
}
