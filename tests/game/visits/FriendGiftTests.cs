/*
 * Checks the random draw of a gift from a friend: which entries can come at all, and how often
 * each comes by its rate. The constructor supplies two obtainable items and one of a later
 * chapter, and Give writes a character with a gift table of two chosen entries. As the draw is
 * random, the tests repeat it and judge the whole run.
 */
namespace Quorel.Tests;

public sealed class FriendGiftTests : PlayerTest
{
    public FriendGiftTests()
    {
        Rows(new CItemData.SItemData { mITEM_ID = 1 }, new CItemData.SItemData { mITEM_ID = 2 },
            new CItemData.SItemData { mITEM_ID = 3, mChapterId = 9, mChapterIdEn = 9 });
    }

    [Theory]
    [InlineData(1, 0, 2, 5, 2)]
    [InlineData(3, 1000, 2, 1, 2)]
    [InlineData(-1, 1000, 1, 1, 1)]
    [InlineData(3, 10, -1, 10, null)]
    public void OnlyWhatIsOutAndHasAChanceIsGiven(int first, int firstRate, int second, int secondRate, int? expected)
    {
        Give(first, firstRate, second, secondRate);
        // Fifty draws make it unlikely that a forbidden gift slips by unseen. Item 3 stays out
        // even at rate 1000 against 1, and when neither entry qualifies the result is null.
        for (int i = 0; i < 50; i++) Assert.Equal(expected, FriendGift.Draw(1)?.item_id);
    }

    [Fact]
    public void TheOftenerGiftComesOftener()
    {
        Give(1, 30, 2, 70);
        // A share of 30 in 100 makes about 600 of 2000 draws, with a spread of roughly 20, so the
        // limits of 450 and 750 practically never fail by chance. Matching the number 4 also
        // proves that the amount belongs to the drawn item.
        int rare = Enumerable.Range(0, 2000).Count(static _ => FriendGift.Draw(1) is { item_id: 1, num: 4 });
        Assert.InRange(rare, 450, 750);
    }

    private void Give(int first, int firstRate, int second, int secondRate)
    {
        Rows(new CCharacterData.SCharacterData { mCHARACTER_ID = 1, mFriendGiftId = 1 });
        Rows(new CCharacterFriendGiftData.SCharacterFriendGiftData
        {
            mFRIEND_GIFT_ID = 1,
            mFriendGiftItemId1 = first, mFriendGiftItemRate1 = firstRate, mFriendGiftNum1 = 4,
            mFriendGiftItemId2 = second, mFriendGiftItemRate2 = secondRate, mFriendGiftNum2 = 1,
            mFriendGiftItemId3 = -1,
        });
    }
}
