namespace Quorel;

/// <summary></summary>
public abstract class CVillagersSkillData : Table<CVillagersSkillData.SVillagersSkillData>
{
    public static TableRows<SVillagersSkillData> mVillagersSkillDataStructDic => Rows;

    public struct SVillagersSkillData
    {
        public int mVILLAGERS_SKILL_ID;
        [RefersTo<CVillagersSkillNameText>] public int mVillagersSkillIdNameId;
        public int mGetProb;
        public int mItemCategory1;
        public int mItemCategory2;
        public int mItemCategory3;
        public int mItemCategory1Prob;
        public int mItemCategory2Prob;
        public int mItemCategory3Prob;
        public int mItemCategory1Item1Prob;
        public int mItemCategory1Item2Prob;
        public int mItemCategory1Item3Prob;
        public int mItemCategory2Item1Prob;
        public int mItemCategory2Item2Prob;
        public int mItemCategory2Item3Prob;
        public int mItemCategory3Item1Prob;
        public int mItemCategory3Item2Prob;
        public int mItemCategory3Item3Prob;
        public int mMoneyMultiply;
    }
}
