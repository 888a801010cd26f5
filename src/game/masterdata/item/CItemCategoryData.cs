/*
 * Sorts items into categories and gives each category an icon, a name and a shop tab. CItemData
 * rows carry the category's number, and rules elsewhere, such as those for growth and for
 * tutorials, go by it. The row's check holds name and tab to what the picture book expects.
 */
using static Quorel.CItemTabCategoryData;

namespace Quorel;

/// <summary>The kinds of items: their icons, and the shop's tabs under which they lie.</summary>
public abstract class CItemCategoryData : Table<CItemCategoryData.SItemCategoryData>
{
    public static TableRows<SItemCategoryData> mItemCategoryDataStructDic => Rows;

    /// <summary>
    /// The order counts: CItemData takes everything from BUD to JEWEL for something that grows, and
    /// the check below puts everything from CHARGE_HEAL on under OTHERS.
    /// </summary>
    public enum ITEM_CATEGORY
    {
        WOOD,
        STONE,
        FLOAT,
        MEAT,
        SEAFOOD,
        VEGETABLE,

        /// <summary>Presents for villagers.</summary>
        TREASURE,

        /// <summary>What the farm grows into a <see cref="POTATO"/>.</summary>
        BUD,

        /// <summary>What the mine grows into a <see cref="JEWEL"/>.</summary>
        SEED,

        /// <summary>Food for spirits.</summary>
        POTATO,
        JEWEL,
        CHARGE_HEAL,
        CHARGE_TIME,
        EVENT_ITEM,
        WORLD_CHENGE,
        FANG,
        RACER,
        CAPACITY,
        SPECIAL_LAND_OPEN,
        MAX,
    }

    public struct SItemCategoryData : ICheckedRow
    {
        [Named] public int mITEM_CATEGORY;
        [EtcIcon] public string? mAtlasName;
        [RefersTo<CItemCategoryNameText>] public int mItemCategoryNameId;
        [OneOf<ITEM_TAB_CATEGORY>] public int mItemTabCategory;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            if (mItemCategoryNameId != mITEM_CATEGORY)
                yield return (nameof(mItemCategoryNameId), "the picture book takes the category itself as its name");
            // Null leaves the tab free, as for WOOD up to TREASURE. A POTATO, though food, must
            // lie under HARVEST.
            ITEM_TAB_CATEGORY? wanted = (ITEM_CATEGORY)mITEM_CATEGORY switch
            {
                ITEM_CATEGORY.BUD or ITEM_CATEGORY.POTATO => ITEM_TAB_CATEGORY.HARVEST,
                ITEM_CATEGORY.SEED or ITEM_CATEGORY.JEWEL => ITEM_TAB_CATEGORY.MINING,
                >= ITEM_CATEGORY.CHARGE_HEAL => ITEM_TAB_CATEGORY.OTHERS,
                _ => null,
            };
            if (wanted is { } tab && mItemTabCategory != (int)tab)
                yield return (nameof(mItemTabCategory), $"the picture book wants {tab} for it");
        }
    }
}
