namespace Quorel;

/// <summary>How fast the game runs.</summary>
public static class GameSystem
{
    private static bool mIsPause;

    public static void SetTimeScale(float time_scale) => Clock.TimeScale = time_scale;

    public static float GetTimeScale() => Clock.TimeScale;

    public static bool IsPause() => mIsPause;

    public static void SetIsPause(bool b) => mIsPause = b;
}
