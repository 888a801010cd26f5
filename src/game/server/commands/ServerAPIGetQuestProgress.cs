namespace Quorel;

/// <summary>Asks for the quests that the server knows as completed.</summary>
public sealed class ServerAPIGetQuestProgress() : ServerAPI<TessilProtocolV1GetQuestProgressResult>("get_quest_progress");

[SavedRecord]
public sealed class TessilProtocolV1GetQuestProgressResult
{
    public uint[] quest_ids = [];
}
