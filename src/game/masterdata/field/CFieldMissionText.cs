namespace Quorel;

/// <summary></summary>
public abstract class CFieldMissionText : Table<CFieldMissionText.SFieldMissionText>
{
    public static TableRows<SFieldMissionText> mFieldMissionTextStructDic => Rows;

    public struct SFieldMissionText
    {
        public int mFIELD_MISSION_TEXT_ID;
        public string? mFieldMissionText;
        public int mNum;
        public int mId;
    }
}
