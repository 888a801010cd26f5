namespace Quorel;

/// <summary>How an event is played.</summary>
public static class DefineEvent
{
    public enum MODE
    {
        NONE = -1,

        /// <summary>For the first time; its results count.</summary>
        REAL = 0,

        /// <summary>Once more, from the list of quests; nothing comes of it.</summary>
        REPLAY = 1,
    }
}
