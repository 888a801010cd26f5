namespace Quorel;

/// <summary>A list with several cells side by side in each line.</summary>
public sealed class UITableViewMultiController : UITableViewBase
{
    /// <summary>Cells in a line.</summary>
    public int mStages = 1;

    protected override int Stages => Math.Max(mStages, 1);

    /// <summary>Brings the line at the view's start, which in a new list is the chosen one, to the view's middle.</summary>
    public void SetPosSelectDataCenter()
    {
        ScrollPosition = Math.Min(ScrollPosition + (ViewSize - CellSize) / 2, 0);
        OnScrollChanged(default);
    }
}
