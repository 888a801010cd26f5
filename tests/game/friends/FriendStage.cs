namespace Quorel.Tests.Game;

/// <summary>A player to whom the friend menu is open. "!follow 3" follows so many more, "!follow Brimful" somebody.</summary>
public sealed class FriendStage : SettledStage
{
    // Who is recommended depends on the day, also when pictures are taken.
    public FriendStage() => Clock.DeviceUtc = static () => WholeGame.Morning.AddSeconds(Clock.Frame / Clock.StepsPerSecond);

    protected override void Prepare(PlayerData player)
    {
        int opening = CQuestEventDefine.GetData((int)CQuestEventDefine.QUEST_EVENT_ENUM.OPEN_FRIEND).mQuestId;
        Player.SetQuestStatusById(opening, CQuestEnum.QUEST_STATUS.QUEST_COMPLETE);
        Player.SetTutorialCompleteFlag(CTutorialData.TUTORIAL_TYPE.TUTORIAL_FRIEND_MENU_01, false);
        Player.AddSpiritStock(1010011);
        Player.SetArraySpiritDeck(Player.GetSelectedSpiritDeckIndex(), [1010011, -1, -1]);
    }

    protected override void Do(string word)
    {
        string whom = word["follow ".Length..];
        if (int.TryParse(whom, out int count)) Neighbours.Follow(count);
        else Neighbours.Find(whom, static user => Player.NetworkRequestFollowUser(null, user.pseudo_user_id));
    }
}
