namespace Quorel;

/// <summary></summary>
public abstract class CMonsterGenerateData : Table<CMonsterGenerateData.SMonsterGenerateData>
{
    public static TableRows<SMonsterGenerateData> mMonsterGenerateDataStructDic => Rows;

    public struct SMonsterGenerateData
    {
        public int mMONSTER_GENERATE_ID;
        public int mIntervalTurnCount;
        public int mLimitTurnCount;
        public int mMonsterId1;
        public int mMonsterProb1;
        public int mMonsterId2;
        public int mMonsterProb2;
        public int mMonsterId3;
        public int mMonsterProb3;
        public int mMonsterId4;
        public int mMonsterProb4;
        public int mMonsterId5;
        public int mMonsterProb5;
        public int mMonsterId6;
        public int mMonsterProb6;
        public int mMonsterId7;
        public int mMonsterProb7;
    }
}
