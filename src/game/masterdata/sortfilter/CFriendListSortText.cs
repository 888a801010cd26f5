namespace Quorel;

/// <summary>What the orders of the friend lists are called.</summary>
public abstract class CFriendListSortText : Table<CFriendListSortText.SFriendListSortText>
{
    public static TableRows<SFriendListSortText> mFriendListSortTextStructDic => Rows;

    public struct SFriendListSortText
    {
        public int mFRIENDLIST_SORT_TEXT_ID;
        public string? mSortName;
    }
}
