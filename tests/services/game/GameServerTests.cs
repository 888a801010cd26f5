/*
 * Sends hand-written JSON commands to the game server over HTTP and checks the raw answers. Most
 * tests let the player say hello first, because Message reads the token from UserInfoManager at
 * the moment it builds a request and sends "none" if there is none yet. Send wraps a command in
 * its envelope and hands it to Post, which returns the text of the answer without looking at the
 * HTTP status.
 */
using System.Net;
using System.Text;
using System.Text.Json;

namespace Quorel.Tests;

public sealed class GameServerTests : ServerTest
{
    private readonly HttpClient client = new();
    private readonly Uri address;

    public GameServerTests() => address = Server.Address.Result.Commands!;

    public override void Dispose()
    {
        client.Dispose();
        base.Dispose();
    }

    [Fact]
    public async Task EveryCommandOfTheGameIsKnown()
    {
        Await(Player.NetworkRequestHello);
        // BaseType looks one level up, so a command that reached ServerAPI through another class
        // would not be counted. Adding or removing a command changes the 41.
        var commands = typeof(ServerAPIHello).Assembly.GetTypes().Where(t =>
            t.BaseType is { IsGenericType: true } above && above.GetGenericTypeDefinition() == typeof(ServerAPI<>)).ToList();
        Assert.Equal(41, commands.Count);
        foreach (var type in commands)
        {
            object command = Activator.CreateInstance(type)!;
            string cmd = (string)type.GetProperty("Cmd")!.GetValue(command)!;
            using var answer = JsonDocument.Parse(await Send(cmd, "000000000000", RecordJson.Write(command)));
            // The error code is left unchecked: a command with default values may be refused, as
            // long as its name is known and comes back.
            Assert.Equal(cmd, answer.RootElement.GetProperty("cmd").GetString());
            Assert.DoesNotContain("There is no such", answer.RootElement.GetProperty("error").GetProperty("info").GetString());
        }
    }

    [Theory]
    [InlineData("")]
    [InlineData("{}")]
    [InlineData("[1,2]")]
    [InlineData("""{"ver":"1.0","cmd":"rm","id":"1","param":{}}""")]
    [InlineData("""{"ver":"1.0","cmd":"add_user_items","id":"1","param":{"add_items":"all"}}""")]
    [InlineData("""{"ver":"1.0","cmd":"add_user_items","id":"1","param":{"add_items":[{"item_id":1,"num":-1}]}}""")]
    public async Task NonsenseIsRefused(string body)
    {
        Await(Player.NetworkRequestHello);
        using var answer = JsonDocument.Parse(await Post(body));
        Assert.Equal(100001, answer.RootElement.GetProperty("error").GetProperty("code").GetInt32());
    }

    [Fact]
    public async Task PagesInABrowserGetNothing()
    {
        using var message = Message("""{"ver":"1.0","cmd":"hello","id":"1","param":{}}""");
        // The body is an ordinary hello, so it is this header that the 404 is about.
        message.Headers.Add("Origin", "https://example.com");
        using var answer = await client.SendAsync(message);
        Assert.Equal(HttpStatusCode.NotFound, answer.StatusCode);
    }

    [Theory]
    [InlineData("hello", "{}")]
    [InlineData("check_and_get_user_items", "{}")]
    public async Task ManyCallersAtOnceAreAllAnswered(string cmd, string param)
    {
        Await(Player.NetworkRequestHello);
        // WhenAll runs through the lazy Select before it waits, so the 64 requests are under way
        // together, with ids 0 to 63.
        string[] answers = await Task.WhenAll(Enumerable.Range(0, 64).Select(i => Send(cmd, $"{i}", param)));
        Assert.All(answers, answer => Assert.Equal(0, JsonElement.Parse(answer).GetProperty("error").GetProperty("code").GetInt32()));
    }

    /// <summary>
    /// param goes in as bare JSON, and cmd and id are not escaped, so callers must pass text that
    /// fits.
    /// </summary>
    private Task<string> Send(string cmd, string id, string param) =>
        Post($$"""{"ver":"1.0","cmd":"{{cmd}}","id":"{{id}}","param":{{param}}}""");

    private async Task<string> Post(string body)
    {
        using var message = Message(body);
        using var answer = await client.SendAsync(message);
        return await answer.Content.ReadAsStringAsync();
    }

    private HttpRequestMessage Message(string body)
    {
        var message = new HttpRequestMessage(HttpMethod.Post, address)
        {
            Content = new StringContent(body, Encoding.UTF8, "text/plain"),
        };
        message.Headers.Add("X-Tessil-User-Auth-Token", UserInfoManager.Instance.auth_token ?? "none");
        return message;
    }
}
