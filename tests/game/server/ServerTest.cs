using Quorel.Services;
using Quorel.Tests.Engine;

namespace Quorel.Tests;

/// <summary>
/// A test that plays against a game server of its own, over HTTP, with a record that it has just made there. The error dialog
/// is the game's, as far as it can be read and pressed.
/// </summary>
public abstract class ServerTest : PlayerTest
{
    protected const DefineUI.UI_CALL_DEFINITION ErrorDialog = DefineUI.UI_CALL_DEFINITION.DIALOG_WINDOW_ERROR;

    private const string DialogTemplate = """
        <object name="Dialog"><object name="Controller">
          <object name="Text_Dialog"><Text/></object>
          <object name="Button_Center"><object name="Text_Center"><Text/></object></object>
        </object></object>
        """;

    protected ServerTest()
    {
        Assets.Mount(new MemorySource().Add(AssetKind.Template, "Prefabs/UI/Common/UI_Window_Dialog_02", DialogTemplate));
        ResourceLoader.Initialize();
        UIManager.Initialize();
        UIManager.CreateCanvas();
        UIManager.Load(ErrorDialog);
        while (!ResourceLoader.IsEndAll()) ResourceLoader.Update();
        Server = new GameServer(() => Path.Combine(Platform.DataFolder, "server", "game.db"));
        ServerAddress.Current = Server.Address;
        Await(Player.NetworkRequestWelcome);
    }

    protected GameServer Server { get; }

    /// <summary>What the error dialog says, and what stands on its button; none while it is closed.</summary>
    protected static (string Message, string Button)? Dialog =>
        UIManager.IsClosed(ErrorDialog) ? null : (TextOf("Text_Dialog"), TextOf("Text_Center"));

    public override void Dispose()
    {
        UIManager.Close(ErrorDialog);
        Server.Dispose();
        ServerAddress.Current = null;
        base.Dispose();
    }

    protected static void PressDialog() => Scene.Get<UIWindowDialogErrorController>()!.ProcessMove();

    /// <summary>Sends a request and plays on until its completion has run.</summary>
    protected void Await(Action<Action> request)
    {
        bool isDone = false;
        request(() => isDone = true);
        Assert.False(isDone, "A request may never succeed inside the call that sends it.");
        AwaitUntil(() => isDone);
    }

    /// <inheritdoc cref="Await(Action{Action})"/>
    /// <returns>What the completion got.</returns>
    protected T Await<T>(Action<Action<T>> request)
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
    protected void AwaitUntil(Func<bool> isSo)
    {
        for (int frame = 0; !isSo(); frame++)
        {
            Assert.True(frame < 100, $"It never came to that. The dialog says: {Dialog}, the log: {Errors.LastOrDefault()}");
            WebActivity.AwaitAll();
            Frames();
        }
    }

    private static string TextOf(string name) => Scene.Find(name)!.Get<Text>()!.Value;
}
