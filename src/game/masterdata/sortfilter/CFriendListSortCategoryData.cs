/*
 * Ties each order of the friend lists to its name, which mTextId finds in CFriendListSortText.
 */
namespace Quorel;

/// <summary>The orders of the friend lists.</summary>
public abstract class CFriendListSortCategoryData : Table<CFriendListSortCategoryData.SFriendListSortCategoryData>
{
    public static TableRows<SFriendListSortCategoryData> mFriendListSortCategoryDataStructDic => Rows;

    /// <summary>
    /// Counted from 0 and used as row keys, so a member put in the middle renumbers those after it.
    /// </summary>
    public enum FRIENDLIST_SORT_CATEGORY
    {
        LOGIN,
        NAME,
        LEVEL,
        LOVEPOINT,
        MAX,
    }

    public struct SFriendListSortCategoryData
    {
        [Dense, Named] public int mFRIENDLIST_SORT_CATEGORY;
        [RefersTo<CFriendListSortText>] public int mTextId;
    }
}
