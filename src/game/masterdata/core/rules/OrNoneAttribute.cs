namespace Quorel;

/// <summary>The column may name nothing: by a negative number, or by null or the empty text.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class OrNoneAttribute : Attribute;
