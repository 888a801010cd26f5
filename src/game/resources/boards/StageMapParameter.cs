namespace Quorel;

/// <summary>Size and ground of a board.</summary>
[SavedRecord]
public sealed class StageMapParameter
{
    public int mWidth = 1;
    public int mDepth = 1;

    /// <summary>A row of CFieldBgResourceData: a thousand times the model, and its variant.</summary>
    public int mGroundId = -1;

    public int mGroundModelId = -1;
    public int mGroundEventId = -1;
}
