namespace Quorel;

/// <summary>Tells a touch which land it has met.</summary>
public sealed class WorldTouchedObjectData : Component
{
    public int mLandId { get; set; }
}
