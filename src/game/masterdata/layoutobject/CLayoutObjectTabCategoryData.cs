/*
 * Lists the tabs by the numbers of LAYOUT_OBJ_TAB_CATEGORY, each with an icon and a name from
 * CLayoutObjectTabNameText.
 */
namespace Quorel;

/// <summary>The tabs of furniture lists. The last one shows everything.</summary>
public abstract class CLayoutObjectTabCategoryData : Table<CLayoutObjectTabCategoryData.SLayoutObjectTabCategoryData>
{
    public static TableRows<SLayoutObjectTabCategoryData> mLayoutObjectTabCategoryDataStructDic => Rows;

    public enum LAYOUT_OBJ_TAB_CATEGORY
    {
        FLOOR_WALL,
        FURNITURE,
        LAG,
        FENCE,
        ALL,
        /// <summary>
        /// Stands at 5, the number of tabs, only as long as it comes last and the values count up
        /// from 0.
        /// </summary>
        MAX,
    }

    public struct SLayoutObjectTabCategoryData
    {
        [Dense, Named] public int mLAYOUT_OBJ_TAB_CATEGORY;
        [EtcIcon] public string? mIconAtlasName;
        [RefersTo<CLayoutObjectTabNameText>] public int mLayoutObjectTabNameId;
    }
}
