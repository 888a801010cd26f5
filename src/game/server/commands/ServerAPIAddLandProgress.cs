namespace Quorel;

/// <summary>Tells of a land that was found.</summary>
public sealed class ServerAPIAddLandProgress() : ServerAPI<TessilProtocolV1AddLandProgressResult>("add_land_progress")
{
    public uint add_land_id;
}

[SavedRecord]
public sealed class TessilProtocolV1AddLandProgressResult
{
    public bool is_added;
    public uint[] land_ids = [];
}
