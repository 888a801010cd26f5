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

    private static bool IsFamous(UserInformation user) =>
        Roster.All.Any(resident => resident.IsFamous && (user.user_name == resident.Name.En || user.user_name == resident.Name.Jp));
}
