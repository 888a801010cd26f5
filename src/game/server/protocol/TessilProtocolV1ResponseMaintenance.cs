namespace Quorel;

/// <summary>Whether the server is being worked on, and what the player should know about it.</summary>
[SavedRecord]
public sealed class TessilProtocolV1ResponseMaintenance
{
    public bool is_maintenance_mode;

    /// <summary>The service has ended for good.</summary>
    public bool is_closed_service;

    public string description = "";
    public string url = "";
}
