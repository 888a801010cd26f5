namespace Quorel;

/// <summary></summary>
public abstract class CCharacterLocate : GroupedTable<CCharacterLocate.CLOCATEID, CCharacterLocate.SCharacterLocate>
{
    public static TableRows<CLOCATEID> mCharacterLocateStructDic => Rows;

    public struct SCharacterLocate
    {
        public int mLOCATEID;
        public int mLocateNo;
        public string? mSetCharacterAnchor;
        public int mBuilding_TownArea;
        public int mBuilding_Level;
        public int mAppearTotalBuildingLevel;
        public int mPlacementType;
        public int mProbability;
        public int mMoveType;
        public float mInitRotate;
        public float mMoveSpeed;
        public int mMoveAdjacentProbability;
        public int mTalkProbability;
        public int mLookShopProbability;
        [RefersTo<CQuestData>, OrNone] public int mAPPEAR_QUEST_ID;
        public int mAPPEAR_QUEST_PROGRESS;
        public int mDISAPPEAR_QUEST_ID;
        public int mDISAPPEAR_QUEST_PROGRESS;
    }

    public sealed class CLOCATEID : TableGroup<SCharacterLocate>
    {
        public int mLOCATEID => Key;
    }
}
