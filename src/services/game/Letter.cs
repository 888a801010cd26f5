using System.Globalization;
using System.Runtime.InteropServices;
using System.Text.Json;
using Microsoft.AspNetCore.Http;

namespace Quorel.Services;

/// <summary>A command as it came in, with what its sender says about himself.</summary>
internal sealed class Letter
{
    private Letter(HttpRequest request, bool isEnglish)
    {
        IsEnglish = isEnglish;
        Token = request.Headers["X-Tessil-User-Auth-Token"].ToString();
        // Wishes of somebody who tries things out.
        Maintenance = request.Headers["X-Tessil-Debug-Force-Maintenance"].ToString();
        Now = DateTime.TryParseExact(request.Headers["X-Tessil-Debug-Datetime"], "yyyy,M,d,H,m,s",
            CultureInfo.InvariantCulture, DateTimeStyles.AssumeLocal, out var date) ? date : Clock.UtcNow.ToLocalTime();
    }

    public string Cmd { get; private set; } = "";

    public string Id { get; private set; } = "";

    /// <summary>The command's parameters as JSON.</summary>
    public byte[] Param { get; private set; } = [];

    public string Token { get; }

    /// <summary>Which language the player reads.</summary>
    public bool IsEnglish { get; }

    /// <summary>1 if the server is to behave as under repair, 2 as closed for good.</summary>
    public string Maintenance { get; }

    /// <summary>The player's date and time.</summary>
    public DateTime Now { get; }

    public long Time => new DateTimeOffset(Now).ToUnixTimeSeconds();

    public string Date => DateOf(Now);

    /// <summary>A day like 20260401.</summary>
    public static string DateOf(DateTime time) => time.ToString("yyyyMMdd", CultureInfo.InvariantCulture);

    /// <summary>Reads a letter. One that makes no sense has no command.</summary>
    public static async Task<Letter> Read(HttpRequest request, bool isEnglish)
    {
        var letter = new Letter(request, isEnglish);
        try
        {
            using var body = await JsonDocument.ParseAsync(request.Body, cancellationToken: request.HttpContext.RequestAborted);
            letter.Id = body.RootElement.GetProperty("id").GetString() ?? "";
            letter.Param = JsonMarshal.GetRawUtf8Value(body.RootElement.GetProperty("param")).ToArray();
            letter.Cmd = body.RootElement.GetProperty("cmd").GetString() ?? "";
        }
        catch (Exception fault) when (fault is JsonException or InvalidOperationException or KeyNotFoundException)
        {
            letter.Cmd = "";
        }
        return letter;
    }
}
