namespace Quorel;

/// <summary>The colours in which layout objects come.</summary>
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

        /// <summary>No colour: where one is chosen, the look that everything comes with.</summary>
        MAX,
    }

    public struct SLayoutObjectColorCategoryData
    {
        [Dense, Named] public int mLAYOUT_OBJ_COLOR_CATEGORY;
        [RefersTo<CLayoutObjectColorTagText>] public int mLayoutObjColorTagName;
    }
}
