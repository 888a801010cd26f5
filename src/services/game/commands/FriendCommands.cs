/*
 * Answers the commands about user profiles, homes and the follow relation. Whatever shows a user
 * goes through Profile, which takes a resident's or the stored profile and fills in the id, access
 * times and love points; the minigame rankings use it too, through Profiles. Follows are ids kept
 * on the follower's account, while followers are asked of World.FollowersOf. The two list commands
 * share Page for sorting and cutting, and both ways of ending a follow meet in Part.
 */
using static Quorel.ProtocolCommon;
using static Quorel.ProtocolErrors.ErrorCode;

namespace Quorel.Services;

/// <summary>Profiles, homes, and who follows whom. Friends are users who follow each other.</summary>
internal static class FriendCommands
{
    /// <summary>
    /// Follow tests the first limit on the caller and the second on the user to be followed. The
    /// test is made before adding, so the 50th follow succeeds and the 51st is refused.
    /// </summary>
    private const int MostFollows = 50, MostFollowers = 100, Recommended = 25;
    private const string Home = "home";

    public static void Enter(CommandBook book)
    {
        book.Add<ServerAPIGetUserInfo, TessilProtocolV1GetUserInfoResult>(TellProfiles);
        book.Add<ServerAPIUpdateUserInfo, TessilProtocolV1UpdateUserInfoResult>(UpdateProfile, Deed.REPLACE);
        book.Add<ServerAPIGetUserMyHome, TessilProtocolV1GetUserMyHomeResult>(TellHome);
        book.Add<ServerAPIUpdateUserMyHome, TessilProtocolV1EmptyResult>(UpdateHome, Deed.REPLACE);
        book.Add<ServerAPIGetFriendInfo, TessilProtocolV1GetFriendInfoResult>(TellNumbers);
        book.Add<ServerAPIGetFriendList, TessilProtocolV1GetFriendListResult>(
            (call, _) => new() { friend_users = Friends(call, call.World.FollowedBy(call.Account)) });
        book.Add<ServerAPIGetFollowList, TessilProtocolV1GetFollowListResult>(TellFollows);
        book.Add<ServerAPIGetFollowerList, TessilProtocolV1GetFollowerListResult>(TellFollowers);
        book.Add<ServerAPIGetRecommendUser, TessilProtocolV1GetRecommendUserResult>(Recommend);
        book.Add<ServerAPIFollowUser, TessilProtocolV1FollowUserResult>(Follow, Deed.ONCE);
        book.Add<ServerAPIUnfollowUser, TessilProtocolV1UnfollowUserResult>(Unfollow, Deed.ONCE);
        book.Add<ServerAPIUnfollowFollower, TessilProtocolV1UnfollowFollowerResult>(RemoveFollower, Deed.ONCE);
    }

    /// <summary>The profiles of users, if somebody wants them.</summary>
    public static UserInformation[] Profiles(Call call, IEnumerable<string> ids, bool areWanted) =>
        areWanted ? [.. ids.Select(id => Profile(call, id))] : [];

    /// <summary>
    /// Goes through Profile, so a resident gets the name from its own profile rather than from the
    /// account's.
    /// </summary>
    public static string NameOf(Call call, Account user) => Profile(call, user).user_name;

    /// <summary>An unknown user's profile is empty.</summary>
    private static UserInformation Profile(Call call, string public_id) =>
        call.World.TryFind(public_id) is { } user ? Profile(call, user) : new();

    private static UserInformation Profile(Call call, Account user)
    {
        // The fields set below are worked out anew at each call, so values for them that came in
        // through UpdateProfile are never what others see.
        var profile = Residents.Who(user)?.Profile(call) ?? user.profile;
        profile.pseudo_user_id = user.PublicId;
        profile.last_access_utime = user.last_access_utime;
        // If the clock was ahead at the last access, the difference is negative and 0 is told
        // instead.
        profile.elapsed_sec_last_access = Math.Max(0, call.Time - user.last_access_utime);
        (profile.rank_love_point_this_month, profile.received_love_point_this_month) = TicketCommands.LoveOf(call, user);
        return profile;
    }

