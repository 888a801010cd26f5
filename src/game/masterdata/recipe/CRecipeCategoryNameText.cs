/*
 * Pairs an id with the name of a kind of recipe; CRecipeCategoryData points here through
 * mRecipeCategoryNameId, so an id in use there must keep its row.
 */
namespace Quorel;

/// <summary>The names of the kinds of recipes.</summary>
public abstract class CRecipeCategoryNameText : Table<CRecipeCategoryNameText.SRecipeCategoryNameText>
{
    public static TableRows<SRecipeCategoryNameText> mRecipeCategoryNameTextStructDic => Rows;

    public struct SRecipeCategoryNameText
    {
        public int mRECIPE_CATEGORY_NAME_ID;
        public string? mRecipeCategoryName;
    }
}
