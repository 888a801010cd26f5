namespace Quorel;

/// <summary>A list with several cells side by side in each line.</summary>
public sealed class UITableViewMultiController : UITableViewBase
{
    /// <summary>Cells in a line.</summary>
    public int mStages = 1;

    protected override int Stages => Math.Max(mStages, 1);
}
