namespace Quorel;

/// <summary>The column's numbers lie between two bounds, which belong to them.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class WithinAttribute(double least, double most = double.PositiveInfinity) : Attribute
{
    public double Least { get; } = least;

    public double Most { get; } = most;
}
