namespace Quorel;

/// <summary>Where the friend menu goes on after a visit.</summary>
public struct ReplayFriendInfo
{
    public int mFriendMenuState;
    public int mOpenedList;
    public int mSelectedPageNo;
    public int mSelectedSortIndex;
    public bool mIsDownSort;
}
