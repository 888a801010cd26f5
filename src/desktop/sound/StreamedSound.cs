namespace Quorel.Desktop;

/// <summary>A long clip, decoded a second ahead of the voice that plays it, beside the mixer's own thread.</summary>
internal sealed class StreamedSound(SoundClip clip, bool loop) : ISamples, IThreadPoolWorkItem
{
    private readonly float[] ring = new float[Mixer.Rate * 2];
    private VorbisDecoder? decoder;
    private long read, written;

    /// <summary>Where in the ring's count the latest round begins.</summary>
    private long seam;

    private volatile bool loops = loop, isDecoded;
    private int isAtWork;

    public bool Loop { set => loops = value; }

    public bool IsOver => read == End && (isDecoded || EndsAtSeam);

    /// <summary>Whether the loop was switched off when the next round was decoded already.</summary>
    private bool EndsAtSeam => !loops && read <= Volatile.Read(ref seam) && seam > 0;

    private long End => EndsAtSeam ? seam : Volatile.Read(ref written);

    private int Room => ring.Length - (int)(written - Volatile.Read(ref read));

    public int Read(Span<float> pairs)
    {
        int count = (int)Math.Min(pairs.Length, End - read);
        for (int i = 0; i < count; i++) pairs[i] = ring[(read + i) % ring.Length];
        Volatile.Write(ref read, read + count);
        bool isHalfEmpty = Volatile.Read(ref written) - read < ring.Length / 2;
        if (isHalfEmpty && !isDecoded && Interlocked.Exchange(ref isAtWork, 1) == 0)
        {
            ThreadPool.UnsafeQueueUserWorkItem(this, preferLocal: false);
        }
        return count;
    }

    /// <summary>Fills what the voice has left free in the ring.</summary>
    void IThreadPoolWorkItem.Execute()
    {
        try
        {
            decoder ??= new VorbisDecoder(clip.Data);
            while (!isDecoded && Room > 0) Decode();
        }
        catch (Exception fault) when (fault is not OutOfMemoryException)
        {
            // Damaged data fail in many ways; the music then ends here.
            Log.Error($"The music {clip.Name} can't be played: {fault.Message}");
            isDecoded = true;
        }
        Volatile.Write(ref isAtWork, 0);
    }

    private void Decode()
    {
        int start = (int)(written % ring.Length);
        var free = ring.AsSpan(start, Math.Min(Room, ring.Length - start));
        int count = decoder!.Read(free);
        Volatile.Write(ref written, written + count);
        if (count == free.Length) return;
        if (loops && written > 0)
        {
            decoder.Rewind();
            Volatile.Write(ref seam, written);
        }
        else
        {
            isDecoded = true;
        }
    }
}
