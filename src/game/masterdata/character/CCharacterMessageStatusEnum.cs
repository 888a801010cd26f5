namespace Quorel;

/// <summary>When a line of a character is said.</summary>
public static class CCharacterMessageStatusEnum
{
    /// <summary>In everyday talk.</summary>
    public enum TEXT_PRIORITY
    {
        /// <summary>Rather than the others.</summary>
        HIGH,

        LOW,

        /// <summary>Once, when the player meets the character for the first time.</summary>
        FIRST,

        MAX,
    }

    /// <summary>The steps of the conversation after a present.</summary>
    public enum LOVELITY_MESSAGE_STATUS { LOVELITY_THANKS, LOVELITY_RETURN, LOVELITY_GOODBYE, MAX }
}
