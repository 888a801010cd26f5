namespace Quorel;

/// <summary>The column's cells must be filled: elsewhere an empty one means 0.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NotEmptyAttribute : Attribute;
