/*
 * Describes what the lottery can give and how likely each prize is. The kind in mPrizeKind decides
 * which of the other columns count: the item columns, the furniture columns, or none of them where
 * any ordinary item of a kind will do. Faults follows the same split, and looks into the tables of
 * balls, furniture and items to make sure that a prize can be given.
 */
using static Quorel.CCommonCategoryObjectData;
using static Quorel.CItemCategoryData;
using static Quorel.CItemData;
using static Quorel.CLayoutObjectData;
using static Quorel.CLotteryBallData;

namespace Quorel;

/// <summary>The lottery's prizes, the best first: the first two have sounds of their own.</summary>
public abstract class CLotteryPrizeList : Table<CLotteryPrizeList.SLotteryPrizeList>
{
    public static TableRows<SLotteryPrizeList> mLotteryPrizeListStructDic => Rows;

    public struct SLotteryPrizeList : ICheckedRow
    {
        [Dense] public int mPrizeID;
        [RefersTo<CLotteryBallData>] public int mBallID;

        /// <summary>The prize's share of the draw: its weight among all the others.</summary>
        [Within(0)] public int mRate;

        /// <summary>None keeps the prize out of the window that lists them.</summary>
        [OneOf<CATEGORY_OBJECT>, OrNone] public int mPrizeKind;

        // An item, or one of two by their weights.
        [Gives<CItemData>, OrNone] public int mPrizeItemID1;
        [Within(0)] public int mNum1;
        [Within(0)] public int mPrizeItemRate1;
        [Gives<CItemData>, OrNone] public int mPrizeItemID2;
        [Within(0)] public int mNum2;
        [Within(0)] public int mPrizeItemRate2;

        // A piece of furniture, or any of a series.
        [Gives<CLayoutObjectData>, OrNone] public int mPrizeLayOutObjID;
        [RefersTo<CLayoutObjectSeriesData>, OrNone] public int mPrizeLayOutObjSeriesID;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            // A lambda in a struct can't use the struct's own fields, so the series is copied for
            // the search below.
            int series = mPrizeLayOutObjSeriesID;
            var kind = (CATEGORY_OBJECT)mPrizeKind;
            // Looks up the prize's own number, not mBallID, so a new prize needs a ball with the
            // same key as well.
            if (!tables.Rows<SLotteryBallData>().ContainsKey(mPrizeID))
                yield return (nameof(mPrizeID), "the window of prizes looks for a ball of this number");
            // A prize without a kind, or an egg, is accepted only with a weight of 0, which keeps
            // it out of the draw.
            if (mRate > 0 && (mPrizeKind < 0 || kind == CATEGORY_OBJECT.EGG))
                yield return (nameof(mRate), "this kind of prize is nothing");
            // Holds for furniture and the COMMON kinds too, which take their number from mNum1.
            if (mNum1 < 1 && kind is not (CATEGORY_OBJECT.CARD or CATEGORY_OBJECT.EGG))
                yield return (nameof(mNum1), "none of it would be given");
            switch (kind)
            {
                case CATEGORY_OBJECT.ITEM:
                    if (mPrizeItemID1 < 0) yield return (nameof(mPrizeItemID1), "there is no item");
                    // Weights of 0 and 5 pass, 0 and 0 don't. Without a second item the weights
                    // aren't checked.
                    if (mPrizeItemID2 >= 0 && (mPrizeItemRate1 + mPrizeItemRate2 < 1 || mNum2 < 1))
                        yield return (nameof(mPrizeItemID2), "the second item needs a number, and one of the two a chance");
                    break;
                // A piece that is named needs no search; only without one must the series have
                // something in it.
                case CATEGORY_OBJECT.FURNITURE when mPrizeLayOutObjID < 0:
                    if (!tables.Rows<SLayoutObjectData>().Values.Any(o => o.mLayoutObjSeriesId == series))
                        yield return (nameof(mPrizeLayOutObjSeriesID), "there is no furniture in it");
                    break;
                case >= CATEGORY_OBJECT.COMMON_MATERIAL:
                    // Ordinary means a mItemRankId of 0; one such item of the kind is enough.
                    if (!tables.Rows<SItemData>().Values.Any(i => i.mItemRankId == 0 && IsOf(kind, i)))
                        yield return (nameof(mPrizeKind), "there is no ordinary item of this kind");
                    break;
            }
        }

        /// <summary>
        /// The kinds from COMMON_WOOD on run parallel to ITEM_CATEGORY, so COMMON_STONE, 6 - 5,
        /// stands for category 1. Changing the order of either enum breaks this. COMMON_CHARGE_HEAL
        /// is matched by name instead.
        /// </summary>
        private static bool IsOf(CATEGORY_OBJECT kind, in SItemData item) => kind switch
        {
            CATEGORY_OBJECT.COMMON_MATERIAL => true,
            CATEGORY_OBJECT.COMMON_CHARGE_HEAL => item.mItemCategory == (int)ITEM_CATEGORY.CHARGE_HEAL,
            _ => item.mItemCategory == kind - CATEGORY_OBJECT.COMMON_WOOD,
        };
    }
}
