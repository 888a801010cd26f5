namespace Quorel;

/// <summary></summary>
public abstract class CFieldMissionData : Table<CFieldMissionData.SFieldMissionData>
{
    public static TableRows<SFieldMissionData> mFieldMissionDataStructDic => Rows;

    public struct SFieldMissionData
    {
        public int mID_FIELD_MISSION;
        public int mFieldMission;
        public int mNumber;
        [RefersTo<CItemData>, OrNone] public int mItemId;
        [RefersTo<CCharacterData>, OrNone] public int mCharacterId;
        [RefersTo<CSpiritData>, OrNone] public int mSpiritId;
        [RefersTo<CMonsterData>, OrNone] public int mMonsterId;
        public int mElement;
        [RefersTo<CAddStatusData>, OrNone] public int mAddStatus;
        [RefersTo<CFieldMissionText>] public int mFieldMissionText;
    }
}
