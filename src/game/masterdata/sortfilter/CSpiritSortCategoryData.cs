/*
 * Describes each order of spirits by a name in CSpiritSortText and by whether lists, the picture
 * book or both offer it.
 */
namespace Quorel;

/// <summary>The orders of spirit lists and of the spirit picture book.</summary>
public abstract class CSpiritSortCategoryData : Table<CSpiritSortCategoryData.SSpiritSortCategoryData>
{
    public static TableRows<SSpiritSortCategoryData> mSpiritSortCategoryDataStructDic => Rows;

    /// <summary>
    /// Row keys from 0 for DEFAULT to 11 for NAME; an order added before NAME changes its key, and
    /// the row must follow.
    /// </summary>
    public enum SPIRIT_SORT_CATEGORY
    {
        DEFAULT,
        CATALOG,
        APPEAR,
        LEVEL,
        EVOLUTION_LEVEL,
        SKILL_LEVEL,
        COST,
        HP,
        ATK_POWER,
        DEF_POWER,
        ELEMENT_POWER,
        NAME,
        MAX,
    }

    public struct SSpiritSortCategoryData
    {
        [Dense, Named] public int mSPIRIT_SORT_CATEGORY;
        public bool mFlagList;
        public bool mFlagCatalog;
        [RefersTo<CSpiritSortText>] public int mTextId;
    }
}
