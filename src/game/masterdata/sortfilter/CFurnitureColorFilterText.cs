/*
 * Holds the names of the colour filters, which rows of CFurnitureColorFilterCategoryData reach
 * through mTextId; a name may be null.
 */
namespace Quorel;

/// <summary>What the filters of furniture colours are called.</summary>
public abstract class CFurnitureColorFilterText : Table<CFurnitureColorFilterText.SFurnitureColorFilterText>
{
    public static TableRows<SFurnitureColorFilterText> mFurnitureColorFilterTextStructDic => Rows;

    public struct SFurnitureColorFilterText
    {
        public int mFURNITURE_COLOR_FILTER_TEXT_ID;
        public string? mFilterName;
    }
}
