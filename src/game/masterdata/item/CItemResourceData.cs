/*
 * Gives the icons of items ids of their own, which CItemData refers to through mItemIconId, so an
 * item's number and its icon's number need not agree.
 */
namespace Quorel;

/// <summary>The items' icons.</summary>
public abstract class CItemResourceData : Table<CItemResourceData.SItemResourceData>
{
    public static TableRows<SItemResourceData> mItemResourceDataStructDic => Rows;

    public struct SItemResourceData
    {
        public int mITEM_ICON_ID;
        /// <summary>
        /// The value names a sprite, and these are the atlases that may hold it; an icon in a new
        /// atlas needs that atlas in this list.
        /// </summary>
        [SpriteOf(
            "UI/Atlas/UI_Icon_Item_Atlas_001", "UI/Atlas/UI_Icon_Item_Atlas_002", "UI/Atlas/UI_Icon_Item_Atlas_003",
            "UI/Atlas/UI_Icon_Item_Atlas_101", "UI/Atlas/UI_Icon_Item_Atlas_102", "UI/Atlas/UI_Icon_Item_Atlas_103",
            "UI/Atlas/UI_Icon_Item_Atlas_201", "UI/Atlas/UI_Icon_Item_Atlas_202", "UI/Atlas/UI_Icon_Item_Atlas_301",
            "UI/Atlas/UI_Icon_Item_Atlas_302", "UI/Atlas/UI_Icon_Item_Atlas_401", "UI/Atlas/UI_Icon_Item_Atlas_501",
            "UI/Atlas/UI_Icon_Item_Atlas_601", "UI/Atlas/UI_Icon_Item_Atlas_602", "UI/Atlas/UI_Icon_Item_Atlas_603",
            "UI/Atlas/UI_Icon_Item_Atlas_604")]
        public string? mAtlasName;
    }
}
