namespace Quorel.Engine;

/// <summary>The one source of chance; a test seeds it to repeat what happened.</summary>
public static class Dice
{
    private static Random random = new();

    public static void Seed(int seed) => Use(new Random(seed));

    /// <summary>Lets a test decide how they fall.</summary>
    public static void Use(Random chance) => random = chance;

    /// <summary>A whole number from <paramref name="from"/> up to, but never, <paramref name="below"/>.</summary>
    public static int Range(int from, int below) => below <= from ? from : random.Next(from, below);

    /// <summary>A number between two bounds, both possible.</summary>
    public static float Range(float from, float to) => from + (to - from) * (random.Next(0x1000001) / (float)0x1000000);
}
