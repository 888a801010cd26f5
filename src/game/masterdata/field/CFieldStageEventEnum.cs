namespace Quorel;

/// <summary>The fields of the land of events.</summary>
public static class CFieldStageEventEnum
{
    public enum FIELD_EVENT_ID
    {
        ID_FIELD_EVENT_501_01,
        ID_FIELD_EVENT_501_02,
        ID_FIELD_EVENT_501_03,
        ID_FIELD_EVENT_501_04,
        ID_FIELD_EVENT_501_05,
        MAX,
    }
}
