namespace Quorel.Services;

/// <summary>In whose name, and when, a command is carried out.</summary>
internal sealed record Call(World World, Account Account, Letter Letter)
{
    public long Time => Letter.Time;

    public string Date => Letter.Date;

    public string Month => Letter.Date[..6];

    /// <summary>The account's day, which begins empty.</summary>
    public Day Today => World.DayOf(Account, Date);

    /// <summary>Chooses what the server says in the player's language.</summary>
    public string Say(string jp, string en) => Letter.IsEnglish ? en : jp;

    /// <inheritdoc cref="Say(string, string)"/>
    public string Say(Said text) => Say(text.Jp, text.En);
}
