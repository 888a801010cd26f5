/*
 * Measures how many commands a second the server answers and prints the figure, with no limit that
 * could fail a test. In each of three rounds eight tasks share one HttpClient and one token, and
 * each task sends its 500 messages one after another. A round of two seconds would print 8 * 500 /
 * 2 = 2000.
 */
using System.Diagnostics;
using System.Text;
using Quorel.Services;

namespace Quorel.Tests;

public sealed class LoadTests : ServerTest
{
    [Theory]
    [InlineData("hello", "{}")]
    [InlineData("check_and_get_user_items", "{}")]
    [InlineData("add_user_items", """{"add_items":[{"item_id":1001,"num":1}]}""")]
    public async Task Rate(string cmd, string param)
    {
        Await(Player.NetworkRequestHello);
        string token = UserInfoManager.Instance.auth_token!;
        using var client = new HttpClient();
        var address = (await ServerAddress.Current!).Commands;
        for (int round = 0; round < 3; round++)
        {
            const int Each = 500, Callers = 8;
            long start = Stopwatch.GetTimestamp();
            await Task.WhenAll(Enumerable.Range(0, Callers).Select(c => Task.Run(async () =>
            {
                for (int i = 0; i < Each; i++)
                {
                    using var message = new HttpRequestMessage(HttpMethod.Post, address)
                    {
                        Content = new StringContent($$"""{"ver":"1.0","cmd":"{{cmd}}","id":"{{round}}-{{c}}-{{i}}","param":{{param}}}""", Encoding.UTF8, "text/plain"),
                    };
                    message.Headers.Add("X-Tessil-User-Auth-Token", token);
                    using var answer = await client.SendAsync(message);
                    string text = await answer.Content.ReadAsStringAsync();
                    // Status and error code are not looked at, so this one printed answer is what
                    // shows whether the command was accepted.
                    if (i == 0 && c == 0 && round == 0) Console.WriteLine(text);
                }
            })));
            Console.WriteLine($"{cmd}: {Each * Callers / Stopwatch.GetElapsedTime(start).TotalSeconds:0} a second");
        }
    }
}
