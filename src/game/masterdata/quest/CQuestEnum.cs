namespace Quorel;

/// <summary>What quests, their events and villagers' requests have in common.</summary>
public static class CQuestEnum
{
    public enum QUEST_STATUS
    {
        QUEST_DISABLE,

        /// <summary>Offered: its first event may begin.</summary>
        QUEST_ENABLE,

        /// <summary>Accepted; what the present step asks for is still to be done.</summary>
        QUEST_RUNNING,

        /// <summary>What the step asks for is done, and can be reported. Requests don't know this.</summary>
        QUEST_ACHIEVED,
        QUEST_COMPLETE,
        MAX,
    }

    /// <summary>What starts an event; MAX stands for anything.</summary>
    public enum EVENT_TRIGGER
    {
        TRIG_TALK,

        // Coming to a place, and leaving it.
        TRIG_MAPIN,
        TRIG_MAPOUT,

        // The window of a building.
        TRIG_UIOPEN,
        TRIG_UICLOSE,
        MAX,
    }

    /// <summary>The rows of a quest's texts: its title, a thank you, and a title for each of its events.</summary>
    public enum QUEST_UI_TEXT_CATEGORY
    {
        QUEST_TITLE, QUEST_THANKS, EVENT_TITLE_01, EVENT_TITLE_02, EVENT_TITLE_03, EVENT_TITLE_04, EVENT_TITLE_05,
        EVENT_TITLE_06, EVENT_TITLE_07, EVENT_TITLE_08, EVENT_TITLE_09, EVENT_TITLE_10, EVENT_TITLE_11, EVENT_TITLE_12,
        EVENT_TITLE_13, EVENT_TITLE_14, EVENT_TITLE_15, EVENT_TITLE_16, EVENT_TITLE_17, EVENT_TITLE_18, EVENT_TITLE_19,
        EVENT_TITLE_20, MAX,
    }

    /// <summary>Where a message shows who speaks.</summary>
    public enum FACE_DISPLAY_TYPE
    {
        /// <summary>Beside the speaker, who must be there.</summary>
        AUTO,
        LEFT,
        RIGHT,
        NO_DISPLAY,
        MAX,
    }

    /// <summary>The hex of a stage around which an event plays; MAX for none.</summary>
    public enum EVENT_ORIGIN { START_HEX, GOAL_HEX_01, GOAL_HEX_02, GOAL_HEX_03, GOAL_HEX_04, GOAL_HEX_05, MAX }

    /// <summary>When a completed quest makes way for others: at once, or with the next change of people in the town.</summary>
    public enum NEXT_QUEST_ENABLE_TIMING { IMMEDIATELY, RELOCATION, MAX }
}
