namespace Quorel.Content;

/// <summary>A small wooden room: eight echoes that feed themselves, blurred by four more, different for each ear.</summary>
public sealed class Reverb
{
    private static readonly int[] Walls = [1116, 1188, 1277, 1356, 1422, 1491, 1557, 1617];
    private static readonly int[] Blurs = [556, 441, 341, 225];

    /// <summary>How much of the high tones each echo loses.</summary>
    private const float Wool = 0.35f;

    private readonly Delay[] walls;
    private readonly Delay[] blurs;

    /// <param name="seconds">Until the room has lost 60 dB.</param>
    /// <param name="ear">0 left, 1 right.</param>
    public Reverb(double seconds, int ear)
    {
        int apart = ear * 23;
        walls = [.. Walls.Select(length => new Delay(length + apart, Keep(length / (seconds * OggFile.Rate))))];
        blurs = [.. Blurs.Select(length => new Delay(length + apart, 0.5f))];
    }

    /// <summary>What is left after a part of the time in which 60 dB are lost.</summary>
    private static float Keep(double part) => (float)Math.Pow(10, -3 * part);

    /// <summary>Fills one stretch of sound with what the room answers to another.</summary>
    public void Answer(ReadOnlySpan<float> sound, Span<float> answer)
    {
        answer.Clear();
        foreach (var wall in walls) wall.Reflect(sound, answer);
        foreach (var blur in blurs) blur.Blur(answer);
    }

    private sealed class Delay(int length, float keep)
    {
        /// <summary>Brings the sum of all walls to the power of the sound itself, however long they ring.</summary>
        private readonly float share = MathF.Sqrt((1 - keep * keep) / Walls.Length);

        private readonly float[] line = new float[length];
        private int at;
        private float dull;

        public void Reflect(ReadOnlySpan<float> sound, Span<float> sum)
        {
            for (int i = 0; i < sound.Length; i++)
            {
                float heard = line[at];
                dull = heard + (dull - heard) * Wool;
                line[at] = sound[i] + dull * keep;
                sum[i] += heard * share;
                if (++at == line.Length) at = 0;
            }
        }

        public void Blur(Span<float> sound)
        {
            foreach (ref float value in sound)
            {
                float heard = line[at];
                line[at] = value + heard * keep;
                value = heard - line[at] * keep;
                if (++at == line.Length) at = 0;
            }
        }
    }
}
