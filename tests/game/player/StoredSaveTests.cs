namespace Quorel.Tests.Game;

/// <summary>
/// Guards the format of saves: the stored one was written by the first version, with the real keys, and has a value of its own in
/// every field. It is never to be written anew, since the players' saves aren't either.
/// </summary>
public sealed class StoredSaveTests : PlayerTest
{
    private static string Stored => Path.Combine(WholeGame.Source, "../tests/game/player/first-version.save");

    [Fact]
    public void ASaveOfTheFirstVersionIsReadAndWrittenAsItIs()
    {
        Assets.Reset();
        Assets.Mount(new Texts { ["GameSettings"] = File.ReadAllText(Path.Combine(WholeGame.Source, "files/GameSettings.txt")) });
        string save = Path.Combine(Platform.DataFolder, "Thank_You_for_Playing.json");
        File.Copy(Stored, save);

        Assert.True(Player.LoadPlayerData());
        Player.SavePlayerData();

        // What later versions have added stands beside it.
        Assert.Equal(TextOf(Stored), TextOf(save).Replace(",\n\"mClearedStageId\": 0", ""));
    }

    /// <summary>What a save says, without the zeros that fill up its last block.</summary>
    private static string TextOf(string save)
    {
        using var reader = new BinaryReader(File.OpenRead(save));
        return Crypt.Decrypt(reader.ReadString())!.TrimEnd('\0');
    }
}
