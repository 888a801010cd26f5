/*
 * Sends the number of one completed quest and gets back a flag with a list of quest numbers.
 */
namespace Quorel;

/// <summary>Tells of a completed quest.</summary>
public sealed class ServerAPIAddQuestProgress() : ServerAPI<TessilProtocolV1AddQuestProgressResult>("add_quest_progress")
{
    public uint add_quest_id;
}

[SavedRecord]
public sealed class TessilProtocolV1AddQuestProgressResult
{
    public bool is_added;
    public uint[] quest_ids = [];
}
