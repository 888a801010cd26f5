namespace Quorel;

/// <summary>The column's texts use square brackets in their own way: what stands in them are no message tags.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class OwnBracketsAttribute : Attribute;
