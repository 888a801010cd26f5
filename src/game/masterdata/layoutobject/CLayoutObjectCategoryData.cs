/*
 * Gives each kind of layout object its icon and, through mLayoutObjectTabCategory, the tab it
 * belongs to.
 */
namespace Quorel;

/// <summary>The kinds of layout objects.</summary>
public abstract class CLayoutObjectCategoryData : Table<CLayoutObjectCategoryData.SLayoutObjectCategoryData>
{
    public static TableRows<SLayoutObjectCategoryData> mLayoutObjectCategoryDataStructDic => Rows;

    /// <summary>
    /// The numbers run from 0 for DESK to 11 for FENCE; a kind put in between would shift those
    /// after it away from their rows.
    /// </summary>
    public enum LAYOUT_OBJ_CATEGORY
    {
        DESK,
        CHAIR,
        BED,
        SHELF,
        SMALL,
        WALL,
        OTHERS,
        FLOOR_CHIP,
        WALL_PAPER,
        FLOOR_PAPER,
        LANDMARK,
        FENCE,
        MAX,
    }

    public struct SLayoutObjectCategoryData
    {
        [Dense, Named] public int mLAYOUT_OBJ_CATEGORY;
        [EtcIcon] public string? mIconAtlasName;
        [RefersTo<CLayoutObjectTabCategoryData>] public int mLayoutObjectTabCategory;
    }
}
