/*
 * Names the states and moments of quests, each enumeration closing with MAX, which equals the
 * number of real values before it: 5, 5 and 2.
 */
namespace Quorel.Borrowed;

/// <summary>The enumerations of quests and requests.</summary>
public static class CQuestEnum
{
    public enum QUEST_STATUS { QUEST_DISABLE, QUEST_ENABLE, QUEST_RUNNING, QUEST_ACHIEVED, QUEST_COMPLETE, MAX }

    public enum EVENT_TRIGGER { TRIG_TALK, TRIG_MAPIN, TRIG_MAPOUT, TRIG_UIOPEN, TRIG_UICLOSE, MAX }

    public enum NEXT_QUEST_ENABLE_TIMING { IMMEDIATELY, RELOCATION, MAX }
}
