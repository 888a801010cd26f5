namespace Quorel;

/// <summary>
/// The column holds values of an enumeration, MAX excepted; with <see cref="OrNoneAttribute"/> also negative ones for none.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public abstract class OneOfAttribute(Type values) : Attribute
{
    public Type Values { get; } = values;
}

/// <inheritdoc/>
public sealed class OneOfAttribute<TEnum>() : OneOfAttribute(typeof(TEnum)) where TEnum : struct, Enum;
