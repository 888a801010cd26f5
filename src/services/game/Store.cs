using System.Text.Json;
using Microsoft.Data.Sqlite;
using static SQLitePCL.raw;

namespace Quorel.Services;

/// <summary>
/// Everything that the server must still know when it starts again: accounts, the large texts that they deposit, and the last
/// answers. The file holds credentials, so only its owner may read it.
/// </summary>
internal sealed class Store : IDisposable
{
    /// <summary>How many answers are kept in case somebody asks again.</summary>
    private const int Answers = 1000;

    private readonly SqliteConnection file;
    private readonly SqliteCommand begin, commit, rollBack;
    private readonly SqliteCommand writeAccount, writeAnswer, forgetAnswer, readAnswer, writeText, readText;

    private Store(SqliteConnection file)
    {
        this.file = file;
        using (var set_up = Command("""
            PRAGMA journal_mode = WAL;
            PRAGMA synchronous = NORMAL;
            CREATE TABLE IF NOT EXISTS accounts(user_id INTEGER PRIMARY KEY, record TEXT NOT NULL);
            CREATE TABLE IF NOT EXISTS texts(user_id INTEGER, name TEXT, text TEXT NOT NULL, utime INTEGER NOT NULL,
                PRIMARY KEY(user_id, name)) WITHOUT ROWID;
            CREATE TABLE IF NOT EXISTS answers(number INTEGER PRIMARY KEY, user_id INTEGER, id TEXT, answer BLOB NOT NULL,
                UNIQUE(user_id, id));
            """)) set_up.ExecuteNonQuery();
        writeAccount = Command("INSERT OR REPLACE INTO accounts VALUES($0, $1)");
        writeAnswer = Command("INSERT OR REPLACE INTO answers(user_id, id, answer) VALUES($0, $1, $2)");
        forgetAnswer = Command($"DELETE FROM answers WHERE number = last_insert_rowid() - {Answers}");
        readAnswer = Command("SELECT answer FROM answers WHERE user_id = $0 AND id = $1");
        writeText = Command("INSERT OR REPLACE INTO texts VALUES($0, $1, $2, $3)");
        readText = Command("SELECT text, utime FROM texts WHERE user_id = $0 AND name = $1");
        begin = Command("BEGIN");
        commit = Command("COMMIT");
        rollBack = Command("ROLLBACK");
    }

    /// <summary>Opens a file, or begins one.</summary>
    public static Store Open(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        if (!OperatingSystem.IsWindows() && !File.Exists(path))
        {
            File.Create(path).Dispose();
            File.SetUnixFileMode(path, UnixFileMode.UserRead | UnixFileMode.UserWrite);
        }
        var file = Connect(path, SqliteOpenMode.ReadWriteCreate);
        try
        {
            using var check = new SqliteCommand("PRAGMA quick_check(1)", file);
            return check.ExecuteScalar() is "ok" ? new(file) : throw new InvalidDataException("Its pages don't fit together.");
        }
        catch
        {
            file.Dispose();
            throw;
        }
    }

    /// <summary>A store that ends with the program. It begins with what a file holds, if that can be read.</summary>
    public static Store InMemory(string path)
    {
        var memory = Connect(":memory:", SqliteOpenMode.Memory);
        try
        {
            using var file = Connect(path, SqliteOpenMode.ReadOnly);
            file.BackupDatabase(memory);
        }
        catch (SqliteException)
        {
            // The game brings its account and its items along.
        }
        return new(memory);
    }

    /// <summary>Renames a file that isn't open, together with its journal.</summary>
    /// <returns>The new path.</returns>
    public static string SetAside(string path)
    {
        string aside = SafeFile.SetAside(path, "unreadable");
        foreach (string journal in (string[])["-wal", "-shm"])
        {
            if (File.Exists(path + journal)) File.Move(path + journal, aside + journal, overwrite: true);
        }
        return aside;
    }

    /// <summary>Whether a fault says that the disk takes nothing: it is full, broken, or only to be read.</summary>
    public static bool IsUnwritable(Exception fault) => fault is IOException or UnauthorizedAccessException
        or SqliteException { SqliteErrorCode: SQLITE_PERM or SQLITE_READONLY or SQLITE_IOERR or SQLITE_FULL or SQLITE_CANTOPEN };

    /// <summary>Whether a fault in opening and reading says that the file holds something else than it should.</summary>
    public static bool IsDamaged(Exception fault) =>
        fault is InvalidDataException or JsonException or FormatException or InvalidOperationException or ArgumentException
            or SqliteException { SqliteErrorCode: SQLITE_ERROR or SQLITE_CORRUPT or SQLITE_NOTADB };

    public List<Account> ReadAccounts()
    {
        using var all = Command("SELECT record FROM accounts ORDER BY user_id");
        using var rows = all.ExecuteReader();
        var accounts = new List<Account>();
        while (rows.Read()) accounts.Add(RecordJson.Read<Account>(rows.GetString(0)));
        return accounts;
    }

    /// <summary>Writes all that a command has changed, or nothing.</summary>
    public void Write(Action changes)
    {
        begin.ExecuteNonQuery();
        try
        {
            changes();
            commit.ExecuteNonQuery();
        }
        catch
        {
            // A full disk ends the transaction by itself.
            if (sqlite3_get_autocommit(file.Handle) == 0) rollBack.ExecuteNonQuery();
            throw;
        }
    }

    public void WriteAccount(Account account) => Run(writeAccount, (long)account.user_id, RecordJson.Write(account));

    public void WriteAnswer(uint user_id, string id, byte[] answer)
    {
        Run(writeAnswer, (long)user_id, id, answer);
        forgetAnswer.ExecuteNonQuery();
    }

    /// <summary>What was answered to a request before; none if it is new.</summary>
    public byte[]? ReadAnswer(uint user_id, string id)
    {
        Fill(readAnswer, (long)user_id, id);
        return (byte[]?)readAnswer.ExecuteScalar();
    }

    public void WriteText(uint user_id, string name, string text, long utime) => Run(writeText, (long)user_id, name, text, utime);

    public (string Text, long Time)? ReadText(uint user_id, string name)
    {
        Fill(readText, (long)user_id, name);
        using var row = readText.ExecuteReader();
        return row.Read() ? (row.GetString(0), row.GetInt64(1)) : null;
    }

    /// <summary>Brings what was written so far to the disk, as nobody may lose an account to a power cut.</summary>
    public void Flush()
    {
        using var checkpoint = Command("PRAGMA wal_checkpoint(FULL)");
        checkpoint.ExecuteNonQuery();
    }

    public void Dispose() => file.Dispose();

    private static SqliteConnection Connect(string path, SqliteOpenMode mode)
    {
        var file = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path, Mode = mode, Pooling = false }.ToString());
        file.Open();
        return file;
    }

    private SqliteCommand Command(string text)
    {
        var command = file.CreateCommand();
        command.CommandText = text;
        return command;
    }

    private static void Run(SqliteCommand command, params ReadOnlySpan<object> values)
    {
        Fill(command, values);
        command.ExecuteNonQuery();
    }

    private static void Fill(SqliteCommand command, params ReadOnlySpan<object> values)
    {
        for (int i = 0; i < values.Length; i++)
        {
            if (command.Parameters.Count <= i) command.Parameters.AddWithValue($"${i}", values[i]);
            else command.Parameters[i].Value = values[i];
        }
    }
}
