namespace Quorel;

/// <summary></summary>
public abstract class CLotteryPrizeList : Table<CLotteryPrizeList.SLotteryPrizeList>
{
    public static TableRows<SLotteryPrizeList> mLotteryPrizeListStructDic => Rows;

    public struct SLotteryPrizeList
    {
        public int mPrizeID;
        [RefersTo<CLotteryBallData>] public int mBallID;
        public int mRate;
        public int mPrizeKind;
        [RefersTo<CItemData>] public int mPrizeItemID1;
        public int mNum1;
        public int mPrizeItemRate1;
        public int mPrizeItemID2;
        public int mNum2;
        public int mPrizeItemRate2;
        [RefersTo<CLayoutObjectData>, OrNone] public int mPrizeLayOutObjID;
        [RefersTo<CLayoutObjectSeriesData>, OrNone] public int mPrizeLayOutObjSeriesID;
    }
}
