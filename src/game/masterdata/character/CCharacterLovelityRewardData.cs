namespace Quorel;

/// <summary>
/// What characters give to those they have grown fonder of. One character's rows follow each other, one for each level from 1 on.
/// </summary>
public abstract class CCharacterLovelityRewardData : Table<CCharacterLovelityRewardData.SCharacterLovelityRewardData>
{
    public static TableRows<SCharacterLovelityRewardData> mCharacterLovelityRewardDataStructDic => Rows;

    /// <summary>What a character gives at a level of friendship; none if there is nothing for it.</summary>
    public static SCharacterLovelityRewardData? Find(int character_id, long level)
    {
        int row = CCharacterData.GetData(character_id).mLovelityRewardId;
        for (; row >= 0 && row < Length; row++)
        {
            var reward = GetData(row);
            if (reward.mLovelityTypeId == level) return reward;
        }
        return null;
    }

    public struct SCharacterLovelityRewardData
    {
        [Dense] public int mLOVELITY_REWARD_ID;
        [RefersTo<CCharacterLovelityData>] public int mLovelityTypeId;
        [Gives<CItemData>, OrNone] public int mRewardItem;
        [Gives<CLayoutObjectData>, OrNone] public int mRewardLayout;
        [Within(0)] public int mRewardNum;
    }
}
