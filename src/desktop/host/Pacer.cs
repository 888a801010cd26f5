namespace Quorel.Desktop;

/// <summary>
/// Gives the beat of the steps. When drawing is slow, pictures are left out until the steps have caught up; only a long delay is
/// lost for good. Times are nanoseconds.
/// </summary>
public sealed class Pacer(int beatsPerSecond)
{
    /// <summary>Most beats that are made up for, and most steps in a row without a picture.</summary>
    private const int MostBehind = 4;

    private readonly double period = 1e9 / beatsPerSecond;
    private double beat;
    private int undrawn;

    /// <summary>Goes on to the next beat.</summary>
    /// <returns>How long it is until then.</returns>
    public double Advance(double now)
    {
        beat = Math.Max(beat + period, now - MostBehind * period);
        return Math.Max(beat - now, 0);
    }

    /// <summary>Asks, once after each step, whether it is to be drawn.</summary>
    public bool TakePicture(double now)
    {
        bool isLeftOut = now >= beat + period && undrawn < MostBehind;
        undrawn = isLeftOut ? undrawn + 1 : 0;
        return !isLeftOut;
    }
}
