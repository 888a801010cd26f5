using System.Net;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Quorel.Services;

namespace Quorel.Tests.Game;

/// <summary>A package server that notes what it is asked for, and that can be out of order.</summary>
internal sealed class PackageHost : IDisposable
{
    private readonly WebApplication server;

    /// <param name="content">The folder of packed content.</param>
    public PackageHost(string content)
    {
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(static options => options.Listen(IPAddress.Loopback, 0));
        server = builder.Build();
        server.Use(Disturb);
        new PackageServer(content).Join(server);
        server.StartAsync().Wait();
    }

    public string Address => server.Urls.Single();

    /// <summary>Names of the files that were asked for.</summary>
    public List<string> Asked { get; } = [];

    /// <summary>What comes in place of a file, by its name; no bytes stand for a server that is out of order.</summary>
    public Dictionary<string, byte[]> Troubles { get; } = [];

    public void Dispose() => server.DisposeAsync().AsTask().Wait();

    private async Task Disturb(HttpContext context, RequestDelegate next)
    {
        string name = context.Request.Path.Value!.Split('/', 5)[^1];
        lock (Asked) Asked.Add(name);
        if (!Troubles.TryGetValue(name, out byte[]? answer)) await next(context);
        else if (answer.Length == 0) context.Response.StatusCode = StatusCodes.Status503ServiceUnavailable;
        else await context.Response.Body.WriteAsync(answer);
    }
}
