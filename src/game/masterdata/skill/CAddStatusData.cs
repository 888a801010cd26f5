namespace Quorel;

/// <summary></summary>
public abstract class CAddStatusData : Table<CAddStatusData.SAddStatusData>
{
    public static TableRows<SAddStatusData> mAddStatusDataStructDic => Rows;

    public enum ADD_STATUS
    {
        NORMAL,
        SEALED = 28,
        SLEEP = 31,
        HUMMING,
        NO_MOVE = 36,
        NO_ACTION,
        ZOMBIE,
        KUACKA,
        KILLED = 49,
        DANGER,
        PERCENT_DAMAGE,
        MAX = 54,
    }

    public struct SAddStatusData
    {
        public int mADD_STATUS;
        public bool mIsBadStatus;
        public bool mIsPlayerStatus;
        public bool mIsEnemyStatus;
        public bool mIsEnableToCured;
        [RefersTo<CEffectResourceData>] public int mStartEffectResourceId;
        public int mStartEffectPoint;
        public int mLoopEffectResourceId;
        public int mLoopEffectResourceIdQuacka;
        public int mLoopEffectPoint;
        public int mEndEffectResourceId;
        public int mEndEffectResourceIdQuacka;
        public int mEndEffectPoint;
        [RefersTo<CSoundSeResourceData>, OrNone] public int mSeResourceId;
        public string? mIconAtlasName;
        [RefersTo<CCharacterData>] public int mCharacterId;
        public string? mTexturePath;
        public int mDiceEffect;
        [RefersTo<CAddStatusNameText>] public int mAddStatusTextId;
    }
}
