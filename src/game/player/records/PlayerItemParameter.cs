namespace Quorel;

/// <summary>How many of an item the player holds, and since when.</summary>
[SavedRecord]
public struct PlayerItemParameter
{
    public int mItemId;
    public int mCount;
    public long mTimeGetFirst;
    public long mTimeGetLast;
}
