namespace Quorel.Borrowed;

/// <summary>What the friend menu shares with the player's record.</summary>
public static class FriendUIUtility
{
    /// <summary>Where the friend menu goes on after a visit.</summary>
    public struct ReplayFriendInfo
    {
        public int mFriendMenuState;
        public int mOpenedList;
        public int mSelectedPageNo;
        public int mSelectedSortIndex;
        public bool mIsDownSort;
    }
}
