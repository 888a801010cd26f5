namespace Quorel.Engine;

/// <summary>A sound as Ogg Vorbis data; who plays it decodes it.</summary>
public sealed class SoundClip(string name, byte[] data, float length)
{
    public string Name { get; } = name;

    public byte[] Data { get; } = data;

    /// <summary>Seconds.</summary>
    public float Length { get; } = length;

    /// <summary>What the mixer keeps for this clip.</summary>
    public object? MixerData { get; set; }
}
