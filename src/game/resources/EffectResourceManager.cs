using static Quorel.DefineResource;

namespace Quorel;

/// <summary>Remembers which effects the game has asked for, and for how long; the loader keeps their templates.</summary>
public static class EffectResourceManager
{
    private static readonly List<EffectResourceData> mDataList = [];
    private static bool isLoadEndFlag;

    public static void Initialize()
    {
        mDataList.Clear();
        isLoadEndFlag = false;
    }

    /// <returns>Whether it is asked for the first time. A known effect keeps its category.</returns>
    public static bool Load(string? file_path, RESOURCE_CATEGORY category = RESOURCE_CATEGORY.EFFECT)
    {
        if (string.IsNullOrEmpty(file_path))
        {
            SystemLog.OutputLogMessage("EffectResourceManager.Load  ファイルパスが不正です");
            return false;
        }
        ResourceLoader.Load(file_path, category);
        if (GeDataForFilePath(file_path) is not null) return false;
        mDataList.Add(new(file_path, category));
        isLoadEndFlag = false;
        return true;
    }

    /// <param name="id">Key of a <see cref="CEffectResourceData"/> row.</param>
    /// <inheritdoc cref="Load(string?, RESOURCE_CATEGORY)"/>
    public static bool Load(int id, RESOURCE_CATEGORY category = RESOURCE_CATEGORY.EFFECT) =>
        Load(CEffectResourceData.GetData(id).mResourcePath, category);

    /// <inheritdoc cref="Load(string?, RESOURCE_CATEGORY)"/>
    public static bool Load(CEffectDefine.EFFECT_ENUM effect_define, RESOURCE_CATEGORY category = RESOURCE_CATEGORY.EFFECT) =>
        Load(CEffectDefine.GetData((int)effect_define).mResourceId, category);

    /// <summary>To be called once a frame.</summary>
    public static void Update()
    {
        if (isLoadEndFlag) return;
        isLoadEndFlag = true;
        foreach (var data in mDataList) isLoadEndFlag &= isLoadEnd(data.mFilePath);
    }

    /// <summary>Whether every effect that was asked for is there.</summary>
    public static bool isLoadEnd() => isLoadEndFlag;

    public static bool isLoadEnd(string file_path) => ResourceLoader.IsLoadEnd(file_path);

    public static EffectResourceData? GeDataForFilePath(string file_path) => mDataList.Find(d => d.mFilePath == file_path);

    /// <returns>Whether it had been asked for.</returns>
    public static bool Release(string file_path)
    {
        if (GeDataForFilePath(file_path) is not { } data) return false;
        Release(data);
        return true;
    }

    public static void ReleaseAll()
    {
        foreach (var data in mDataList.ToArray()) Release(data);
    }

    public static void ReleaseByCategory(RESOURCE_CATEGORY category)
    {
        foreach (var data in mDataList.FindAll(d => d.mCategory == category)) Release(data);
    }

    /// <summary>Lets what belongs to scenes age when one ends.</summary>
    public static void CheckOldTempResource()
    {
        foreach (var data in mDataList) data.mCategory = data.mCategory.Aged();
    }

    private static void Release(EffectResourceData data)
    {
        ResourceLoader.Release(data.mFilePath);
        mDataList.Remove(data);
    }

    public sealed class EffectResourceData(string path, RESOURCE_CATEGORY category)
    {
        public string mFilePath { get; } = path;

        public RESOURCE_CATEGORY mCategory { get; internal set; } = category;
    }
}
