namespace Quorel;

/// <summary>What missions ask for. [0] stands for the number; words like [ITEM] for what it is about.</summary>
public abstract class CFieldMissionText : Table<CFieldMissionText.SFieldMissionText>
{
    public static TableRows<SFieldMissionText> mFieldMissionTextStructDic => Rows;

    public struct SFieldMissionText
    {
        public int mFIELD_MISSION_TEXT_ID;
        [OwnBrackets] public string? mFieldMissionText;
    }
}
