/*
 * Checks which gift belongs to a number of receipts, and which one the day after brings. The
 * constructor fills the tables of bonuses and gifts; DayOf then turns the receipts into a day of
 * the bonus, from which Of and After find the gifts.
 */
namespace Quorel.Tests.Game;

/// <summary>A daily bonus of three days that ends with January, and one of two days that follows it.</summary>
public sealed class LoginBonusGiftTests : PlayerTest
{
    public LoginBonusGiftTests()
    {
        Rows(new CLoginBonusData.SLoginBonusData { mLOGIN_BONUS_ID = 1, mBeginDate = 20260101, mEndDate = 20260131 },
            new CLoginBonusData.SLoginBonusData { mLOGIN_BONUS_ID = 2, mBeginDate = 20260201, mEndDate = 20260228 });
        // An item's digits tell its place: 13 belongs to bonus 1, day 3.
        Rows([.. ((int[])[11, 12, 13, 21, 22]).Select(static item =>
            new CLoginBonusItemData.SLoginBonusItemData
            {
                mLoginBounsItemID = item, mLoginBonusID = item / 10, mDayNum = item % 10, mItemID = item,
            })]);
    }

    [Theory]
    [InlineData(1, 1, "2026-01-10", 11, 12)]
    [InlineData(1, 3, "2026-01-10", 13, 11)]
    [InlineData(1, 4, "2026-01-30", 11, 12)]
    [InlineData(1, 5, "2026-01-31", 12, 21)]
    [InlineData(2, 1, "2026-02-28", 21, 22)]
    [Provokes("次のデイリーログインボーナス")]
    public void TheDaysGoRoundUntilTheNextBonusBegins(int bonus, int receipts, string date, int today, int tomorrow)
    {
        // The fourth receipt of a three-day bonus is day 1 again, with item 11. On 31 January the
        // fifth gives 12, but 21 follows, from the bonus that begins the next day.
        int day = LoginBonusGift.DayOf(bonus, receipts);
        Assert.Equal((today, tomorrow),
            (LoginBonusGift.Of(bonus, day)?.Item, LoginBonusGift.After(bonus, day, DateTime.Parse(date))?.Item));
    }
}
