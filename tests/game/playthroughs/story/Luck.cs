namespace Quorel.Tests.Game;

/// <summary>
/// What the player has won in fights. Without it two players have the same if they have done the same, whatever their dice were.
/// </summary>
/// <param name="won">By kinds of things.</param>
internal sealed class Luck(Dictionary<string, int> won)
{
    /// <summary>What the player had when the present fight began.</summary>
    private Dictionary<string, int>? before;

    private static PlayerData Present => PlayerManager.GetPlayerDataManager()!.GetPlayerData();

    /// <summary>To be called in every frame.</summary>
    public void Look()
    {
        bool isFighting = Sight.Place == DefineScene.SCENE.FIELD;
        if (isFighting == before is not null) return;
        if (!isFighting) won = In(Present);
        before = isFighting ? Count(Present) : null;
    }

    /// <summary>Counts in what comes without the player's doing.</summary>
    public void Add(string thing, int count) => won[thing] = won.GetValueOrDefault(thing) + count;

    /// <summary>What of a record of this moment is luck.</summary>
    public Dictionary<string, int> In(PlayerData record) =>
        before is null ? new(won) : Combine(Combine(Count(record), before, -1), won, 1);

    /// <summary>What the player has without it, a line each.</summary>
    public IEnumerable<string> TellEarnings() => Combine(Count(Present), In(Present), -1)
        .Where(static thing => thing.Value != 0).Select(static thing => $"{thing.Key}: {thing.Value}").Order();

    private static Dictionary<string, int> Combine(Dictionary<string, int> these, Dictionary<string, int> those, int sign) =>
        these.Keys.Union(those.Keys).ToDictionary(
            static thing => thing, thing => these.GetValueOrDefault(thing) + sign * those.GetValueOrDefault(thing));

    private static Dictionary<string, int> Count(PlayerData player) => new IEnumerable<(string Thing, int Count)>[]
    {
        [
            ("gold", player.mGold), ("tickets", player.mLotteryTicket),
            ("experience", player.mExp + Enumerable.Range(1, player.mLevel - 1).Sum(static level => CPlayerLevelData.GetData(level).mNext)),
        ],
        player.mListItemParam.Select(static item => ($"item {item.mItemId}", item.mCount)),
        player.mDictionaryFurnitureParam.Select(static piece => ($"furniture {piece.Key}", piece.Value.mCount)),
        player.mListSpiritStock.Select(static spirit => ($"spirit {spirit.mSpiritId}", 1)),
        player.mListLandEgg.CountBy(static egg => $"egg {egg}").Select(static eggs => (eggs.Key, eggs.Value)),
        player.mDictionaryLoveParam.Select(static love => ($"affection of {love.Key}", love.Value.mExp
            + Enumerable.Range(0, love.Value.mLevel).Sum(static level => CCharacterLovelityData.GetData(level).mLovelityNeedExp))),
    }.SelectMany(static things => things).ToDictionary();
}
