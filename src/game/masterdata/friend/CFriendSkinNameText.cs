namespace Quorel;

/// <summary>The names of the grounds for friend cards.</summary>
public abstract class CFriendSkinNameText : Table<CFriendSkinNameText.SFriendSkinNameText>
{
    public static TableRows<SFriendSkinNameText> mFriendSkinNameTextStructDic => Rows;

    public struct SFriendSkinNameText
    {
        public int mSKIN_NAME_ID;
        public string? mSkinName;
    }
}
