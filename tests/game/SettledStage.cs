using static Quorel.CQuestEnum;

namespace Quorel.Tests.Game;

/// <summary>
/// Stands beside the running game and lets the player be somebody who has lived in the town for a while: the story's first parts
/// are over and everything has been explained. A road then leads from the title straight into the town.
/// </summary>
public abstract class SettledStage : WordStage
{
    private bool isPrepared;

    protected static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    /// <summary>Whether the gifts for coming today have been admired already, so that the town is free at once.</summary>
    protected virtual bool HasSeenGifts => true;

    protected internal override void OnStep()
    {
        if (!isPrepared && Scene.Find("UI_Title") is not null)
        {
            isPrepared = true;
            foreach (int quest in (int[])[100101, 300401, 300402, 100102]) Player.SetQuestStatusById(quest, QUEST_STATUS.QUEST_COMPLETE);
            Player.LearnAllLessons();
            Prepare(Player.GetPlayerData());
        }
        if (HasSeenGifts)
        {
            foreach (var gift in PlayerManager.GetPlayerDataManager()?.GetArrayReceiveLoginBonus() ?? []) gift.is_receive = false;
        }
        Listen();
    }

    /// <summary>Gives the player what the road needs.</summary>
    protected abstract void Prepare(PlayerData player);

    protected override void Do(string word) => Assert.Fail($"Nobody knows what \"{word}\" means.");
}
