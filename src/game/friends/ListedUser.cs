namespace Quorel;

/// <summary>Somebody in a list of users, with the profile as the server told it.</summary>
public sealed record ListedUser(FriendUIUtility.FriendInfo Info, UserInformation Profile)
{
    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    public bool IsPlayer => Profile.pseudo_user_id == Player.GetLastUserInformationPlayer()?.pseudo_user_id;

    /// <summary>Whether the player can follow this user: nobody follows themselves, or more than 50 others.</summary>
    public bool CanFollow => !IsPlayer && !Info.mIsFollow && Player.GetFollowNum() < FriendUIUtility.MostFollows;

    public bool CanSendTicket => !IsPlayer && FriendUIUtility.CanSendTicket(Player, Info.mID);

    /// <summary>Gives each id its own profile: the server may leave some out, or answer in another order.</summary>
    public static IEnumerable<ListedUser> Pair(string[] ids, UserInformation[] profiles, RankInfo[]? ranks)
    {
        foreach (var (i, id) in ids.Index())
        {
            if (Array.Find(profiles, known => known.pseudo_user_id == id) is { } profile)
                yield return new(FriendUIUtility.SetUserInfo(Player, id, profile, ranks?[i]), profile);
        }
    }

    public void Follow(Action done) => Player.NetworkRequestFollowUser(
        () => Tell(CCommonUiText.COMMON_UI_TEXT.ID_UI_TEXT_FRIEND_MENU_DIALOG_FOLLOW, done), Info.mID);

    public void Unfollow(Action done) => Player.NetworkRequestUnfollowUser(
        () => Tell(CCommonUiText.COMMON_UI_TEXT.ID_UI_TEXT_FRIEND_MENU_DIALOG_UNFOLLOW, done), Info.mID);

    /// <summary>Makes the user stop following the player.</summary>
    public void RemoveFollower(Action done) => Player.NetworkRequestUnFollowFollower(
        () => Tell(CCommonUiText.COMMON_UI_TEXT.ID_UI_TEXT_FRIEND_MENU_DIALOG_UNFOLLOW_FOLLOWER, done), Info.mID);

    /// <summary>Sends a ticket.</summary>
    /// <param name="done">Runs when the player has read how it went and today's tickets are known anew.</param>
    public void SendTicket(Action done) =>
        FriendUIUtility.SendFriendTicket(Info.mID, () => Player.NetworkRequestGetFriendTicketInfo(done));

    private void Tell(CCommonUiText.COMMON_UI_TEXT text, Action done) =>
        FriendUIUtility.Tell(Text.Verbatim(Info.mName) + UIManager.GetCommonUIText(text), done);
}
