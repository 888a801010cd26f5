namespace Quorel;

/// <summary>The grounds on which friend cards are printed. A new player has the first.</summary>
public abstract class CFriendSkinResourceData : Table<CFriendSkinResourceData.SFriendSkinResourceData>
{
    public static TableRows<SFriendSkinResourceData> mFriendSkinResourceDataStructDic => Rows;

    public struct SFriendSkinResourceData
    {
        /// <summary>Also the row's place in the file.</summary>
        [Dense] public int mSKIN_RESOURCE_ID;

        [SpriteOf("UI/Atlas/UI_FriendCardSkin_Atlas_01", "UI/Atlas/UI_FriendCardSkin_Atlas_02")] public string? mAtlasName;
        [RefersTo<CFriendSkinNameText>] public int mSkinName;
    }
}
