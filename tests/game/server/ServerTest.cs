using Quorel.Services;

namespace Quorel.Tests;

/// <summary>A test that plays against a game server of its own, over HTTP, with a record that it has just made there.</summary>
public abstract class ServerTest : PlayerTest
{
    protected ServerTest()
    {
        Server = new GameServer(() => Path.Combine(Platform.DataFolder, "server", "game.db"));
        ServerAddress.Current = Server.Address;
        UIManager.Initialize();
        UIManager.CreateCanvas();
        Await(Player.NetworkRequestWelcome);
    }

    protected GameServer Server { get; private set; }

    public override void Dispose()
    {
        Server.Dispose();
        ServerAddress.Current = null;
        base.Dispose();
    }

    /// <summary>Sends a request and plays on until its completion has run.</summary>
    protected static void Await(Action<Action> request)
    {
        bool isDone = false;
        request(() => isDone = true);
        Assert.False(isDone, "A request may never succeed inside the call that sends it.");
        AwaitUntil(() => isDone);
    }

    /// <inheritdoc cref="Await(Action{Action})"/>
    /// <returns>What the completion got.</returns>
    protected static T Await<T>(Action<Action<T>> request)
    {
        T result = default!;
        Await(done => request(r =>
        {
            result = r;
            done();
        }));
        return result;
    }

    /// <summary>Plays on, as a headless host does, until something is so.</summary>
    protected static void AwaitUntil(Func<bool> isSo)
    {
        for (int frame = 0; !isSo(); frame++)
        {
            Assert.True(frame < 100, "It never came to that.");
            WebActivity.AwaitAll();
            Frames();
        }
    }
}
