namespace Quorel;

/// <summary>How fast the game runs.</summary>
public static class GameSystem
{
    public static void SetTimeScale(float time_scale) => Clock.TimeScale = time_scale;

    public static float GetTimeScale() => Clock.TimeScale;
}
