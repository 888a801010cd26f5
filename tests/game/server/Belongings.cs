/*
 * Turns a player record into a set of text lines, so that two records can be compared whatever
 * order their lists have. The record comes from memory, from the bytes of a save, or from a
 * running game. In the last case the server is asked for its count first, and the lines must be
 * the same before and after.
 */
using static Quorel.CQuestEnum;

namespace Quorel.Tests.Game;

/// <summary>All that deals give and take, a line each, so that two records can be compared.</summary>
internal static class Belongings
{
    /// <summary>
    /// Items with a count of 0 are left out, so one used up equals one never owned. Quests,
    /// requests and stages appear only once they are done; progress on the way makes no difference
    /// here.
    /// </summary>
    public static HashSet<string> Of(PlayerData player) =>
    [
        $"gold {player.mGold}", $"level {player.mLevel} and {player.mExp}", $"tickets {player.mLotteryTicket}",
        .. player.mListItemParam.Where(i => i.mCount > 0).Select(i => $"item {i.mItemId}: {i.mCount}"),
        .. player.mListQuest.Where(q => q.mStatus == QUEST_STATUS.QUEST_COMPLETE).Select(q => $"quest {q.mQuestId}"),
        .. player.mListRequest.Where(r => r.mStatus == QUEST_STATUS.QUEST_COMPLETE).Select(r => $"request {r.mRequestId}"),
        .. player.mDictionaryStageParam.Where(s => s.Value.mIsAttain).Select(s => $"stage {s.Key}"),
        .. player.mDictionaryLoveParam.Select(l => $"friend {l.Key}: {l.Value.mLevel} and {l.Value.mExp}"),
        .. player.mDictionaryBuildingParam.Select(b => $"site {b.Key}: {b.Value.mBuildingId} until {b.Value.mTimeEnd}"),
        .. FullRecord.Tell(player.mListLandEgg, "egg"),
        .. FullRecord.Tell(player.mDictionaryFurnitureParam, "furniture"),
        .. FullRecord.Tell(player.mListSpiritStock, "spirit"),
        .. FullRecord.Tell(player.mListCardCollectionParam, "card"),
        .. Plots(player.mHokoraFlowerParam, "flower"),
        .. Plots(player.mFarmHillParam, "hill"),
        .. Plots(player.mMineDepositParam, "deposit"),
    ];

    /// <summary>What a save holds.</summary>
    public static HashSet<string> Of(byte[] save) => Of(Read(save));

    public static PlayerData Read(byte[] save)
    {
        // A save is a single string with its length before it, encrypted; inside is the JSON of
        // the record.
        using var reader = new BinaryReader(new MemoryStream(save));
        return RecordJson.Read<PlayerDataSave>(Crypt.Decrypt(reader.ReadString())!).DeSerialize();
    }

    /// <summary>What the running game has, once it is seen that its server counts the same.</summary>
    public static HashSet<string> AgreedIn(WholeGame game)
    {
        var player = PlayerManager.GetPlayerDataManager()!;
        // Taken before the request, because its answer can change the record. If the server
        // counted differently, the second reading below would differ from this one.
        var own = Of(player.GetPlayerData());
        bool isCounted = false;
        player.NetworkRequestCheckAndGetUserItems(() => isCounted = true);
        Assert.True(game.Host.RunUntil(() => isCounted, limit: 1));
        // Tickets are compared directly, as the server's number for them is kept apart from the
        // player's own.
        Assert.Equal(player.GetLotteryTicket(), player.GetServerTicketNum());
        Assert.Equal(own, Of(player.GetPlayerData()));
        return own;
    }

    /// <summary>Whether a plot is ripe follows from its time.</summary>
    private static IEnumerable<string> Plots(object plots, string name) =>
        FullRecord.Tell(plots, name).Where(static line => !line.Contains("State"));
}
