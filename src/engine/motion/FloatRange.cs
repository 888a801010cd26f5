namespace Quorel.Engine;

/// <summary>Two bounds between which chance picks. Templates write "0.5 1.2", or one number that is both.</summary>
public readonly record struct FloatRange(float Min, float Max)
{
    public static implicit operator FloatRange(float value) => new(value, value);

    public static FloatRange operator *(FloatRange range, float factor) => new(range.Min * factor, range.Max * factor);

    /// <param name="part">0 for the lower bound, 1 for the upper.</param>
    public float At(float part) => Min + (Max - Min) * part;

    public static bool TryParse(string text, out FloatRange range)
    {
        bool isRange = KeyText.TryNumbers(text, out float[] numbers) && numbers.Length <= 2;
        range = isRange ? new(numbers[0], numbers[^1]) : default;
        return isRange;
    }
}
