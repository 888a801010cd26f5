namespace Quorel;

/// <summary>Asks for the fields that can be played now.</summary>
public sealed class ServerAPIGetPlayableField() : ServerAPI<TessilProtocolV1GetPlayableFieldResult>("get_playable_field");

[SavedRecord]
public sealed class TessilProtocolV1GetPlayableFieldResult
{
    public uint[] field_ids = [];
}
