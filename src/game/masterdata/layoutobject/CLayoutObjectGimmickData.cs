namespace Quorel;

/// <summary></summary>
public abstract class CLayoutObjectGimmickData : Table<CLayoutObjectGimmickData.SLayoutObjectGimmickData>
{
    public static TableRows<SLayoutObjectGimmickData> mLayoutObjectGimmickDataStructDic => Rows;

    public struct SLayoutObjectGimmickData
    {
        public int mLAYOUT_OBJ_GIMMICK_ID;
        public int mAlways;
        public int mAlways2;
        public int mTap;
        public int mTap2;
        public int mTap3;
        public int mAdjoinLayoutObject;
        public int mExistLayoutobject;
        public int mPatternAnimFrame;
        public int mLayoutObjectId;
        public int mLayoutObjectId2;
        public int mLayoutObjectIgnore;
        [RefersTo<CEffectResourceData>] public int mEffectResourceId;
        public float mEffectWallOffset;
        [RefersTo<CSoundSeResourceData>, OrNone] public int mSoundSeId;
    }
}
