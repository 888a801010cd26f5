/*
 * Keeps a recipe's six ingredient slots beside the ids that lead to its outcome, icon, name,
 * reading and description in other tables. The attributes limit what a column may hold taken
 * alone. Faults adds the rule that needs several columns at once, and leaves the judgement of the
 * slots to ItemSlots.
 */
namespace Quorel;

/// <summary>The shrine's recipes: what the player brings. What comes of it stands in <see cref="CRecipeSpiritData"/>.</summary>
public abstract class CRecipeData : Table<CRecipeData.SRecipeData>
{
    public static TableRows<SRecipeData> mRecipeDataStructDic => Rows;

    public struct SRecipeData : ICheckedRow
    {
        /// <summary>The first three belong to the shrine's tutorial.</summary>
        [Dense, Named(0, 1, 2)] public int mRECIPE_ID;

        /// <summary>The place in the picture book; none below 1.</summary>
        public int mCatalogNumber;

        [OneOf<CRecipeCategoryData.RECIPE_CATEGORY>] public int mRecipeCategory;
        [RefersTo<CRecipeSpiritData>] public int mRecipeSpiritId;
        /// <summary>
        /// Slots pair an item with an amount by the number at the end of their names. Only this
        /// first item lacks OrNone, so a recipe has to name at least one ingredient, while slots 2
        /// to 6 may stay unused.
        /// </summary>
        [RefersTo<CItemData>] public int mSourceItemId1;
        [Within(0)] public int mSourceItemNum1;
        [RefersTo<CItemData>, OrNone] public int mSourceItemId2;
        [Within(0)] public int mSourceItemNum2;
        [RefersTo<CItemData>, OrNone] public int mSourceItemId3;
        [Within(0)] public int mSourceItemNum3;
        [RefersTo<CItemData>, OrNone] public int mSourceItemId4;
        [Within(0)] public int mSourceItemNum4;
        [RefersTo<CItemData>, OrNone] public int mSourceItemId5;
        [Within(0)] public int mSourceItemNum5;
        [RefersTo<CItemData>, OrNone] public int mSourceItemId6;
        [Within(0)] public int mSourceItemNum6;
        [RefersTo<CRecipeResourceData>] public int mRecipeIconId;
        [RefersTo<CRecipeDescriptionText>] public int mRecipeDescriptionId;
        [RefersTo<CRecipeNameText>] public int mRecipeNameId;
        [RefersTo<CRecipeKanaText>] public int mRecipeKanaId;
        [Within(0)] public int mChapterId;
        [Within(0)] public int mChapterIdEn;

        /// <summary>
        /// Decides from this row alone, without looking into other tables. As an iterator it does
        /// nothing until the caller enumerates the result.
        /// </summary>
        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            bool isWhole = ItemSlots.AreWhole(
                (mSourceItemId1, mSourceItemNum1), (mSourceItemId2, mSourceItemNum2), (mSourceItemId3, mSourceItemNum3),
                (mSourceItemId4, mSourceItemNum4), (mSourceItemId5, mSourceItemNum5), (mSourceItemId6, mSourceItemNum6));
            // One fault stands for all six slots. It is filed under the first column whichever
            // slot is wrong, so the whole row has to be looked through.
            if (!isWhole) yield return (nameof(mSourceItemId1), ItemSlots.Fault);
        }
    }
}
