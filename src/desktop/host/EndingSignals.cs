using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Quorel.Desktop;

/// <summary>Lets Ctrl+C and the system's requests to end do what the window's close button does.</summary>
internal sealed class EndingSignals : IDisposable
{
    private readonly PosixSignalRegistration[] registrations;
    private bool wasAsked;

    public EndingSignals() => registrations = Array.ConvertAll(
        [PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP], signal => PosixSignalRegistration.Create(signal, Close));

    public void Dispose()
    {
        foreach (var registration in registrations) registration.Dispose();
    }

    private unsafe void Close(PosixSignalContext signal)
    {
        // Who has to ask twice gets the end at once.
        signal.Cancel = !wasAsked;
        wasAsked = true;
        // An event, because a window that is put away sleeps until the next one.
        var quit = new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_QUIT };
        SDL_PushEvent(&quit);
    }
}
