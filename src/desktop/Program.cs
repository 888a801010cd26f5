using Quorel;
using Quorel.Desktop;
using Quorel.Services;

// The game has its own server, which starts beside it; QUOREL_SERVER names another one.
string? elsewhere = Environment.GetEnvironmentVariable("QUOREL_SERVER");
using var server = string.IsNullOrEmpty(elsewhere)
    ? new GameServer(static () => Path.Combine(Platform.DataFolder, "server", "game.db"))
    : null;
ServerAddress.Current = server?.Address ?? Task.FromResult(ServerAddress.Parse(elsewhere!));

return Launcher.Run(args, "Start", typeof(MathUtility).Assembly);
