namespace Quorel;

/// <summary></summary>
public abstract class CFieldStageLayoutData : Table<CFieldStageLayoutData.SFieldStageLayoutData>
{
    public static TableRows<SFieldStageLayoutData> mFieldStageLayoutDataStructDic => Rows;

    public struct SFieldStageLayoutData
    {
        public int mSTAGE_LAYOUT_ID;
        public string? mPath;
        public int mNextStageLayoutId;
        public int mSoundBgmResourceId;
    }
}
