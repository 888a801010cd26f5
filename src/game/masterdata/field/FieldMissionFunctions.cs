using static Quorel.CFieldMissionData;
using static Quorel.CFieldMissionEnum;

namespace Quorel;

/// <summary>How far a mission of a stage has come, as every window that shows missions tells it.</summary>
public static class FieldMissionFunctions
{
    /// <summary>From 0 to 1.</summary>
    /// <param name="num">What has been counted for the mission.</param>
    /// <param name="max">How many trees or treasure boxes the stage has, for missions that want them all; else 0.</param>
    public static float GetAchievementRate(SFieldMissionData mission_data, int num, int max)
    {
        float done = num >= 1 ? 1 : 0;
        return (FIELD_MISSION)mission_data.mFieldMission switch
        {
            FIELD_MISSION.ALL_TREE or FIELD_MISSION.ALL_TREASURE => max < 1 ? done : Share(num, max),
            FIELD_MISSION.TOTAL_TREE or FIELD_MISSION.GET_ITEM or FIELD_MISSION.SUBJUGATION_MONSTER
                or FIELD_MISSION.TOTAL_CLEAR => Share(num, mission_data.mNumber),
            >= FIELD_MISSION.NO_SPIRIT and < FIELD_MISSION.MAX => done,
            _ => 0,
        };
    }

    /// <summary>Whoever wants nothing has everything.</summary>
    private static float Share(int num, int wanted) => wanted < 1 ? 1 : Math.Clamp((float)num / wanted, 0, 1);
}
