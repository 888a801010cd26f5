using static Quorel.CQuestEnum;

namespace Quorel;

/// <summary>Something that a villager asks the player for: a piece of furniture or some of an item.</summary>
[SavedRecord]
public struct PlayerRequestParameter
{
    public int mRequestId;
    public QUEST_STATUS mStatus;
    public int mNeedLayoutObjId;
    public int mNeedColor;
    public int mNeedItemId;
    public int mNeedNum;

    public void Initialize()
    {
        mRequestId = -1;
        mStatus = QUEST_STATUS.QUEST_DISABLE;
        mNeedLayoutObjId = -1;
        mNeedColor = -1;
        mNeedItemId = -1;
        mNeedNum = -1;
    }
}
