/*
 * Runs two games one after the other on the same temporary folder: the first leaves a save with an
 * old home number, and the second must load it under the new one.
 */
namespace Quorel.Tests.Game;

/// <summary>The game starts with a save from the time when the homes had other numbers.</summary>
public sealed class FormerHomeTests : IDisposable
{
    private readonly DirectoryInfo data = Directory.CreateTempSubdirectory("quorel-");

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    public void Dispose() => data.Delete(recursive: true);

    [Fact]
    public void TheHomeIsKnownAlthoughTheSaveIsReadBeforeTheTables()
    {
        using (var before = new WholeGame(data.FullName))
        {
            Assert.True(before.RunUntil(DefineScene.SCENE.TITLE));
            // Written straight into the record, so that the old number 3 reaches the file; the
            // next start must turn it into 7.
            Player.GetPlayerData().mMyHomeId = 3;
            Player.SavePlayerData();
        }
        using var game = new WholeGame(data.FullName);
        Assert.True(game.RunUntil(DefineScene.SCENE.TITLE));
        Assert.Equal(7, Player.GetMyHomeId());
    }
}
