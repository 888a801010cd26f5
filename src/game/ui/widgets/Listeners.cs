namespace Quorel;

/// <summary>What all controls do with those who listen to them, who may come and go during the call.</summary>
internal static class Listeners
{
    public static void Add<T>(List<T> list, T? func) where T : Delegate
    {
        if (func is not null) list.Add(func);
    }

    public static void Run(List<Action> list)
    {
        for (int i = 0; i < list.Count; i++) list[i]();
    }

    public static void Run<T>(List<Action<T>> list, T value)
    {
        for (int i = 0; i < list.Count; i++) list[i](value);
    }

    public static void Play(CCommonSoundDefine.COMMON_SOUND_ENUM sound)
    {
        if (sound != CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_SOUND_NONE) SoundManager.PlaySE(sound);
    }
}
