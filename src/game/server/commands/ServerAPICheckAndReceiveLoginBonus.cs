/*
 * Sends a command with no fields of its own and gets back a list of bonuses, empty by default.
 */
namespace Quorel;

/// <summary>Takes what today's visit brings.</summary>
public sealed class ServerAPICheckAndReceiveLoginBonus()
    : ServerAPI<TessilProtocolV1CheckAndReceiveLoginBonusResult>("check_and_receive_login_bonus");

[SavedRecord]
public sealed class TessilProtocolV1CheckAndReceiveLoginBonusResult
{
    public ReceiveLoginBonus[] results = [];
}
