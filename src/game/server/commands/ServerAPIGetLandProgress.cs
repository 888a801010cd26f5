namespace Quorel;

/// <summary>Asks for the lands that the server knows as found.</summary>
public sealed class ServerAPIGetLandProgress() : ServerAPI<TessilProtocolV1GetLandProgressResult>("get_land_progress");

[SavedRecord]
public sealed class TessilProtocolV1GetLandProgressResult
{
    public uint[] land_ids = [];
}
