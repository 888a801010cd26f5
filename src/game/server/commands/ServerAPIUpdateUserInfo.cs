/*
 * Sends one whole profile and gets one back; both start as new objects, so neither is null by
 * default.
 */
namespace Quorel;

/// <summary>Publishes the player's profile.</summary>
public sealed class ServerAPIUpdateUserInfo() : ServerAPI<TessilProtocolV1UpdateUserInfoResult>("update_user_info")
{
    public UserInformation user_info = new();
}

[SavedRecord]
public sealed class TessilProtocolV1UpdateUserInfoResult
{
    public UserInformation user_info = new();
}
