namespace Quorel;

/// <summary></summary>
public abstract class CCharacterLovelityRewardData : Table<CCharacterLovelityRewardData.SCharacterLovelityRewardData>
{
    public static TableRows<SCharacterLovelityRewardData> mCharacterLovelityRewardDataStructDic => Rows;

    public struct SCharacterLovelityRewardData
    {
        public int mLOVELITY_REWARD_ID;
        public int mLovelityTypeId;
        public int mRewardItem;
        [RefersTo<CLayoutObjectData>, OrNone] public int mRewardLayout;
        public int mRewardNum;
    }
}
