namespace Quorel;

/// <summary>On a key: code asks for one key after the other, so the rows leave none out from 0 (or another start) on.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class DenseAttribute(int start = 0) : Attribute
{
    public int Start { get; } = start;
}
