using static Quorel.CCommonCategoryObjectData;
using static Quorel.CLotteryPrizeList;

namespace Quorel;

/// <summary>
/// Decides what a visit to the lottery gives, before the machine turns. Nothing changes in the player's record until the
/// tickets are paid, but later draws know the parts of cards that earlier ones have won.
/// </summary>
public sealed class LotteryDrawing
{
    private const int PartsOfCard = PlayerCardCollectionParameter.PART_NUM;

    /// <summary>The parts that are missing of each card which can be won.</summary>
    private readonly Dictionary<int, List<int>> missing;

    /// <param name="count">No more than <see cref="CanDraw"/> allows.</param>
    public LotteryDrawing(IEnumerable<PlayerCardCollectionParameter> cards, int count)
    {
        missing = MissingOf(cards);
        for (int i = 0; i < count; i++)
        {
            var prize = Draw();
            Prizes.Add(prize with { IsNew = IsNew(prize) });
        }
    }

    /// <summary>One for each draw, in their order.</summary>
    public List<LotteryPrize> Prizes { get; } = [];

    /// <summary>Whether the drum holds as many prizes: one with nothing but cards in it runs empty.</summary>
    public static bool CanDraw(IEnumerable<PlayerCardCollectionParameter> cards, int count) =>
        CLotteryPrizeList.mLotteryPrizeListStructDic.Values.Any(row => row is { mPrizeID: >= 0, mRate: > 0 }
            && ((CATEGORY_OBJECT)row.mPrizeKind != CATEGORY_OBJECT.CARD || MissingOf(cards).Values.Sum(static p => p.Count) >= count));

    private static Dictionary<int, List<int>> MissingOf(IEnumerable<PlayerCardCollectionParameter> cards)
    {
        Dictionary<int, List<int>> missing = [];
        foreach (var card in cards)
        {
            var row = CCardCollectionData.GetData(card.mCardId);
            if (!card.mIsOpen || !Chapter.IsOpen(row.mChapterId, row.mChapterIdEn)) continue;
            List<int> parts = [.. Enumerable.Range(0, PartsOfCard).Where(part => !card.mIsHave[part])];
            if (parts.Count > 0) missing.Add(card.mCardId, parts);
        }
        return missing;
    }

    /// <summary>Furniture is handed over piece by piece, so that the second of a kind is known; items come all together.</summary>
    private bool IsNew(LotteryPrize prize)
    {
        var player = PlayerManager.GetPlayerDataManager()!;
        return prize.Kind switch
        {
            CATEGORY_OBJECT.ITEM => !player.IsDiscovered(CPictureBookData.PICTURE_BOOK.ITEM, prize.Id),
            CATEGORY_OBJECT.FURNITURE => !player.IsDiscovered(CPictureBookData.PICTURE_BOOK.FURNITURE, prize.Id)
                && !Prizes.Exists(p => p.Kind == prize.Kind && p.Id == prize.Id),
            _ => true,
        };
    }

    private LotteryPrize Draw()
    {
        var rows = CLotteryPrizeList.mLotteryPrizeListStructDic.Values;
        int chance = Dice.Range(0, rows.Sum(WeightOf));
        foreach (var row in rows)
        {
            chance -= WeightOf(row);
            if (chance < 0) return Fill(row);
        }
        throw new InvalidOperationException("The lottery's prize list gives nothing.");
    }

    /// <summary>Without a part to win, cards are out of the drum.</summary>
    private int WeightOf(SLotteryPrizeList row) =>
        row.mPrizeID < 0 || ((CATEGORY_OBJECT)row.mPrizeKind == CATEGORY_OBJECT.CARD && missing.Count == 0) ? 0 : row.mRate;

    private LotteryPrize Fill(SLotteryPrizeList row)
    {
        switch ((CATEGORY_OBJECT)row.mPrizeKind)
        {
            case CATEGORY_OBJECT.ITEM:
                bool isSecond = row.mPrizeItemID2 >= 0
                    && Dice.Range(0, row.mPrizeItemRate1 + row.mPrizeItemRate2) >= row.mPrizeItemRate1;
                return isSecond
                    ? new(row.mPrizeID, CATEGORY_OBJECT.ITEM, row.mPrizeItemID2, row.mNum2)
                    : new(row.mPrizeID, CATEGORY_OBJECT.ITEM, row.mPrizeItemID1, row.mNum1);
            case CATEGORY_OBJECT.FURNITURE:
                int piece = row.mPrizeLayOutObjID >= 0 ? row.mPrizeLayOutObjID : OneOf(CLayoutObjectData.mLayoutObjectDataStructDic.Values
                    .Where(p => p.mLayoutObjSeriesId == row.mPrizeLayOutObjSeriesID).Select(static p => p.mLAYOUT_OBJ_ID));
                return new(row.mPrizeID, CATEGORY_OBJECT.FURNITURE, piece, row.mNum1);
            case CATEGORY_OBJECT.CARD:
                return DrawCard(row.mPrizeID);
            default:
                int category = CategoryOf((CATEGORY_OBJECT)row.mPrizeKind);
                int item = OneOf(CItemData.mItemDataStructDic.Values
                    .Where(i => i.mItemRankId == 0 && i.mItemCategory >= 0 && (category < 0 || i.mItemCategory == category))
                    .Select(static i => i.mITEM_ID));
                return new(row.mPrizeID, CATEGORY_OBJECT.ITEM, item, row.mNum1);
        }
    }

    private LotteryPrize DrawCard(int grade)
    {
        int card = OneOf(missing.Keys), part = OneOf(missing[card]);
        missing[card].Remove(part);
        if (missing[card].Count == 0) missing.Remove(card);
        return new(grade, CATEGORY_OBJECT.CARD, card, 0, part);
    }

    /// <summary>The category of items that a kind of prize stands for; -1 for all.</summary>
    public static int CategoryOf(CATEGORY_OBJECT kind) => kind switch
    {
        CATEGORY_OBJECT.COMMON_MATERIAL => -1,
        CATEGORY_OBJECT.COMMON_CHARGE_HEAL => (int)CItemCategoryData.ITEM_CATEGORY.CHARGE_HEAL,
        _ => kind - CATEGORY_OBJECT.COMMON_WOOD,
    };

    private static int OneOf(IEnumerable<int> choice)
    {
        int[] all = [.. choice];
        return all[Dice.Range(0, all.Length)];
    }
}
