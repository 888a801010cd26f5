namespace Quorel;

/// <summary>What a save knows of its account.</summary>
/// <param name="MayHaveMoved">Whether another device may have got the account by right, and these tokens have ended.</param>
public sealed record SavedAccount(uint UserId, string UserToken, string ClientToken, bool MayHaveMoved)
{
    /// <summary>The tokens are secrets.</summary>
    public override string ToString() => $"account {UserId}";
}
