namespace Quorel;

/// <summary>
/// The account in which the game speaks to its server. What has to outlive the program is copied into the player's record.
/// The tokens are secrets and never go into a log.
/// </summary>
public sealed class UserInfo
{
    public uint user_id;

    /// <summary>With <see cref="client_token"/> it proves for good whose account this is.</summary>
    public string? user_token;

    public string? client_token;

    /// <summary>What every command carries for some hours; none until the next command gets a new one.</summary>
    public string? auth_token;

    public long expire_auth_token, expire_auth_token_remaing_time;

    /// <summary>The state of the account's items when the server last told of them.</summary>
    public string? user_item_last_modify_id;

    /// <inheritdoc cref="user_item_last_modify_id"/>
    public long user_item_last_modify_utime;

    /// <summary>The stage play under way.</summary>
    public string? user_play_field_stage_id;

    public string app_version = "1.0.0";

    /// <summary>Takes over how long the token is good, as far as an answer's headers say it.</summary>
    public void set_user_info(Func<string, string?> header)
    {
        if (long.TryParse(header("X-Tessil-Auth-Token-Expire"), out long end)) expire_auth_token = end;
        if (long.TryParse(header("X-Tessil-Auth-Token-Expire-Remaing-Time"), out long left)) expire_auth_token_remaing_time = left;
    }
}
