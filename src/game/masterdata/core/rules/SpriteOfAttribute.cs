namespace Quorel;

/// <summary>
/// The column holds names of sprites in an atlas, or in one of several; with <see cref="OrNoneAttribute"/> also nothing.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public class SpriteOfAttribute(params string[] atlases) : Attribute
{
    public IReadOnlyList<string> Atlases { get; } = atlases;
}
