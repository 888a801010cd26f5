/*
 * Plays what a Mixer adds up through SDL's default playback device. Open builds the object,
 * connects it to a stream and starts it, or cleans up and returns null. From then on SDL calls
 * Feed on its own thread, which finds the object through a handle and passes on freshly mixed
 * sound. That handle has to outlive the stream.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Quorel.Desktop;

/// <summary>The machine's loudspeaker, fed by a mixer.</summary>
public sealed unsafe class SoundDevice : IDisposable
{
    /// <summary>
    /// An even length, so a pair is never split between two stretches.
    /// </summary>
    private readonly float[] buffer = new float[4096];
    /// <summary>
    /// Keeps the object alive and findable for native code, which can't hold a managed reference.
    /// </summary>
    private GCHandle self;
    private SDL_AudioStream* stream;

    private SoundDevice() => self = GCHandle.Alloc(this);

    public Mixer Mixer { get; } = new();

    /// <summary>Opens the usual device. Without one the game plays silently, which is said once.</summary>
    public static SoundDevice? Open()
    {
        var device = new SoundDevice();
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = Mixer.Rate };
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
        {
            device.stream = SDL_OpenAudioDeviceStream(
                SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Feed, GCHandle.ToIntPtr(device.self));
        }
        // Still null if either the audio system or the device failed.
        if (device.stream is null)
        {
            Log.Warning($"There is no sound, for no device could be opened: {SDL_GetError()}");
            device.Dispose();
            return null;
        }
        // SDL opens such a stream paused.
        device.Pause(false);
        return device;
    }

    public void Pause(bool isPaused)
    {
        if (isPaused) SDL_PauseAudioStreamDevice(stream);
        else SDL_ResumeAudioStreamDevice(stream);
    }

    public void Dispose()
    {
        // Destroying the stream ends the calls to Feed; only then may the handle they use be
        // freed.
        if (stream is not null) SDL_DestroyAudioStream(stream);
        stream = null;
        if (self.IsAllocated) self.Free();
    }

    /// <summary>Called by the device's own thread whenever it needs more.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Feed(nint self, SDL_AudioStream* stream, int wantedBytes, int totalBytes)
    {
        var device = (SoundDevice)GCHandle.FromIntPtr(self).Target!;
        // 40000 bytes are 10000 floats, mixed as 4096, 4096 and 1808.
        for (int wanted = wantedBytes / sizeof(float); wanted > 0; wanted -= device.buffer.Length)
        {
            var stretch = device.buffer.AsSpan(0, Math.Min(wanted, device.buffer.Length));
            device.Mixer.Mix(stretch);
            // SDL copies the data, so the buffer can be refilled at once.
            fixed (float* data = stretch) SDL_PutAudioStreamData(stream, (nint)data, stretch.Length * sizeof(float));
        }
    }
}
