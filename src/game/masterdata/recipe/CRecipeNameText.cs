/*
 * Pairs an id with a recipe's name; CRecipeData reaches it through mRecipeNameId, apart from the
 * reading, which has its own table.
 */
namespace Quorel;

/// <summary>The names of the shrine's recipes.</summary>
public abstract class CRecipeNameText : Table<CRecipeNameText.SRecipeNameText>
{
    public static TableRows<SRecipeNameText> mRecipeNameTextStructDic => Rows;

    public struct SRecipeNameText
    {
        public int mRECIPE_NAME_ID;
        public string? mRecipeName;
    }
}
