namespace Quorel;

/// <summary>The days of the week.</summary>
public static class CWeekEnum
{
    public enum ID_WEEK
    {
        MONDAY,
        TUESDAY,
        WEDNESDAY,
        THURSDAY,
        FRIDAY,
        SATURDAY,
        SUNDAY,
        MAX,
    }
}
