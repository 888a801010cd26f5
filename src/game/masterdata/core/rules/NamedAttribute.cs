namespace Quorel;

/// <summary>
/// On a key: code asks for these rows by number, so they must be there. Without numbers: one row for each member of the
/// table's enumeration, MAX excepted.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public class NamedAttribute(params int[] keys) : Attribute
{
    public IReadOnlyList<int> Keys { get; } = keys;
}
