using static Quorel.DefineCommon;

namespace Quorel;

/// <summary>How fast the game runs, and how fine it is drawn.</summary>
public static class GameSystem
{
    public static void SetTimeScale(float time_scale) => Clock.TimeScale = time_scale;

    public static float GetTimeScale() => Clock.TimeScale;

    /// <summary>Limits the height of the picture; until then it is as sharp as the window allows.</summary>
    public static void SetImageQuality(IMAGE_QUALITY image_quality)
    {
        int rows = image_quality switch { IMAGE_QUALITY.LOW => 540, IMAGE_QUALITY.NORMAL => 810, IMAGE_QUALITY.HIGH => 1080, _ => 0 };
        if (rows > 0) Screen.MostRows = rows;
        else SystemLog.OutputLogError("画質指定が不正です.");
    }
}
