/*
 * Sets up a player who can call on neighbours and friends, and adds words with which a road script
 * reaches them. Prepare builds the conditions once: an inhabited house, an open friend menu and a
 * villager who lives in town. Do then handles a word itself or passes it on to the base stage, so
 * the common words keep working.
 */
namespace Quorel.Tests.Game;

/// <summary>A player with neighbours at home; words lead to them.</summary>
public sealed class VisitsStage : SettledStage
{
    private const int SITE = 101;

    protected override void Prepare(PlayerData player)
    {
        player.mDictionaryBuildingParam[SITE] = new(2000012, (int)CCharacterSpeciesEnum.CHARACTER_SPECIES.ELF);
        // The friend menu is open to him.
        int opening = CQuestEventDefine.GetData((int)CQuestEventDefine.QUEST_EVENT_ENUM.OPEN_FRIEND).mQuestId;
        Player.SetQuestStatusById(opening, CQuestEnum.QUEST_STATUS.QUEST_COMPLETE);
        // Added only if the villager has no place yet, so that the list doesn't get a second entry
        // for 101.
        if (!Player.GetListLocateParam().Exists(static p => p.mCharacterId == 101)) Player.AddLocateParam(101, 0, true);
    }

    protected override void Do(string word)
    {
        switch (word)
        {
            case "house":
                // The destination is set before the scene changes, because the house to enter is
                // named by it.
                Player.SetDestBuildingAnchorId(SITE);
                SceneStateManager.ChangeScene(DefineScene.SCENE.VILLAGER);
                break;
            case "Baron Ladder" or "Bedroll" or "Captain Gull":
                Neighbours.Find(word, static user => FriendUIUtility.VisitFriendHome(user, null));
                break;
            case "gifts":
                // Fills the list up to 25 entries, with the running count as user id: from 3
                // entries it adds "3" to "24". Repeating the word adds nothing.
                for (int other = Player.GetListVisitPresent().Count; other < 25; other++) Player.SetVisitPresentUserId($"{other}");
                break;
            default: base.Do(word); break;
        }
    }
}
