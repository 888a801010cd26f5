/*
 * Gives shown children cells of one size, replacing their own sizes. Measuring and placing both
 * take the column count from ColumnsIn, so equal widths give equal rows. Count reads the active
 * children itself, not the shown list.
 */
namespace Quorel.Engine;

/// <summary>Puts the children into equal cells, row by row.</summary>
public sealed class GridLayout : Layout
{
    public Vector2 CellSize = new(100);
    public Vector2 Spacing;

    /// <summary>Cells in a row; 0 takes as many as fit.</summary>
    public int Columns;

    /// <summary>Begin with the lowest row.</summary>
    public bool FromBottom;

    /// <summary>Number of cells in use.</summary>
    public int Count
    {
        get
        {
            int count = 0;
            var children = Object.Children;
            for (int i = 0; i < children.Count; i++)
            {
                if (children[i].IsActive) count++;
            }
            return count;
        }
    }

    private protected override Vector2 MeasureShown(float width)
    {
        int columns = ColumnsIn(width);
        if (shown.Count == 0) return Vector2.Zero;
        // Rows are rounded up: 7 children in 3 columns need (7 + 2) / 3 = 3.
        var cells = new Vector2(Math.Min(columns, shown.Count), (shown.Count + columns - 1) / columns);
        return cells * (CellSize + Spacing) - Spacing;
    }

    private protected override void Place(Vector2 start)
    {
        int columns = ColumnsIn(Object.AddRect().Size.X - PaddingSize.X);
        int lastRow = (shown.Count - 1) / columns;
        for (int i = 0; i < shown.Count; i++)
        {
            // From the bottom, those 7 children start in row 2, and the seventh stands alone in
            // row 0.
            int row = FromBottom ? lastRow - i / columns : i / columns;
            if (shown[i].AddRect() is var rect && rect.Size != CellSize) rect.Size = CellSize;
            Move(shown[i], start + new Vector2(i % columns, row) * (CellSize + Spacing));
        }
    }

    private int ColumnsIn(float width)
    {
        if (Columns > 0) return Columns;
        // The last column needs no gap, so one is added to the width: (320 + 10 + 0.01) / 110
        // gives 3 columns.
        float fitting = (width + Spacing.X + 0.01f) / Math.Max(CellSize.X + Spacing.X, 0.01f);
        // Capped before the cast, since an unlimited width is infinite and fits no int.
        return Math.Clamp((int)Math.Min(fitting, 10_000), 1, Math.Max(1, shown.Count));
    }
}
