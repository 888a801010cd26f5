using NVorbis;

namespace Quorel.Desktop;

/// <summary>Decodes a clip, piece by piece, into pairs of samples (left, right) at the mixer's rate.</summary>
internal sealed class VorbisDecoder : IDisposable
{
    private readonly VorbisReader reader;
    private readonly float[] raw = new float[4096];
    private readonly float step;
    private Vector2 before, after;
    private float between = 2;
    private int at, end;

    public VorbisDecoder(byte[] data)
    {
        reader = new VorbisReader(new MemoryStream(data, writable: false), closeOnDispose: true);
        step = (float)reader.SampleRate / Mixer.Rate;
    }

    /// <summary>Fills a buffer with pairs of samples.</summary>
    /// <returns>How many numbers were written: fewer than asked for only at the end of the clip.</returns>
    public int Read(Span<float> pairs)
    {
        for (int i = 0; i < pairs.Length; i += 2)
        {
            while (between > 1)
            {
                if (!Next()) return i;
                between--;
            }
            var sample = Vector2.Lerp(before, after, between);
            (pairs[i], pairs[i + 1]) = (sample.X, sample.Y);
            between += step;
        }
        return pairs.Length;
    }

    /// <summary>Goes on from the clip's start without a gap.</summary>
    public void Rewind() => reader.SamplePosition = 0;

    public void Dispose() => reader.Dispose();

    private bool Next()
    {
        if (at == end)
        {
            int whole = raw.Length / reader.Channels * reader.Channels;
            (at, end) = (0, reader.ReadSamples(raw.AsSpan(0, whole)));
            if (end == 0) return false;
        }
        before = after;
        after = new(raw[at], raw[reader.Channels > 1 ? at + 1 : at]);
        at += reader.Channels;
        return true;
    }
}
