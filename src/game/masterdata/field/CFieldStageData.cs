namespace Quorel;

/// <summary></summary>
public abstract class CFieldStageData : Table<CFieldStageData.SFieldStageData>
{
    public static TableRows<SFieldStageData> mFieldStageDataStructDic => Rows;

    public struct SFieldStageData
    {
        public int mFIELD_STAGE_ID;
        [RefersTo<CFieldStageDifficultyData>] public int mDifficulty;
        public int mConsumeVitality;
        public int mExp;
        public int mMoney;
        [RefersTo<CItemData>] public int mFirstClearItemId;
        public int mFirstClearItemNum;
        public int mNormalClearItemId;
        public int mNormalClearItemNum;
        [RefersTo<CFieldMissionData>] public int mMissionId1;
        public int mMissionClearItemId1;
        public int mMissionClearNum1;
        public int mMissionId2;
        public int mMissionClearItemId2;
        public int mMissionClearNum2;
        [RefersTo<CFieldStageItemData>] public int mStageItemId;
        [RefersTo<CFieldData>] public int mParentFieldId;
        [RefersTo<CFieldStageLayoutData>] public int mStageLayoutId;
        public int mLimitTurn;
        public int mMinigameEnum;
    }
}
