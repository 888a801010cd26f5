namespace Quorel;

/// <summary></summary>
public abstract class CFieldBgResourceData : Table<CFieldBgResourceData.SFieldBgResourceData>
{
    public static TableRows<SFieldBgResourceData> mFieldBgResourceDataStructDic => Rows;

    public struct SFieldBgResourceData
    {
        public int mBG_RES_ID;
        public string? mResourcePath;
        public bool mIsSetY;
        [RefersTo<CEffectResourceData>, OrNone] public int mFieldEffectCameraId01;
        [RefersTo<CEffectResourceData>, OrNone] public int mFieldEffectGroundId01;
        public int mFieldEffectProb01;
        public int mFieldEffectCameraId02;
        public int mFieldEffectGroundId02;
        public int mFieldEffectProb02;
        public int mFieldEffectCameraId03;
        public int mFieldEffectGroundId03;
        public int mFieldEffectProb03;
        [RefersTo<CEffectResourceData>, OrNone] public int mMoveNormalEffectId01;
        public int mMoveKuackaEffectId01;
        [RefersTo<CSoundSeResourceData>, OrNone] public int mMoveNormalSeId01;
        public int mMoveKuackaSeId01;
        public int mMoveNormalEffectId02;
        public int mMoveKuackaEffectId02;
        public int mMoveNormalSeId02;
        public int mMoveKuackaSeId02;
        public bool mIsExpandedForward;
    }
}
