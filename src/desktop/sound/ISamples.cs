namespace Quorel.Desktop;

/// <summary>What a voice reads: a clip's sound from its start on, in pairs of samples at the mixer's rate.</summary>
internal interface ISamples
{
    /// <summary>Whether the end leads back to the start, without a gap.</summary>
    bool Loop { set; }

    /// <summary>Whether all has been read.</summary>
    bool IsOver { get; }

    /// <summary>Fills the buffer from its start; it never waits for what isn't decoded yet.</summary>
    /// <returns>How many numbers were written.</returns>
    int Read(Span<float> pairs);
}
