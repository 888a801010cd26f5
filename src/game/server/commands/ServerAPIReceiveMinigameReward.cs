namespace Quorel;

/// <summary>Claims the prize of a minigame that is over.</summary>
public sealed class ServerAPIReceiveMinigameReward()
    : ServerAPI<TessilProtocolV1ReceiveMinigameReward>("receive_minigame_reward")
{
    public uint minigame_id;
}

[SavedRecord]
public sealed class TessilProtocolV1ReceiveMinigameReward
{
    /// <summary>It is the player's now.</summary>
    public bool is_received;

    /// <summary>It was already.</summary>
    public bool been_have_received;

    public bool is_not_fixed_rank;
}
