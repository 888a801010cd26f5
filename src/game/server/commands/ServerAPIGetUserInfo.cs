/*
 * Asks for profiles by user id and, through RefusalIn, turns an answer that lacks a usable first
 * profile into the error NOT_EXIST_USER_ID.
 */
namespace Quorel;

/// <summary>Asks for profiles.</summary>
public sealed class ServerAPIGetUserInfo() : ServerAPI<TessilProtocolV1GetUserInfoResult>("get_user_info")
{
    /// <summary>None for the player's own.</summary>
    public string[] user_ids = [];

    public override ProtocolErrors.ErrorCode? RefusalIn(TessilProtocolV1GetUserInfoResult result)
    {
        // Only the first profile decides. If ids were asked for, its pseudo_user_id must not be
        // null or empty; if none were, having a first entry is enough. A null or empty user_infos
        // is refused either way.
        bool isFound = result.user_infos is [var first, ..] && (user_ids.Length == 0 || first.pseudo_user_id is { Length: > 0 });
        return isFound ? null : ProtocolErrors.ErrorCode.NOT_EXIST_USER_ID;
    }
}

[SavedRecord]
public sealed class TessilProtocolV1GetUserInfoResult
{
    public UserInformation[] user_infos = [];
}
