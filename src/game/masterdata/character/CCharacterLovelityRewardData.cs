namespace Quorel;

/// <summary>
/// What characters give to those they have grown fonder of. One character's rows follow each other, one for each level from 1 on.
/// </summary>
public abstract class CCharacterLovelityRewardData : Table<CCharacterLovelityRewardData.SCharacterLovelityRewardData>
{
    public static TableRows<SCharacterLovelityRewardData> mCharacterLovelityRewardDataStructDic => Rows;

    public struct SCharacterLovelityRewardData
    {
        [Dense] public int mLOVELITY_REWARD_ID;
        [RefersTo<CCharacterLovelityData>] public int mLovelityTypeId;
        [RefersTo<CItemData>, OrNone] public int mRewardItem;
        [RefersTo<CLayoutObjectData>, OrNone] public int mRewardLayout;
        [Within(0)] public int mRewardNum;
    }
}
