namespace Quorel;

/// <summary></summary>
public abstract class CFieldTreasureBoxData : Table<CFieldTreasureBoxData.SFieldTreasureBoxData>
{
    public static TableRows<SFieldTreasureBoxData> mFieldTreasureBoxDataStructDic => Rows;

    public struct SFieldTreasureBoxData
    {
        public int mTREASURE_BOX_ID;
        [RefersTo<CItemData>] public int mTreasureItemId1;
        public int mTreasureItemProb1;
        public int mTreasureItemId2;
        public int mTreasureItemProb2;
        public int mTreasureItemId3;
        public int mTreasureItemProb3;
        public int mTreasureItemId4;
        public int mTreasureItemProb4;
        public int mTreasureItemId5;
        public int mTreasureItemProb5;
        [RefersTo<CCommonModelResourceData>] public int mResourceId;
        public bool mIsTrap;
        public int mTreasureTrapProb;
        [RefersTo<CMonsterData>] public int mTreasureMonsterId1;
        public int mTreasureMonsterProb1;
        public int mTreasureMonsterId2;
        public int mTreasureMonsterProb2;
        public int mTreasureMonsterId3;
        public int mTreasureMonsterProb3;
        public int mTreasureMonsterId4;
        public int mTreasureMonsterProb4;
        public int mTreasureMonsterId5;
        public int mTreasureMonsterProb5;
        public int mTreasureMonsterId6;
        public int mTreasureMonsterProb6;
        public bool mIsForMinigame;
        public int mMinigame01Type;
        public int mMinigame01Distance;
        public int mMinigame01Score;
    }
}
