namespace Quorel;

/// <summary></summary>
public abstract class CLotteryBallData : Table<CLotteryBallData.SLotteryBallData>
{
    public static TableRows<SLotteryBallData> mLotteryBallDataStructDic => Rows;

    public struct SLotteryBallData
    {
        public int mBALL_ID;
        public string? mUseMaterialPath;
        public bool mIsCongratulationsRender;
    }
}
