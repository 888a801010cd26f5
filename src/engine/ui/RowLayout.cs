namespace Quorel.Engine;

/// <summary>Puts the children side by side.</summary>
public sealed class RowLayout : LineLayout
{
    private protected override Vector2 Along => Vector2.UnitX;
}
