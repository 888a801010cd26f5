using static Quorel.CCommonCategoryObjectData;

namespace Quorel;

/// <summary>What one draw of the lottery gives.</summary>
/// <param name="Grade">Number of the prize in the prize list.</param>
/// <param name="Kind">An item, a piece of furniture or a part of a card.</param>
/// <param name="Part">The part of the card.</param>
public readonly record struct LotteryPrize(int Grade, CATEGORY_OBJECT Kind, int Id, int Num, int Part = -1)
{
    /// <summary>Whether the player had never had the like when it was drawn.</summary>
    public bool IsNew { get; init; }

    /// <summary>The kind of ball that stands for it.</summary>
    public int Ball => CLotteryPrizeList.GetData(Grade).mBallID;

    /// <summary>Whether its ball is greeted with a cheer.</summary>
    public bool IsCelebrated => CLotteryBallData.GetData(Ball).mIsCongratulationsRender;

    /// <summary>The material of a kind of ball, if it has been loaded.</summary>
    public static Material? PaintOf(int ball_id) => ResourceLoader.GetData(CLotteryBallData.GetData(ball_id).mUseMaterialPath) as Material;
}
