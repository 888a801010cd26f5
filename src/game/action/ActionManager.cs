using static Quorel.DefineResource;

namespace Quorel;

/// <summary>
/// Loads action files and everything that they name, and keeps them for as long as their category says. Characters take
/// copies of their own, since they mark in them what they have played.
/// </summary>
public static class ActionManager
{
    private static readonly ActionDataSaveManager actSaveManager = new();
    private static readonly List<ActionResourceData> dataList = [];
    private static bool isLoadEnd = true;

    public static void Init()
    {
        isLoadEnd = true;
        dataList.Clear();
    }

    /// <summary>Goes on with the loading: to be called once a frame.</summary>
    public static void Update()
    {
        // The actions name their clips by numbers of these tables.
        if (isLoadEnd || !CCharacterMotionResourceData.IsSetupEnd() || !CMonsterMotionResourceData.IsSetupEnd()) return;
        isLoadEnd = true;
        foreach (var entry in dataList) isLoadEnd &= Step(entry);
    }

    /// <returns>The path, or an empty text if it was refused.</returns>
    public static string Load(string? path, RESOURCE_CATEGORY category = RESOURCE_CATEGORY.TEMP)
    {
        if (string.IsNullOrEmpty(path))
        {
            SystemLog.OutputLogMessage("ActionManager.Load  ファイルパスが不正です");
            return "";
        }
        if (category >= RESOURCE_CATEGORY.MAX)
        {
            SystemLog.OutputLogMessage("ActionManager.Load  カテゴリーが不正です");
            return "";
        }
        ResourceLoader.Load(path, category);
        if (Find(path) is not { } entry)
        {
            dataList.Add(entry = new(path) { loadCategory = category });
            SystemLog.OutputLogMessage($"---ACTDATA{dataList.Count}---{path} is Load Start");
        }
        entry.loadCategory = entry.loadCategory.Renewed(category);
        // What the action names has categories of its own and may have gone: it is asked for again.
        entry.isRequestEnd = entry.isResourceLoadEnd = isLoadEnd = false;
        return path;
    }

    /// <returns>Always true.</returns>
    public static bool Load(IEnumerable<string> paths, RESOURCE_CATEGORY category = RESOURCE_CATEGORY.TEMP)
    {
        foreach (string path in paths) Load(path, category);
        return true;
    }

    /// <summary>Whether every action that was asked for is there with all that it names.</summary>
    public static bool IsLoadEnd() => isLoadEnd;

    /// <summary>A copy for whoever wants to play the action; none when it isn't loaded.</summary>
    public static ActionTimeData? GetData(string? path) => Peek(path)?.Clone();

    /// <summary>The action itself, only to be looked at.</summary>
    public static ActionTimeData? Peek(string? path)
    {
        if (Find(path) is not { } entry) return null;
        if (ResourceLoader.GetData(entry.path) is not null) return entry.data;
        dataList.Remove(entry);
        return null;
    }

    public static void ReleaseByCategory(RESOURCE_CATEGORY category) => dataList.RemoveAll(entry =>
    {
        if (entry.loadCategory != category) return false;
        ResourceLoader.Release(entry.path);
        return true;
    });

    /// <summary>Lets what belongs to scenes age when one ends.</summary>
    public static void CheckOldTempResource()
    {
        foreach (var entry in dataList) entry.loadCategory = entry.loadCategory.Aged();
    }

    /// <summary>The path under which an editing tool's path is loaded: what follows its folder of resources, without ending.</summary>
    public static string GetLoadPath(string path)
    {
        const string folder = "Resources";
        int start = path.IndexOf(folder, StringComparison.Ordinal);
        if (start < 0) return path;
        string rest = path[Math.Min(start + folder.Length + 1, path.Length)..];
        int ending = rest.LastIndexOf('.');
        return ending < 0 ? rest : rest[..ending];
    }

    /// <summary>The clip that an action names by number.</summary>
    /// <param name="id">Row of the table that <paramref name="type"/> chooses.</param>
    /// <param name="type">Whose clips: 0 people's, 1 monsters', any other trees'.</param>
    internal static string? MotionPath(int id, int type) => type switch
    {
        0 => ResourceLoader.ResourceLoaderCharacter.GetCharacterMotionPath(id),
        1 => ResourceLoader.ResourceLoaderMonster.GetMonsterMotionPath(id),
        _ => ResourceLoader.ResourceLoaderTree.GetTreeMotionPath(id),
    };

    /// <returns>Whether there is nothing left to wait for.</returns>
    private static bool Step(ActionResourceData entry)
    {
        if (!entry.isTextAssetLoadEnd)
        {
            if (!ResourceLoader.IsLoadEnd(entry.path)) return false;
            entry.data = Read(entry.path);
            if (entry.data is not null) entry.needs = new ActionNeeds(entry.data, entry.path).Paths;
            entry.isTextAssetLoadEnd = true;
            SystemLog.OutputLogMessage($"---ACTDATA{dataList.Count}---{entry.path} is Load End");
        }
        if (!entry.isRequestEnd)
        {
            foreach (var (kind, path) in entry.needs) Request(kind, path, entry.loadCategory);
            entry.isRequestEnd = true;
            return false;
        }
        if (entry.isResourceLoadEnd) return true;
        foreach (var (_, path) in entry.needs)
        {
            if (!ResourceLoader.IsLoadEnd(path)) return false;
        }
        entry.isResourceLoadEnd = true;
        SystemLog.OutputLogMessage($"---RESDATA{dataList.Count}---{entry.path} is Load End");
        return true;
    }

    private static ActionTimeData? Read(string path)
    {
        if (ResourceLoader.GetData(path) is not TextAsset file)
        {
            SystemLog.OutputLogMessage("！！　テキストアセットをロードできませんでした　！！");
            return null;
        }
        var data = actSaveManager.ActionEditorLoadFuncBinary(file);
        if (data is null) SystemLog.OutputLogMessage("！！　アクションデータをロードできませんでした　！！");
        return data;
    }

    private static void Request(ActionNeeds.Kind kind, string path, RESOURCE_CATEGORY category)
    {
        switch (kind)
        {
            case ActionNeeds.Kind.Clip: ResourceLoader.Load(path, category); break;
            case ActionNeeds.Kind.Effect: EffectResourceManager.Load(path, category); break;
            case ActionNeeds.Kind.Sound: SoundResourceManager.Load(path, category); break;
        }
    }

    private static ActionResourceData? Find(string? path)
    {
        foreach (var entry in dataList)
        {
            if (entry.path == path) return entry;
        }
        return null;
    }

    /// <summary>An action file that somebody asked for.</summary>
    private sealed class ActionResourceData(string path)
    {
        public readonly string path = path;

        /// <summary>None until the file is read, and when it can't be.</summary>
        public ActionTimeData? data;

        /// <summary>What the action names.</summary>
        public List<(ActionNeeds.Kind Kind, string Path)> needs = [];

        /// <summary>Whether the file is read, what it names asked for, and all of that there.</summary>
        public bool isTextAssetLoadEnd, isRequestEnd, isResourceLoadEnd;

        public RESOURCE_CATEGORY loadCategory;
    }
}
