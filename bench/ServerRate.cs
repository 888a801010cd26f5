/*
 * Sends JSON commands over HTTP from eight tasks at once and turns the time for all of them into a
 * rate. The calls carry the current user's token, so a player must be logged in before Measure
 * runs.
 */
using System.Text;
using System.Text.Json;

namespace Quorel.Bench;

/// <summary>How many commands the game's own server answers in a second, to several callers at once.</summary>
internal static class ServerRate
{
    private const int Callers = 8, Each = 500;

    public static void Measure(Uri address)
    {
        using var client = new HttpClient { BaseAddress = address };
        client.DefaultRequestHeaders.Add("X-Tessil-User-Auth-Token", UserInfoManager.Instance.auth_token);
        // The first round is the compiler's.
        RateOf(client, "hello", "{}");
        Report.Line("commands that read", $"{RateOf(client, "check_and_get_user_items", "{}"):0} a second", "2,000");
        const string gift = """{"add_items":[{"item_id":1001,"num":1}]}""";
        Report.Line("commands that write", $"{RateOf(client, "add_user_items", gift):0} a second", "2,000");
    }

    /// <summary>
    /// All 8 * 500 = 4,000 commands in 2,000 ms give 4,000,000 / 2,000 = 2,000 a second. WaitAll
    /// blocks until the last caller is done and rethrows if any command was refused.
    /// </summary>
    private static double RateOf(HttpClient client, string cmd, string param) =>
        Callers * Each * 1000 / Measurement.Once(() => Task.WaitAll(Enumerable.Range(0, Callers).Select(caller => Task.Run(async () =>
        {
            // Caller 3's thirteenth hello is h-3-12; the differing first letters keep ids apart
            // between rounds too.
            for (int i = 0; i < Each; i++) await Send(client, cmd, $"{cmd[0]}-{caller}-{i}", param);
        }))));

    private static async Task Send(HttpClient client, string cmd, string id, string param)
    {
        using var letter = new StringContent($$"""{"ver":"1.0","cmd":"{{cmd}}","id":"{{id}}","param":{{param}}}""", Encoding.UTF8);
        using var answer = await client.PostAsync("", letter);
        var error = JsonElement.Parse(await answer.Content.ReadAsStringAsync()).GetProperty("error");
        if (error.GetProperty("code").GetInt32() != 0) throw new InvalidOperationException($"{cmd} was refused: {error}");
    }
}
