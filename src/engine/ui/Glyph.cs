namespace Quorel.Engine;

/// <summary>A letter's shape in a typeface, whatever its size.</summary>
/// <param name="face">None for marks that aren't drawn.</param>
/// <param name="advance">Width as a part of the letter size.</param>
internal sealed class Glyph(FontFace? face, ushort id, float advance)
{
    public FontFace? Face { get; } = face;

    public ushort Id { get; } = id;

    public float Advance { get; } = advance;

    /// <summary>Drawn in the middle of the line's height, wherever the typeface has it.</summary>
    public bool IsCentred { get; init; }
}
