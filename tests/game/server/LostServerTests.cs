/*
 * Damages, swaps or removes the server's database between two starts of the game and checks that
 * the next start brings back the belongings and the user id from the save. Two games are played
 * first, so that an older copy of the database exists; Befall then works on the closed file, and a
 * third game has to cope with the result.
 */
using Microsoft.Data.Sqlite;
using static Quorel.DefineScene;

namespace Quorel.Tests.Game;

/// <summary>The save is enough, whatever has become of the server's file.</summary>
public sealed class LostServerTests : SavedGameTest
{
    private string ServerFile => Path.Combine(Data, "server.db");

    [Theory]
    [InlineData("missing", false)]
    [InlineData("noise", true)]
    [InlineData("cut", true)]
    [InlineData("bad account", true)]
    [InlineData("older", false)]
    [InlineData("another player's", false)]
    [InlineData("another player's, after codes were issued", false)]
    [InlineData("unwritable", false)]
    [Provokes("The game server")]
    public void ThePlayerHasAllThatTheSaveHas(string fate, bool isSetAside)
    {
        using (var first = Start()) Give(first, 2001, 4);
        // This copy knows the four of item 2001 but nothing that the second game gives.
        byte[] older = File.ReadAllBytes(ServerFile);
        HashSet<string> saved;
        using (var second = Start())
        {
            Give(second, 1001, 7);
            Give(second, DefineCommon.TICKET_ID, 3);
            if (fate.EndsWith("issued")) Player.SetMovingKey("key", "word");
            saved = Belongings.AgreedIn(second);
        }
        Befall(fate, older);
        // Read after the damage, because the game must set aside exactly these bytes under a new
        // name. For the other fates no such file may exist.
        byte[]? damaged = isSetAside ? File.ReadAllBytes(ServerFile) : null;

        using var game = Start(until: SCENE.DOWNLOAD);

        Assert.Equal(saved, Belongings.AgreedIn(game));
        Assert.Equal(UserInfoManager.Instance.user_id, Player.GetUserId());
        Assert.Equal(damaged, File.Exists(ServerFile + ".unreadable1") ? File.ReadAllBytes(ServerFile + ".unreadable1") : null);
    }

    private void Befall(string fate, byte[] older)
    {
        switch (fate)
        {
            case "missing": File.Delete(ServerFile); break;
            case "noise": File.WriteAllText(ServerFile, new string('A', 5000)); break;
            case "cut": File.WriteAllBytes(ServerFile, older[..(older.Length / 2)]); break;
            case "older": File.WriteAllBytes(ServerFile, older); break;
            case "bad account":
                // Without pooling the connection lets go of the file when it is disposed, so the
                // game can open it afterwards.
                using (var file = new SqliteConnection($"Data Source={ServerFile};Pooling=False"))
                {
                    file.Open();
                    // The database itself still opens; only the record in it is no longer whole
                    // JSON.
                    using var spoil = new SqliteCommand("UPDATE accounts SET record = '{' WHERE user_id = 2", file);
                    spoil.ExecuteNonQuery();
                }
                break;
            case "another player's" or "another player's, after codes were issued":
                byte[] save = File.ReadAllBytes(Save);
                // In an empty folder the game makes a new player with a new database. Putting the
                // old save back then joins two strangers.
                Empty();
                Start().Dispose();
                File.WriteAllBytes(Save, save);
                break;
            case "unwritable":
                File.Delete(ServerFile);
                // A folder of that name keeps a file from being opened or made there.
                Directory.CreateDirectory(ServerFile);
                break;
        }
    }
}
