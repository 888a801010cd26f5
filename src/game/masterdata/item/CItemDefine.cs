using static Quorel.CItemCategoryData;

namespace Quorel;

/// <summary>The items that rules of the game name.</summary>
public abstract class CItemDefine : Table<CItemDefine.SItemDefine>
{
    public static TableRows<SItemDefine> mItemDefineStructDic => Rows;

    public enum ITEM_ENUM
    {
        /// <summary>Takes half an hour off whatever is being built or grown.</summary>
        REDUCTION_MID,

        /// <summary>Moves a land on the world map.</summary>
        EGG_SHELL,

        /// <summary>Opens the field of an event outside its hours.</summary>
        SPECIAL_KEY,

        // What the tutorials of farm and mine give for a start.
        TUTORIAL_FARM_001,
        TUTORIAL_MINE_001,
        MAX,
    }

    public struct SItemDefine : ICheckedRow
    {
        [Named] public int mITEM_ENUM;
        [RefersTo<CItemData>] public int mItemId;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            if (!tables.Rows<CItemData.SItemData>().TryGetValue(mItemId, out var item)) yield break;
            ITEM_CATEGORY? wanted = (ITEM_ENUM)mITEM_ENUM switch
            {
                ITEM_ENUM.TUTORIAL_FARM_001 => ITEM_CATEGORY.BUD,
                ITEM_ENUM.TUTORIAL_MINE_001 => ITEM_CATEGORY.SEED,
                _ => null,
            };
            if (wanted is { } category && item.mItemCategory != (int)category)
                yield return (nameof(mItemId), $"the tutorial plants it, so it must be a {category}");
        }
    }
}
