namespace Quorel;

/// <summary>How many the player owns of a piece of furniture in one colour.</summary>
[SavedRecord]
public struct PlayerFurnitureParameter
{
    public int mCount;

    /// <summary>Those that stand in a room or in the town.</summary>
    public int mPlaced;

    public long mTimeGetFirst;
    public long mTimeGetLast;
}
