namespace Quorel;

/// <summary>The column holds names of sprites in an atlas; with <see cref="OrNoneAttribute"/> also nothing.</summary>
[AttributeUsage(AttributeTargets.Field)]
public class SpriteOfAttribute(string atlas) : Attribute
{
    public string Atlas { get; } = atlas;
}
