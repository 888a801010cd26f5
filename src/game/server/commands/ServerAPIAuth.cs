/*
 * Trades the client and user tokens for an auth token. As this command is what yields that token,
 * it can't need one itself.
 */
namespace Quorel;

/// <summary>Gets the token that the other commands carry.</summary>
public sealed class ServerAPIAuth() : ServerAPI<TessilProtocolV1AuthResult>("auth")
{
    public OSType os;
    public string client_token = "";
    public string user_token = "";

    public override bool NeedsToken => false;

    /// <summary>
    /// Both parts must hold: is_auth with an empty auth_token isn't whole, nor is a token with
    /// is_auth false.
    /// </summary>
    public override bool IsWhole(TessilProtocolV1AuthResult result) => result.is_auth && result.auth_token != "";
}

[SavedRecord]
public sealed class TessilProtocolV1AuthResult
{
    public uint user_id;
    public bool is_auth;
    public string auth_token = "";
    public long expire_auth_token;
}
