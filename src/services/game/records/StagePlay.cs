namespace Quorel.Services;

/// <summary>The stage that a player is on.</summary>
[SavedRecord]
internal sealed class StagePlay
{
    /// <summary>Nothing between two stages.</summary>
    public string id = "";

    public uint stage_id;
}
