namespace Quorel;

/// <summary></summary>
public abstract class CItemDefine : Table<CItemDefine.SItemDefine>
{
    public static TableRows<SItemDefine> mItemDefineStructDic => Rows;

    public enum ITEM_ENUM
    {
        REDUCTION_MID,
        EGG_SHELL,
        SPECIAL_KEY,
        TUTORIAL_FARM_001,
        TUTORIAL_MINE_001,
        MAX,
    }

    public struct SItemDefine
    {
        public int mITEM_ENUM;
        [RefersTo<CItemData>] public int mItemId;
    }
}
