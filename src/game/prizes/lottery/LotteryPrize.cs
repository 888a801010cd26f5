using static Quorel.CCommonCategoryObjectData;

namespace Quorel;

/// <summary>What one draw of the lottery gives.</summary>
/// <param name="Grade">Number of the prize in the prize list.</param>
/// <param name="Kind">An item, a piece of furniture or a part of a card.</param>
/// <param name="Part">The part of the card.</param>
public readonly record struct LotteryPrize(int Grade, CATEGORY_OBJECT Kind, int Id, int Num, int Part = -1)
{
    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    /// <summary>Whether its ball is greeted with a cheer.</summary>
    public bool IsCelebrated => CLotteryBallData.GetData(CLotteryPrizeList.GetData(Grade).mBallID).mIsCongratulationsRender;

    /// <summary>Whether the player has never had the like.</summary>
    public bool IsNew => Kind switch
    {
        CATEGORY_OBJECT.ITEM => !Player.IsDiscovered(CPictureBookData.PICTURE_BOOK.ITEM, Id),
        CATEGORY_OBJECT.FURNITURE => !Player.IsDiscovered(CPictureBookData.PICTURE_BOOK.FURNITURE, Id),
        _ => true,
    };
}
