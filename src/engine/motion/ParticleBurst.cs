namespace Quorel.Engine;

/// <summary>
/// A moment of the emission clock at which many particles come at once. Templates write the time and the count, or the
/// time and the bounds of the count: "0 12" or "0.5 4 8".
/// </summary>
public readonly record struct ParticleBurst(float Time, FloatRange Count)
{
    public static bool TryParse(string text, out ParticleBurst burst)
    {
        bool isBurst = KeyText.TryNumbers(text, out float[] numbers) && numbers.Length is 2 or 3;
        burst = isBurst ? new(numbers[0], new(numbers[1], numbers[^1])) : default;
        return isBurst;
    }
}
