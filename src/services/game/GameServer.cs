using System.Globalization;
using System.Net;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;

namespace Quorel.Services;

/// <summary>
/// The game server for one player at home. It listens on this machine only, on whatever port is free, and speaks to the game
/// as a server far away would: over HTTP, with accounts, tokens and a memory of its own. The residents of its little world take
/// the place of other players.
/// </summary>
public sealed class GameServer : IDisposable
{
    private const string CommandPath = "/tessil/api", English = "/en";

    private readonly CommandDesk desk;
    private readonly Task<WebApplication> host;

    /// <summary>Starts beside the caller's work. Hosts that run faster than real time wait for it as for any request.</summary>
    /// <param name="file">Where the server keeps what it knows; asked for when the first command comes.</param>
    public GameServer(Func<string> file)
    {
        desk = new CommandDesk(file);
        host = Task.Run(Start);
        Address = FindAddress();
        WebActivity.Begin();
        Address.ContinueWith(static _ => WebActivity.End(), TaskScheduler.Default);
    }

    public Task<ServerAddress> Address { get; }

    /// <summary>What goes wrong next, for tests.</summary>
    public List<Trouble> Troubles { get; } = [];

    /// <summary>Set while the server is being worked on.</summary>
    public TessilProtocolV1ResponseMaintenance? Maintenance { get => desk.Maintenance; set => desk.Maintenance = value; }

    /// <summary>The versions of the game that may play.</summary>
    public string[] PlayableVersions { get; set; } = [GameMain.VERSION];

    public void Dispose()
    {
        if (!host.IsFaulted) host.Result.DisposeAsync().AsTask().Wait();
        desk.Dispose();
    }

    private async Task<WebApplication> Start()
    {
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(static options =>
        {
            options.AddServerHeader = false;
            options.Listen(IPAddress.Loopback, 0);
        });
        builder.Services.AddSingleton<IHostLifetime, GuestLifetime>();
        var application = builder.Build();
        new PackageServer().Join(application);
        new PageServer().Join(application);
        application.Run(Answer);
        await application.StartAsync();
        return application;
    }

    private async Task<ServerAddress> FindAddress()
    {
        string address = (await host).Urls.Single();
        return new(address, address + English) { TakeUp = desk.TakeUp };
    }

    private async Task Answer(HttpContext context)
    {
        var (request, response) = (context.Request, context.Response);
        // Pages in the player's browser can reach this port, too, and browsers say so.
        if (request.Headers.Origin.Count > 0 || request.Method != "POST"
            || request.Path.Value is not (CommandPath or English + CommandPath))
        {
            response.StatusCode = StatusCodes.Status404NotFound;
            return;
        }
        var letter = await Letter.Read(request, isEnglish: request.Path.Value != CommandPath);
        var trouble = TakeTrouble(letter.Cmd);
        if (trouble?.Kind == TroubleKind.SILENCE)
        {
            await Task.Delay(Timeout.Infinite, context.RequestAborted).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
            return;
        }
        byte[] answer = trouble?.Kind switch
        {
            TroubleKind.REFUSAL => CommandDesk.Refuse(letter, trouble.Code),
            TroubleKind.FOREIGN_ANSWER => "{}"u8.ToArray(),
            _ => desk.Answer(letter),
        };
        if (trouble?.Kind == TroubleKind.LOST_ANSWER)
        {
            context.Abort();
            return;
        }
        response.Headers["X-Tessil-Access-UTime"] = letter.Time.ToString(CultureInfo.InvariantCulture);
        response.Headers["X-Tessil-Date-In-Game"] = letter.Date;
        response.Headers["X-Tessil-Current-Client-Version"] = PlayableVersions[^1];
        response.Headers["X-Tessil-Playable-Client-Versions"] = RecordJson.Write(
            new PlayableClientVersions { android = PlayableVersions, ios = PlayableVersions, other = PlayableVersions });
        response.ContentType = "application/json; charset=utf-8";
        response.ContentLength = answer.Length;
        await response.Body.WriteAsync(answer, context.RequestAborted);
    }

    private Trouble? TakeTrouble(string cmd)
    {
        lock (Troubles)
        {
            var trouble = Troubles.Find(t => t.Cmd == cmd);
            if (trouble is not null) Troubles.Remove(trouble);
            return trouble;
        }
    }

    /// <summary>The web host would take Ctrl+C and the other signals for itself; they are the program's.</summary>
    private sealed class GuestLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

        public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
    }
}
