namespace Quorel;

/// <summary>Asks how a user ended in minigames that are over.</summary>
public sealed class ServerAPIGetFixedMinigamePersonalResult()
    : ServerAPI<TessilProtocolV1GetFixedMinigamePersonalResult>("get_fixed_minigame_personal_result")
{
    public uint[] minigame_ids = [];

    /// <summary>None for the player.</summary>
    public string user_id = "";
}

[SavedRecord]
public sealed class TessilProtocolV1GetFixedMinigamePersonalResult
{
    public FixedMinigameRankInfo[] fixed_minigame_results = [];
}
