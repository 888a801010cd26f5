namespace Quorel;

/// <summary></summary>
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
        MAX,
    }

    public struct SLayoutObjectTabCategoryData
    {
        public int mLAYOUT_OBJ_TAB_CATEGORY;
        public string? mIconAtlasName;
        [RefersTo<CLayoutObjectTabNameText>] public int mLayoutObjectTabNameId;
    }
}