    private static TessilProtocolV1GetUserInfoResult TellProfiles(Call call, ServerAPIGetUserInfo command)
    {
        // No ids means the caller's own profile.
        if (command.user_ids.Length == 0) return new() { user_infos = [Profile(call, call.Account)] };
        var profiles = Profiles(call, command.user_ids, areWanted: true);
        // An unknown id keeps its place as an empty profile, so the answer lines up with the
        // request: three ids with one known give three entries. The refusal comes when none is
        // known.
        return profiles.Any(p => p.pseudo_user_id != "") ? new() { user_infos = profiles } : throw new Refusal(NOT_EXIST_USER_ID);
    }

    private static TessilProtocolV1UpdateUserInfoResult UpdateProfile(Call call, ServerAPIUpdateUserInfo command)
    {
        // The id is the server's to set, whatever the game sent. The rest of the profile is
        // replaced as a whole, not merged.
        command.user_info.pseudo_user_id = call.Account.PublicId;
        call.Account.profile = command.user_info;
        return new() { user_info = Profile(call, call.Account) };
    }

    private static TessilProtocolV1GetUserMyHomeResult TellHome(Call call, ServerAPIGetUserMyHome command)
    {
        var owner = call.World.Get(command.user_id);
        // A resident's own home comes first, then the stored text, and an empty text for a user
        // who never saved one.
        return new()
        {
            user_id = owner.PublicId,
            myhome_data = Residents.Who(owner)?.Home?.Pack() ?? call.World.Store.ReadText(owner.user_id, Home)?.Text ?? "",
        };
    }

    private static TessilProtocolV1EmptyResult UpdateHome(Call call, ServerAPIUpdateUserMyHome command)
    {
        call.World.Store.WriteText(call.Account.user_id, Home, command.myhome_data, call.Time);
        return new();
    }

    private static TessilProtocolV1GetFriendInfoResult TellNumbers(Call call, ServerAPIGetFriendInfo command) => new()
    {
        follow_user_num = (uint)call.Account.follows.Count,
        follow_user_modify_id = call.Account.follow_modify_id,
        follower_user_num = (uint)call.World.FollowersOf(call.Account).Count,
        follower_user_modify_id = call.Account.follower_modify_id,
    };

    private static TessilProtocolV1GetFollowListResult TellFollows(Call call, ServerAPIGetFollowList command)
    {
        // The number and the friends are taken from the whole list; the page limits follow_users
        // and their profiles. With 40 follows, offset 30 and limit 20, the page has 10 users and
        // follow_user_num is still 40.
        var follows = call.World.FollowedBy(call.Account);
        string[] page = Page(call, follows, command.sort_type, command.offset, command.limit);
        return new()
        {
            follow_users = page,
            follow_user_num = (uint)follows.Count,
            friend_users = Friends(call, follows),
            follow_user_modify_id = call.Account.follow_modify_id,
            follow_user_infos = Profiles(call, page, command.with_user_infos),
        };
    }

    private static TessilProtocolV1GetFollowerListResult TellFollowers(Call call, ServerAPIGetFollowerList command)
    {
        var followers = call.World.FollowersOf(call.Account);
        string[] page = Page(call, followers, command.sort_type, command.offset, command.limit);
        return new()
        {
            follower_users = page,
            follower_user_num = (uint)followers.Count,
            follower_user_modify_id = call.Account.follower_modify_id,
            follower_user_infos = Profiles(call, page, command.with_user_infos),
        };
    }

    private static TessilProtocolV1GetRecommendUserResult Recommend(Call call, ServerAPIGetRecommendUser command)
    {
        // Others every day.
        var dice = new Random(int.Parse(call.Date) + (int)call.Account.user_id);
        // The caller, users already followed and users without a name are left out. The seed is
        // the date as a number plus the caller's id, so the order repeats within a day while this
        // array stays the same.
        var strangers = call.World.Accounts
            .Where(u => u != call.Account && !call.Account.follows.Contains(u.user_id) && NameOf(call, u) != "").ToArray();
        // Must come before Take, or the same first accounts would be recommended each time.
        dice.Shuffle(strangers);
        string[] ids = [.. strangers.Take(Recommended).Select(u => u.PublicId)];
        return new() { recommend_users = ids, recommend_user_infos = Profiles(call, ids, command.with_user_infos) };
    }

