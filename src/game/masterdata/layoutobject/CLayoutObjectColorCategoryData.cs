namespace Quorel;

/// <summary></summary>
public abstract class CLayoutObjectColorCategoryData : Table<CLayoutObjectColorCategoryData.SLayoutObjectColorCategoryData>
{
    public static TableRows<SLayoutObjectColorCategoryData> mLayoutObjectColorCategoryDataStructDic => Rows;

    public enum LAYOUT_OBJ_COLOR_CATEGORY
    {
        WHITE,
        BLACK,
        GRAY,
        RED,
        BLUE,
        GREEN,
        YELLOW,
        ORANGE,
        BROWN,
        MAX,
    }

    public struct SLayoutObjectColorCategoryData
    {
        public int mLAYOUT_OBJ_COLOR_CATEGORY;
        [RefersTo<CLayoutObjectColorTagText>] public int mLayoutObjColorTagName;
    }
}
