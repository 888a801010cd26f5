namespace Quorel.Tests.Game;

/// <summary>Experience and friendship as sums over all levels, so that a gain is seen across a new one, too.</summary>
internal static class Growth
{
    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    public static int Experience =>
        Player.GetExp() + Enumerable.Range(1, Player.GetLevel() - 1).Sum(static level => CPlayerLevelData.GetData(level).mNext);

    public static int FriendshipWith(int villager)
    {
        var love = Player.GetLoveParam(villager);
        return love.mExp + Enumerable.Range(0, Math.Max(0, love.mLevel))
            .Sum(static level => CCharacterLovelityData.GetData(level).mLovelityNeedExp);
    }
}
