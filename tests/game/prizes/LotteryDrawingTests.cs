/*
 * Fills the prize table with a few weighted rows and checks what LotteryDrawing makes of them: how
 * often each prize comes, which parts of cards can be won, and how many draws a drum allows. Prize
 * and Card build the rows and the player's cards, and each test changes just the fields that
 * matter to it.
 */
using static Quorel.CCommonCategoryObjectData;
using static Quorel.CLotteryPrizeList;

namespace Quorel.Tests.Game;

/// <summary>What comes out of the drum.</summary>
public sealed class LotteryDrawingTests : PlayerTest
{
    public LotteryDrawingTests()
    {
        // The counts and the order of prizes hang on chance, so the dice start from a fixed seed.
        Dice.Seed(1);
        Rows(new CCardCollectionData.SCardCollectionData { mCARD_ID = 1 }, new CCardCollectionData.SCardCollectionData { mCARD_ID = 2 });
    }

    [Fact]
    public void PrizesComeAsOftenAsTheyWeigh()
    {
        Rows(Prize(0, CATEGORY_OBJECT.ITEM, 0) with { mPrizeItemID1 = 1 }, Prize(1, CATEGORY_OBJECT.ITEM, 20) with { mPrizeItemID1 = 2 },
            Prize(2, CATEGORY_OBJECT.ITEM, 80) with
            {
                mPrizeItemID1 = 3,
                mPrizeItemRate1 = 3,
                mPrizeItemID2 = 4,
                mPrizeItemRate2 = 1,
                mNum2 = 7,
            });

        var counts = new LotteryDrawing([], 4000).Prizes.CountBy(static p => (p.Grade, p.Id, p.Num)).OrderBy(static c => c.Key);

        // Weights 20 and 80, the latter split 3 to 1, should give 800, 2400 and 800 of 4000 draws.
        // Adding 200 and dividing by 400 rounds these to 2, 6 and 2, so anything from 600 to 999
        // passes for 800. The prize of weight 0 must be missing altogether.
        Assert.Equal([((1, 2, 1), 2), ((2, 3, 1), 6), ((2, 4, 7), 2)], counts.Select(static c => (c.Key, (c.Value + 200) / 400)));
    }

    [Fact]
    public void OnlyMissingPartsOfOpenCardsAreWonAndEachOnce()
    {
        // A million to one makes the cards come first as long as a part can be won. After parts 3
        // and 8 the item is all that is left.
        Rows(Prize(0, CATEGORY_OBJECT.CARD, 1_000_000), Prize(1, CATEGORY_OBJECT.ITEM, 1));

        var prizes = new LotteryDrawing([Card(1, isOpen: true, 3, 8), Card(2, isOpen: false, 0)], 10).Prizes;

        Assert.Equal([(1, 3), (1, 8)], prizes.Take(2).Select(static p => (p.Id, p.Part)).Order());
        Assert.All(prizes.Skip(2), static p => Assert.Equal(CATEGORY_OBJECT.ITEM, p.Kind));
    }

    [Theory]
    [InlineData(0, 2, true)]
    [InlineData(0, 3, false)]
    [InlineData(1, 10, true)]
    public void ADrumWithNothingButCardsRunsEmpty(int otherWeight, int draws, bool isPossible)
    {
        Rows(Prize(0, CATEGORY_OBJECT.CARD, 5), Prize(1, CATEGORY_OBJECT.ITEM, otherWeight));
        // Two parts are missing, so two draws are possible and a third is not, unless another
        // prize has weight.
        Assert.Equal(isPossible, LotteryDrawing.CanDraw([Card(1, isOpen: true, 3, 8)], draws));
    }

    private static SLotteryPrizeList Prize(int id, CATEGORY_OBJECT kind, int rate) =>
        new() { mPrizeID = id, mPrizeKind = (int)kind, mRate = rate, mNum1 = 1, mPrizeItemID2 = -1 };

    /// <summary>
    /// Parts count from 0, and those not named as missing are owned.
    /// </summary>
    private static PlayerCardCollectionParameter Card(int id, bool isOpen, params int[] missing) => new()
    {
        mCardId = id, mIsOpen = isOpen,
        mIsHave = [.. Enumerable.Range(0, PlayerCardCollectionParameter.PART_NUM).Select(part => !missing.Contains(part))],
    };
}
