namespace Quorel.Services;

/// <summary>What a user did and received today.</summary>
[SavedRecord]
internal sealed class Day
{
    public string date = "";

    /// <summary>Who was sent a ticket.</summary>
    public List<uint> tickets = [];

    /// <summary>Whose ticket brought the sender one, too.</summary>
    public List<uint> returned_tickets = [];

    public int received_tickets;

    /// <summary>Who was given love points.</summary>
    public List<uint> loved = [];

    public int love_points;
}
