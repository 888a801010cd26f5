using System.Text;

namespace Quorel.Engine;

/// <summary>A file of the game's own, as bytes and as text. One of 0 bytes is an asset like any other.</summary>
public sealed class TextAsset(string name, byte[] bytes)
{
    private string? text;

    public string Name { get; } = name;

    public byte[] Bytes { get; } = bytes;

    public string Text => text ??= Encoding.UTF8.GetString(Bytes);
}
