namespace Quorel;

/// <summary>
/// The column holds paths of assets of one kind, as <see cref="Assets.Load"/> takes them; with
/// <see cref="OrNoneAttribute"/> also nothing.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public abstract class AssetAttribute(Type kind) : Attribute
{
    public Type Kind { get; } = kind;

    /// <summary>What code puts before the column's text to get the path.</summary>
    public string Folder { get; init; } = "";

    /// <summary>Whether each language has an asset of its own, which <see cref="BinaryDataSetter"/> tells apart.</summary>
    public bool IsTranslated { get; init; }
}

/// <inheritdoc/>
public sealed class AssetAttribute<TAsset>() : AssetAttribute(typeof(TAsset)) where TAsset : class;
