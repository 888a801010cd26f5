namespace Quorel;

/// <summary>A land of the world map.</summary>
[SavedRecord]
public struct PlayerLandParameter
{
    /// <summary>It stands on the map.</summary>
    public bool mIsAppear;

    /// <summary>Where: x × 100 + z.</summary>
    public int mPointId;
}