    private static TessilProtocolV1FollowUserResult Follow(Call call, ServerAPIFollowUser command)
    {
        var user = call.World.TryFind(command.user_id);
        if (user is null || user == call.Account) throw new Refusal(NOT_EXIST_USER_FOLLOW_ID);
        // Tested before the limits, so a caller with 50 follows who asks for one of them again
        // hears that, and not that the list is full.
        if (call.Account.follows.Contains(user.user_id)) throw new Refusal(PREVIOUSLY_FOLLOWED_USER);
        if (call.Account.follows.Count >= MostFollows) throw new Refusal(OUTRANGE_FOLLOW_USER_NUM);
        // A famous resident counts as full, however few followers it has.
        if (call.World.FollowersOf(user).Count >= MostFollowers || Residents.Who(user) is { IsFamous: true })
            throw new Refusal(OUTRANGE_FOLLOWER_USER_NUM);
        call.World.Follow(call.Account, user);
        return new() { follow_user_modify_id = call.Account.follow_modify_id };
    }

    private static TessilProtocolV1UnfollowUserResult Unfollow(Call call, ServerAPIUnfollowUser command)
    {
        // Here the caller is the follower; RemoveFollower passes the same two roles the other way
        // round.
        Part(call.World, call.Account, call.World.TryFind(command.user_id));
        return new() { follow_user_modify_id = call.Account.follow_modify_id };
    }

    private static TessilProtocolV1UnfollowFollowerResult RemoveFollower(Call call, ServerAPIUnfollowFollower command)
    {
        Part(call.World, call.World.TryFind(command.follower_user_id), call.Account);
        return new() { follower_user_modify_id = call.Account.follower_modify_id };
    }

    private static void Part(World world, Account? follower, Account? followed)
    {
        // Comparing with true also catches a null follower, so an unknown user on either side is
        // refused just like a follow that doesn't exist.
        if (followed is null || follower?.follows.Contains(followed.user_id) != true) throw new Refusal(NOT_FOLLOWED_USER);
        world.Unfollow(follower, followed);
    }

    /// <summary>
    /// Expects the users whom the caller follows, and keeps those who follow back. A list of
    /// followers would pass this test whole.
    /// </summary>
    private static string[] Friends(Call call, List<Account> follows) =>
        [.. follows.Where(u => u.follows.Contains(call.Account.user_id)).Select(u => u.PublicId)];

    private static string[] Page(Call call, List<Account> users, UserListSortType order, uint offset, uint limit)
    {
        // Profiles are built for the whole list before the cut, since the sort keys, such as love
        // points or a resident's level, are known only from them.
        var all = users.ConvertAll(u => Profile(call, u));
        // The LASTACCESS orders go by the time gone by since: ASC puts the user seen most recently
        // first. Sorting is stable, so equal users keep their order in the list, and an unknown
        // sort type leaves the list as it is. Names compare by the current culture.
        IEnumerable<UserInformation> sorted = order switch
        {
            UserListSortType.NAME_ASC => all.OrderBy(u => u.user_name),
            UserListSortType.NAME_DESC => all.OrderByDescending(u => u.user_name),
            UserListSortType.LEVEL_ASC => all.OrderBy(u => u.level),
            UserListSortType.LEVEL_DESC => all.OrderByDescending(u => u.level),
            UserListSortType.LOVEPOINT_ASC => all.OrderBy(u => u.received_love_point_this_month),
            UserListSortType.LOVEPOINT_DESC => all.OrderByDescending(u => u.received_love_point_this_month),
            UserListSortType.LASTACCESS_ASC => all.OrderByDescending(u => u.last_access_utime),
            UserListSortType.LASTACCESS_DESC => all.OrderBy(u => u.last_access_utime),
            _ => all,
        };
        // Capped before the cast, because a limit of 3000000000 would turn into a negative int and
        // Take would give nothing.
        var page = sorted.Skip((int)Math.Min(offset, int.MaxValue)).Take((int)Math.Min(limit, int.MaxValue));
        return [.. page.Select(u => u.pseudo_user_id)];
    }
}
