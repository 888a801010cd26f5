/*
 * Decodes a sound clip once into 16-bit samples on a worker thread and plays it from memory. Of
 * hands out the decoded sound kept in the clip's MixerData, and Read makes a voice with its own
 * position over the shared array. A voice delivers nothing until the decoding has finished.
 */
namespace Quorel.Desktop;

/// <summary>A short clip, decoded once for all voices that play it; it stays with the clip.</summary>
internal sealed class WholeSound
{
    private readonly Task<short[]> decoding;

    private WholeSound(SoundClip clip) => decoding = Task.Run(() => Decode(clip));

    public static WholeSound Of(SoundClip clip)
    {
        if (clip.MixerData is WholeSound known) return known;
        var made = new WholeSound(clip);
        clip.MixerData = made;
        return made;
    }

    public ISamples Read(bool loop) => new Reading(decoding) { Loop = loop };

    private static short[] Decode(SoundClip clip)
    {
        try
        {
            using var decoder = new VorbisDecoder(clip.Data);
            var whole = new List<short>((int)(clip.Length * Mixer.Rate) * 2 + 2);
            var piece = new float[4096];
            // The count starts full only to enter the loop; a read that leaves the piece short,
            // even at 0, ends it.
            for (int count = piece.Length; count == piece.Length;)
            {
                count = decoder.Read(piece);
                // Without the clamp, a sample beyond 1 would not fit a short; 1 becomes 32767.
                foreach (float sample in piece.AsSpan(0, count)) whole.Add((short)(Math.Clamp(sample, -1, 1) * short.MaxValue));
            }
            return [.. whole];
        }
        catch (Exception fault) when (fault is not OutOfMemoryException)
        {
            // Damaged data fail in many ways; the sound then counts as none.
            Log.Error($"The sound {clip.Name} can't be played: {fault.Message}");
            return [];
        }
    }

    private sealed class Reading(Task<short[]> decoding) : ISamples
    {
        private int at;

        public bool Loop { private get; set; }

        public bool IsOver { get; private set; }

        public int Read(Span<float> pairs)
        {
            // Here 0 samples with IsOver still false mean "not yet", not the end.
            if (!decoding.IsCompleted) return 0;
            var whole = decoding.Result;
            int written = 0;
            while (written < pairs.Length)
            {
                if (at == whole.Length)
                {
                    // An empty sound is over even when looped, or this loop would never end. With
                    // 6 samples and room for 16, a looping voice writes 6, 6 and 4.
                    IsOver = !Loop || at == 0;
                    if (IsOver) break;
                    at = 0;
                }
                int count = Math.Min(pairs.Length - written, whole.Length - at);
                for (int i = 0; i < count; i++) pairs[written + i] = whole[at + i] / 32768f;
                written += count;
                at += count;
            }
            return written;
        }
    }
}
