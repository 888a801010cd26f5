namespace Quorel;

/// <summary>Covers and uncovers the screen.</summary>
public static class FadeSystem
{
    public static void FadeInStart() { }

    public static void FadeOutStart() { }

    public static bool IsFadeEnd() => true;

    public static void SetContinueFlag(bool _isContinue) { }

    public static void SetParamNowRange(float range) { }

    public static void SetEnable(bool b) { }
}
