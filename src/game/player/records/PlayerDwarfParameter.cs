namespace Quorel;

/// <summary>One of the ten places for carpenters.</summary>
[SavedRecord]
public struct PlayerDwarfParameter
{
    public enum DWARF_STATE
    {
        EMPTY = 0,
        WAIT = 1,

        /// <summary>Sent to a site; the scene that shows the start of the work is still to come.</summary>
        EVENT_WAIT = 2,

        WORK = 3,
    }

    public DWARF_STATE mDwarfState;
    public int mCharacterId;

    /// <summary>The site of the work.</summary>
    public int mAnchorId;

    public void Initialize()
    {
        mDwarfState = DWARF_STATE.EMPTY;
        mCharacterId = -1;
        mAnchorId = -1;
    }
}
