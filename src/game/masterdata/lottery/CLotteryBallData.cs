namespace Quorel;

/// <summary>The balls that roll out of the lottery's machine.</summary>
public abstract class CLotteryBallData : Table<CLotteryBallData.SLotteryBallData>
{
    public static TableRows<SLotteryBallData> mLotteryBallDataStructDic => Rows;

    public struct SLotteryBallData
    {
        [Dense] public int mBALL_ID;
        [Asset<Material>, OrNone] public string? mUseMaterialPath;

        /// <summary>Whether there is a fanfare.</summary>
        public bool mIsCongratulationsRender;
    }
}
