/*
 * Links each potato filter to an element, an icon and a name in CPotatoFilterText.
 */
namespace Quorel;

/// <summary>The filters of the potatoes that are offered to a spirit.</summary>
public abstract class CPotatoFilterCategoryData : Table<CPotatoFilterCategoryData.SPotatoFilterCategoryData>
{
    public static TableRows<SPotatoFilterCategoryData> mPotatoFilterCategoryDataStructDic => Rows;

    public enum POTATO_FILTER_CATEGORY
    {
        FIRE,
        WATER,
        WIND,
        LIGHT,
        DARK,
        MAX,
    }

    public struct SPotatoFilterCategoryData
    {
        [Dense, Named] public int mPOTATO_FILTER_CATEGORY;
        /// <summary>
        /// Not the same number as the key: FIRE is 0 as a filter but 1 as an ELEMENT, where NORMAL
        /// comes first.
        /// </summary>
        [OneOf<CElementData.ELEMENT>, OrNone] public int mElement;
        [EtcIcon, OrNone] public string? mAtlasName;
        [RefersTo<CPotatoFilterText>] public int mTextId;
    }
}
