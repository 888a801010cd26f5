namespace Quorel;

/// <summary></summary>
public abstract class CFriendSkinResourceData : Table<CFriendSkinResourceData.SFriendSkinResourceData>
{
    public static TableRows<SFriendSkinResourceData> mFriendSkinResourceDataStructDic => Rows;

    public struct SFriendSkinResourceData
    {
        public int mSKIN_RESOURCE_ID;
        public string? mAtlasName;
        public int mSkinName;
    }
}
