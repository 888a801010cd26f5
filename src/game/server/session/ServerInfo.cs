using System.Globalization;
using System.Text.Json;

namespace Quorel;

/// <summary>What the server said about itself with its last answer.</summary>
public sealed class ServerInfo
{
    /// <summary>Unix seconds; 0 before the first answer.</summary>
    public long last_server_utime;

    /// <summary>The day in the game, as yyyyMMdd.</summary>
    public string? last_server_game_date;

    public string? current_client_version;
    public PlayableClientVersions? playable_client_versions;

    /// <summary>Counts on from the last answer.</summary>
    private TimeSupervision? timer;

    /// <summary>
    /// The server's present time in Unix seconds, by which all building, growing and resting goes: its last word, and what the
    /// device's clock has run since. It is the same during a whole frame, unless an answer comes.
    /// </summary>
    public long present_utime => last_server_utime + (timer?.GetSeconds() ?? 0);

    /// <summary>Takes over what an answer's headers say. What is missing or makes no sense stays as it was.</summary>
    internal void Read(WebRequest answer)
    {
        if (long.TryParse(answer.AnswerHeader("X-Tessil-Access-UTime"), CultureInfo.InvariantCulture, out long time))
        {
            last_server_utime = time;
            if (timer is not null) TimeManager.Remove(timer);
            timer = TimeSupervision.Create();
        }
        last_server_game_date = answer.AnswerHeader("X-Tessil-Date-In-Game") ?? last_server_game_date;
        current_client_version = answer.AnswerHeader("X-Tessil-Current-Client-Version") ?? current_client_version;
        if (answer.AnswerHeader("X-Tessil-Playable-Client-Versions") is not { } versions) return;
        try
        {
            playable_client_versions = RecordJson.Read<PlayableClientVersions>(versions);
        }
        catch (JsonException fault)
        {
            Log.Warning($"The server's list of versions can't be read: {fault.Message}");
        }
    }
}
