using OggVorbisEncoder;

namespace Quorel.Content;

/// <summary>Writes sound as Ogg Vorbis, sample for sample as long as it was given, so that a loop closes without a gap.</summary>
public static class OggFile
{
    public const int Rate = 44100;

    /// <summary>At this quality the encoder's tables are right for one and for two channels; at many others they aren't.</summary>
    private const float Quality = 0.5f;

    private const int Chunk = 1024;

    /// <summary>The encoder never gives back the first half of its first block.</summary>
    private const int Lead = 1024;

    /// <summary>
    /// The last samples are coded in long blocks only: some players never come to an end where a short one closes the stream.
    /// </summary>
    private const int CalmEnd = 4096;

    /// <param name="loops">What lies before the first and behind the last sample is the sound itself, not silence.</param>
    public static byte[] Encode(float[][] channels, bool loops)
    {
        // Attacks need short blocks; a sound that doesn't loop gets silence for its calm end.
        int length = channels[0].Length + (loops ? 0 : CalmEnd);
        var info = VorbisInfo.InitVariableBitRate(channels.Length, Rate, Quality);
        var file = new MemoryStream();
        var stream = new OggStream(1);
        stream.PacketIn(HeaderPacketBuilder.BuildInfoPacket(info));
        stream.PacketIn(HeaderPacketBuilder.BuildCommentsPacket(new Comments()));
        stream.PacketIn(HeaderPacketBuilder.BuildBooksPacket(info));
        WritePages(stream, file, true);

        var encoder = ProcessingState.Create(info);
        var chunk = channels.Select(_ => new float[Chunk]).ToArray();
        // Players count samples from the end of the first page; some count wrong if a short block follows a long one there.
        bool counts = false;
        for (int position = -Lead; ; position += Chunk)
        {
            for (int c = 0; c < channels.Length; c++) Copy(channels[c], position, chunk[c], loops);
            if (position + Chunk > length - CalmEnd) KeepLongBlocks(info);
            encoder.WriteData(chunk, Chunk);
            while (encoder.PacketOut(out OggPacket packet))
            {
                bool last = packet.GranulePosition >= length;
                stream.PacketIn(last ? new OggPacket(packet.PacketData, true, length, packet.PacketNumber) : packet);
                bool endsFirstPage = !counts && packet.GranulePosition > 0 && !ShortFollowsLong(packet);
                counts |= endsFirstPage;
                WritePages(stream, file, last || endsFirstPage);
                if (last) return file.ToArray();
            }
        }
    }

    private static void Copy(float[] sound, int position, float[] chunk, bool loops)
    {
        for (int i = 0; i < chunk.Length; i++)
        {
            int at = position + i;
            if (loops) at = (at % sound.Length + sound.Length) % sound.Length;
            chunk[i] = at >= 0 && at < sound.Length ? sound[at] : 0;
        }
    }

    /// <summary>A packet's second bit says whether it is long, the fourth whether the next one is.</summary>
    private static bool ShortFollowsLong(OggPacket packet) => (packet.PacketData[0] & 0b1010) == 0b0010;

    private static void KeepLongBlocks(VorbisInfo info)
    {
        Array.Fill(info.CodecSetup.PsyGlobalParam.PreEchoThreshold, float.MaxValue);
        Array.Fill(info.CodecSetup.PsyGlobalParam.PostEchoThreshold, float.MinValue);
    }

    private static void WritePages(OggStream stream, Stream file, bool flush)
    {
        while (stream.PageOut(out OggPage page, flush))
        {
            file.Write(page.Header);
            file.Write(page.Body);
        }
    }
}
