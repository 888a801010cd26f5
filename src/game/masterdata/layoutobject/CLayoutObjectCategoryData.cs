namespace Quorel;

/// <summary></summary>
public abstract class CLayoutObjectCategoryData : Table<CLayoutObjectCategoryData.SLayoutObjectCategoryData>
{
    public static TableRows<SLayoutObjectCategoryData> mLayoutObjectCategoryDataStructDic => Rows;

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
        public int mLAYOUT_OBJ_CATEGORY;
        public string? mIconAtlasName;
        public int mLayoutObjectTabCategory;
    }
}
