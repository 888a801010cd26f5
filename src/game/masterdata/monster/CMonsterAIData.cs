namespace Quorel;

/// <summary></summary>
public abstract class CMonsterAIData : Table<CMonsterAIData.SMonsterAIData>
{
    public static TableRows<SMonsterAIData> mMonsterAIDataStructDic => Rows;

    public struct SMonsterAIData
    {
        public int mID_MONSTER_AI;
        public int mMonsterAICondition1;
        public int mMonsterAICondition2;
        public int mConditionMonster;
        public int mConditionTurn;
        public bool mCutFlag;
        public int mMonsterAIConditionTarget;
        public int mMonsterAITarget;
        public int mProbability;
        public int mLimitCount;
        public int mRevivalTurn;
        public int mMonsterAiAction;
        public int mMonsterAICategory;
    }
}
