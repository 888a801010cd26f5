/*
 * Answers false to each question whether a quest event is due, on changing maps, at a building or
 * in a talk, so a caller that tests the answer carries on as usual.
 */
using static Quorel.DefineScene;

namespace Quorel.Borrowed.Town;

/// <summary>Finds the events of quests that are due. None is yet.</summary>
public static class EventOccurrenceManager
{
    public static bool CheckMapOutEvent(SCENE now_scene_data, SCENE next_scene_data) => false;

    public static bool CheckMapInEvent(SCENE next_scene_data) => false;

    public static bool CheckBuildingOpenEvent(CTownBuildingCategoryData.BUILDING_CATEGORY building_category, SCENE now_scene_data) => false;

    public static bool CheckBuildingCloseEvent(CTownBuildingCategoryData.BUILDING_CATEGORY building_category, SCENE next_scene_data) => false;

    public static bool CheckTalkEvent(int character_id) => false;
}
