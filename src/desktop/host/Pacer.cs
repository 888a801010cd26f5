using SDL;

namespace Quorel.Desktop;

/// <summary>Gives the beat of the steps. A little lateness is made up for; a whole beat or more is lost for good.</summary>
public sealed class Pacer(int beatsPerSecond)
{
    private readonly double period = 1e9 / beatsPerSecond;
    private double next;

    /// <summary>Returns when the next beat is due.</summary>
    public void Await()
    {
        double now = SDL3.SDL_GetTicksNS();
        next += period;
        if (next < now - period) next = now;
        if (next > now) SDL3.SDL_DelayPrecise((ulong)(next - now));
    }
}
