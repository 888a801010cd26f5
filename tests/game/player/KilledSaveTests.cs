using System.Diagnostics;
using System.Runtime.CompilerServices;

namespace Quorel.Tests;

/// <summary>
/// A process that saves the player's record over and over is killed at random moments. QUOREL_KILLS says how often, for longer
/// runs than the usual one.
/// </summary>
public sealed class KilledSaveTests : PlayerTest
{
    private const string FOLDER = "QUOREL_TEST_SAVES_INTO";

    [Fact]
    public void AKillCostsNoMoreThanTheSaveUnderWay()
    {
        int kills = int.Parse(Environment.GetEnvironmentVariable("QUOREL_KILLS") ?? "15");
        var random = new Random(5);
        for (int i = 0; i < kills; i++)
        {
            int saved = SaveUntilKilled(TimeSpan.FromMilliseconds(random.NextDouble() * 40));

            Assert.True(Player.LoadPlayerData(), $"kill {i}");
            Assert.InRange(Player.GetGold(), saved, saved + 1);
            File.Delete(Path.Combine(Platform.DataFolder, "Thank_You_for_Playing.json"));
            Assert.True(Player.LoadPlayerData(), $"backup after kill {i}");
            Assert.InRange(Player.GetGold(), saved - 1, saved + 1);
        }
        Assert.Empty(Errors);
    }

    /// <summary>The number of the last save that came to its end.</summary>
    private static int SaveUntilKilled(TimeSpan time)
    {
        string program = Environment.ProcessPath!;
        string[] arguments = Path.GetFileNameWithoutExtension(program) == "dotnet" ? [typeof(KilledSaveTests).Assembly.Location] : [];
        var start = new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true };
        start.Environment[FOLDER] = Platform.DataFolder;
        using var process = Process.Start(start)!;
        // The second save is the first that has a backup to lose.
        for (int i = 0; i < 2; i++) process.StandardOutput.ReadLine();
        Thread.Sleep(time);
        process.Kill();
        return int.Parse(process.StandardOutput.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries).LastOrDefault("2"));
    }

    /// <summary>Makes the test program the one that is killed.</summary>
    [ModuleInitializer]
    internal static void SaveInstead()
    {
        if (Environment.GetEnvironmentVariable(FOLDER) is not { } folder) return;
        Platform.DataFolder = folder;
        Assets.Mount(Settings);
        var player = new PlayerDataManager { mPlayerData = FullRecord.Make(20) };
        for (int i = 1; ; i++)
        {
            player.mPlayerData.mGold = i;
            player.SavePlayerData();
            Console.WriteLine(i);
        }
    }
}
