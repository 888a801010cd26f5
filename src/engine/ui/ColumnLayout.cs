namespace Quorel.Engine;

/// <summary>Puts the children one below the other.</summary>
public sealed class ColumnLayout : LineLayout
{
    private protected override Vector2 Along => Vector2.UnitY;
}
