namespace Quorel.Tests;

/// <summary>
/// A test of the player's record: it finds a fresh one, empty tables which it fills itself, and a folder of its own for saves.
/// </summary>
[WithoutContent]
public abstract class PlayerTest : SceneTest
{
    private readonly List<TableStore> tables = [];

    protected PlayerTest()
    {
        GameMain.LANGUAGE = BinaryDataSetter.LANGUAGE_TYPE.JP;
        Platform.DataFolder = Directory.CreateTempSubdirectory("quorel").FullName;
        Assets.Mount(Settings);
        Player = SceneObject.Create("PlayerData").Add<PlayerDataManager>();
        Player.mPlayerData = new PlayerData();
        Log.Written += Note;
    }

    internal static Texts Settings => new()
    {
        ["GameSettings"] = "# Keys\nsave.key = 0123456789abcdef\n\nsave.vector = fedcba9876543210\n",
    };

    protected PlayerDataManager Player { get; }

    protected List<string> Errors { get; } = [];

    public override void Dispose()
    {
        Log.Written -= Note;
        foreach (var table in tables) table.Clear();
        GameMain.LANGUAGE = BinaryDataSetter.LANGUAGE_TYPE.JP;
        Assets.Reset();
        Directory.Delete(Platform.DataFolder, recursive: true);
        base.Dispose();
    }

    /// <summary>Adds rows to a table; the first field is the key.</summary>
    protected void Rows<T>(params T[] rows) where T : struct
    {
        var table = TableStore.Of(typeof(T));
        tables.Add(table);
        foreach (var row in rows) table.Rows.Add((int)table.Fields[0].Get(row)!, row);
    }

    /// <summary>Adds groups of rows to a table of two levels.</summary>
    protected void Groups<T>(params (int Key, TableGroup Group)[] groups) where T : struct
    {
        var table = TableStore.Of(typeof(T));
        tables.Add(table);
        foreach (var (key, group) in groups)
        {
            group.Key = key;
            table.Rows.Add(key, group);
        }
    }

    private void Note(LogLevel level, string text)
    {
        if (level == LogLevel.Error) Errors.Add(text);
    }
}
