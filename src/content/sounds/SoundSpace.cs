namespace Quorel.Content;

/// <summary>What surrounds a sound: a room and an echo. In a loop both ring on from its end into its start.</summary>
public sealed class SoundSpace
{
    /// <summary>Below this share of the peak a sound has ended.</summary>
    private const float Silence = 0.0005f;

    private const int LastFade = 220;
    private const int Block = 256;

    /// <summary>The share of the room in the sound, and the seconds that it rings.</summary>
    public (double Share, double Time) Room { get; set; }

    /// <summary>Seconds between repeats, and the share that each repeat keeps.</summary>
    public (double Time, double Share) Echo { get; set; }

    /// <summary>Takes the word that begins a line, if it is about the space.</summary>
    public bool Reads(string word, SoundLine line)
    {
        if (word == "room") Room = (line.Share(), line.HasMore ? line.Seconds() : 1);
        else if (word == "echo") Echo = (line.Seconds(), line.Share(1, 90));
        else return false;
        return true;
    }

    /// <summary>The sound in its space, without what no speaker should get: a constant part, or silence at the end.</summary>
    public float[][] Around(float[][] dry, bool loops)
    {
        int tail = (int)(TailSeconds() * OggFile.Rate);
        var wet = dry.Select((channel, ear) => Around(channel, ear, loops, tail)).ToArray();
        return loops ? wet : Trim(wet);
    }

    private double TailSeconds()
    {
        double echo = Echo.Share > 0 ? Echo.Time * Math.Log(0.001) / Math.Log(Echo.Share) : 0;
        return 0.1 + echo + (Room.Share > 0 ? Room.Time : 0);
    }

    private float[] Around(float[] dry, int ear, bool loops, int tail)
    {
        // A loop is heard from where it has already rung for a while.
        var sound = new float[dry.Length + tail];
        int lead = loops ? tail : 0;
        for (int i = 0; i < sound.Length; i++)
        {
            int from = i - lead;
            if (loops && from < 0) from = dry.Length - 1 - (-from - 1) % dry.Length;
            if (from < dry.Length) sound[i] = dry[from];
        }
        if (Echo.Share > 0) AddEcho(sound);
        if (Room.Share > 0) AddRoom(sound, ear);

        var floor = new SweptFilter(FilterKind.High, 0.7);
        floor.Tune(28);
        foreach (ref float value in sound.AsSpan()) value = (float)floor.Next(value);
        return sound[lead..];
    }

    private void AddEcho(float[] sound)
    {
        int delay = Math.Max(1, (int)(Echo.Time * OggFile.Rate));
        for (int i = delay; i < sound.Length; i++) sound[i] += sound[i - delay] * (float)Echo.Share;
    }

    private void AddRoom(float[] sound, int ear)
    {
        var room = new Reverb(Math.Max(0.1, Room.Time), ear);
        Span<float> answer = stackalloc float[Block];
        for (int start = 0; start < sound.Length; start += Block)
        {
            var block = sound.AsSpan(start, Math.Min(Block, sound.Length - start));
            room.Answer(block, answer[..block.Length]);
            for (int i = 0; i < block.Length; i++) block[i] += answer[i] * (float)Room.Share;
        }
    }

    private static float[][] Trim(float[][] sound)
    {
        float least = Silence * sound.Max(channel => channel.Max(Math.Abs));
        int length = Math.Max(LastFade, 1 + sound.Max(channel => Array.FindLastIndex(channel, value => Math.Abs(value) > least)));
        foreach (float[] channel in sound)
            for (int i = 0; i < LastFade; i++) channel[length - 1 - i] *= (float)i / LastFade;
        return [.. sound.Select(channel => channel[..length])];
    }
}
