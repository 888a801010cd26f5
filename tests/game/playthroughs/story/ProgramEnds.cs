using static Quorel.CQuestEnum;

namespace Quorel.Tests.Game;

/// <summary>
/// Keeps what the program would leave if it were killed or closed in one of the frames that are played: once for each state of the
/// quests, the lessons, the map and the town.
/// </summary>
internal sealed class ProgramEnds(Luck luck)
{
    private readonly HashSet<string> known = [];
    private byte[] save = [];
    private string[] last = [];

    public List<End> All { get; } = [];

    /// <summary>To be called in every frame.</summary>
    public void Look()
    {
        if (Sight.Place <= DefineScene.SCENE.TITLE) return;
        // Closing saves, wherever that is allowed.
        if (!known.Contains(string.Join(", ", Tell(Playthrough.Player.GetPlayerData())))) Broadcast.Quit();
        byte[] present = DealWatcher.ReadSave();
        if (present.AsSpan().SequenceEqual(save)) return;
        save = present;
        var record = Belongings.Read(save);
        string[] state = [.. Tell(record)];
        if (!known.Add(string.Join(", ", state))) return;
        WebActivity.AwaitAll();
        All.Add(new(string.Join(", ", state.Except(last)), record, luck.In(record), Clock.DeviceUtc(), DealWatcher.ReadFiles()));
        last = state;
    }

    private static IEnumerable<string> Tell(PlayerData player) =>
    [
        .. player.mListQuest.Where(static quest => quest.mStatus != QUEST_STATUS.QUEST_DISABLE)
            .Select(static quest => $"quest {quest.mQuestId} at {quest.mProgress} {quest.mStatus} {quest.mMonsterCount}"),
        .. player.mDictionaryTutorialComplete.Where(static lesson => lesson.Value).Select(static lesson => $"{lesson.Key}"),
        .. player.mDictionaryLandParam.Where(static land => land.Value.mIsAppear).Select(static land => $"land {land.Key}"),
        .. player.mDictionaryStageParam.Where(static stage => stage.Value.mIsAttain)
            .Select(static stage => $"stage {stage.Key} {stage.Value.mIsNextStageOpened}"),
        .. player.mDictionaryBuildingParam.Select(static site => $"site {site.Key}: {site.Value.mBuildingId} {site.Value.mIsBuild}"),
        .. player.mListLandEgg.Select(static egg => $"egg {egg}"),
        .. player.mListItemParam.Where(static item => item.mCount > 0).Select(static item => $"item {item.mItemId}"),
    ];

    /// <param name="News">What is new since the end before it.</param>
    /// <param name="Luck">What the player had won in fights.</param>
    /// <param name="Files">What lies on the disk.</param>
    public sealed record End(string News, PlayerData Record, Dictionary<string, int> Luck, DateTime Time, Dictionary<string, byte[]> Files)
    {
        public bool IsComplete(int quest) =>
            Record.mListQuest.Exists(known => known.mQuestId == quest && known.mStatus == QUEST_STATUS.QUEST_COMPLETE);
    }
}
