namespace Quorel;

/// <summary>The column holds keys of another table; with <see cref="OrNoneAttribute"/> also negative numbers for none.</summary>
[AttributeUsage(AttributeTargets.Field)]
public abstract class RefersToAttribute(Type table) : Attribute
{
    public Type Table { get; } = table;
}

/// <inheritdoc/>
public sealed class RefersToAttribute<TTable>() : RefersToAttribute(typeof(TTable));
