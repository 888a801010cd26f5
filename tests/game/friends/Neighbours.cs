using Quorel.Services;

namespace Quorel.Tests.Game;

/// <summary>Finds the people of the server as a player does, since their numbers are drawn by chance.</summary>
internal static class Neighbours
{
    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    /// <summary>Looks for somebody in the ranking of the month.</summary>
    public static void Find(string english_name, Action<UserInformation> found) => Player.NetworkRequestGetMonthlyLovePointRanking(() =>
        Player.NetworkRequestGetUserInfo(
            () =>
            {
                var name = Roster.All.Single(resident => resident.Name.En == english_name).Name;
                found(Player.GetLastUserInformationOthers()!.Single(user => user.user_name == name.En || user.user_name == name.Jp));
            },
            [.. Player.GetArrayMonthlyLovelityPoint()!.Select(static rank => rank.user_id)]),
        1, 100);

    /// <summary>Follows whoever is recommended and can be followed, a number of them.</summary>
    public static void Follow(int count) => Player.NetworkRequestGetRecommendUser(() => Player.NetworkRequestGetUserInfo(
        () => Player.NetworkRequestFollowUser(
            count > 1 ? () => Follow(count - 1) : null,
            Player.GetLastUserInformationOthers()!.First(static user => !IsFamous(user)).pseudo_user_id),
        Player.GetArrayRecommendUserId()!));

    /// <summary>Asks the server for news on each of the days that follow. The device's clock stays there.</summary>
    public static void LetDaysPass(HeadlessHost host, int days)
    {
        var today = Clock.DeviceUtc;
        for (int day = 1; day <= days; day++)
        {
            var later = TimeSpan.FromDays(day);
            Clock.DeviceUtc = () => today() + later;
            Player.NetworkRequestHello(null);
            host.Run(0.3f);
        }
    }

    private static bool IsFamous(UserInformation user) =>
        Roster.All.Any(resident => resident.IsFamous && (user.user_name == resident.Name.En || user.user_name == resident.Name.Jp));
}
