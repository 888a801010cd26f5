namespace Quorel;

/// <summary></summary>
public abstract class CSpiritSkillData : Table<CSpiritSkillData.SSpiritSkillData>
{
    public static TableRows<SSpiritSkillData> mSpiritSkillDataStructDic => Rows;

    public struct SSpiritSkillData
    {
        public int mSPIRIT_SKILL_ID;
        public int mAssaultLv1_01;
        public int mAssaultLv2_01;
        public int mAssaultLv3_01;
        public int mAssaultLv4_01;
        public int mAssaultLv5_01;
        public int mAssaultLv1_02;
        public int mAssaultLv2_02;
        public int mAssaultLv3_02;
        public int mAssaultLv4_02;
        public int mAssaultLv5_02;
        public int mAssaultLv1_03;
        public int mAssaultLv2_03;
        public int mAssaultLv3_03;
        public int mAssaultLv4_03;
        public int mAssaultLv5_03;
        public int mSupportLv1_01;
        public int mSupportLv2_01;
        public int mSupportLv3_01;
        public int mSupportLv4_01;
        public int mSupportLv5_01;
        public int mSupportLv1_02;
        public int mSupportLv2_02;
        public int mSupportLv3_02;
        public int mSupportLv4_02;
        public int mSupportLv5_02;
        public int mSupportLv1_03;
        public int mSupportLv2_03;
        public int mSupportLv3_03;
        public int mSupportLv4_03;
        public int mSupportLv5_03;
    }
}
