namespace Quorel.Services;

/// <summary>How often a user has received a login bonus.</summary>
[SavedRecord]
internal sealed class BonusCard
{
    public uint login_bonus_id;
    public uint count;

    /// <summary>The last day on which it was received.</summary>
    public string date = "";
}
