namespace Quorel;

/// <summary>Wishes to the server for trying things out. The game itself never sets them.</summary>
public static class ServerDebug
{
    public static VirtualDate? Date { get; set; }

    /// <summary>The server is to behave as if it was being worked on.</summary>
    public static bool ForceMaintenance { get; set; }

    /// <summary>The same, as if the service had ended for good.</summary>
    public static bool ForceClosedService { get; set; }

    internal static void Tell(WebRequest request)
    {
        if (Date is not null) request.SetHeader("X-Tessil-Debug-Datetime", Date.get_csv());
        if (ForceMaintenance) request.SetHeader("X-Tessil-Debug-Force-Maintenance", ForceClosedService ? "2" : "1");
    }
}
