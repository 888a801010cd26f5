using static Quorel.DefineResource;

namespace Quorel;

/// <summary>Remembers which sounds the game has asked for, and for how long; the loader keeps the sounds themselves.</summary>
public static class SoundResourceManager
{
    private static readonly OrderedDictionary<string, RESOURCE_CATEGORY> categories = [];
    private static bool mIsLoadEndAll;

    public static void Initialize()
    {
        categories.Clear();
        mIsLoadEndAll = true;
    }

    /// <returns>Always true.</returns>
    public static bool Load(string? file_path, RESOURCE_CATEGORY category = RESOURCE_CATEGORY.TEMP)
    {
        ResourceLoader.Load(file_path, category);
        if (file_path is null) return true;
        if (categories.TryGetValue(file_path, out var known))
        {
            categories[file_path] = known.Renewed(category);
        }
        else
        {
            categories.Add(file_path, category);
            mIsLoadEndAll = false;
        }
        return true;
    }

    public static bool Load(CCommonSoundDefine.COMMON_SOUND_ENUM sound_define, RESOURCE_CATEGORY category = RESOURCE_CATEGORY.TEMP) =>
        Load(CSoundSeResourceData.GetData(CCommonSoundDefine.GetData((int)sound_define).mSeResourceID).mResourcePath, category);

    /// <summary>To be called once a frame: looks once at what has been asked for since.</summary>
    public static void Update()
    {
        if (mIsLoadEndAll) return;
        mIsLoadEndAll = true;
        foreach (string path in categories.Keys)
        {
            bool isSound = !ResourceLoader.IsLoadEnd(path)
                || ResourceLoader.GetLoadState(path) == ResourceLoader.REGIST_STATE.FILE_NOT_FOUND
                || GetAudioClip(path) is not null;
            if (!isSound) SystemLog.OutputLogWarning($"[SoundResourceManager] Update > sound file({path}) is not found !!!");
        }
    }

    /// <summary>Whether nothing was asked for since the last frame; the sounds may still be on their way.</summary>
    public static bool IsLoadEndAll() => mIsLoadEndAll;

    public static bool IsLoadEnd(string file_path) => ResourceLoader.IsLoadEnd(file_path);

    public static SoundClip? GetAudioClip(string? file_path) => ResourceLoader.GetData(file_path) as SoundClip;

    public static void Release(string file_path)
    {
        ResourceLoader.Release(file_path);
        categories.Remove(file_path);
    }

    /// <inheritdoc cref="Release(string)"/>
    public static void ReleaseImmediate(string file_path) => Release(file_path);

    /// <summary>Gives back the sound that a clip was loaded from.</summary>
    public static void Release(SoundClip clip)
    {
        foreach (string path in categories.Keys)
        {
            if (!path.AsSpan(path.LastIndexOf('/') + 1).SequenceEqual(clip.Name)) continue;
            Release(path);
            return;
        }
    }

    /// <inheritdoc cref="Release(SoundClip)"/>
    public static void ReleaseImmediate(SoundClip clip) => Release(clip);

    public static void ReleaseByCategory(RESOURCE_CATEGORY category)
    {
        foreach (var (path, _) in categories.Where(c => c.Value == category).ToArray()) Release(path);
    }

    /// <summary>Lets what belongs to scenes age when one ends.</summary>
    public static void CheckOldTempResource()
    {
        for (int i = 0; i < categories.Count; i++) categories.SetAt(i, categories.GetAt(i).Value.Aged());
    }
}
