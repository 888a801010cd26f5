namespace Quorel;

/// <summary>What a hex is: its place, its neighbours and its meaning for the stage.</summary>
[SavedRecord]
public sealed class StageHexParameter
{
    /// <summary>What a hex holds when the board begins.</summary>
    public enum HEX_CATEGORY
    {
        PLAIN,
        ENEMY,
        TREE,
        TREASURE_BOX,
        WARP,
        POISON,
        BURN,
    }

    public int mHexId = -1;

    // Columns count to the right, rows away from the viewer. Odd rows lie half a hex further right.
    public int mHexX = -1;
    public int mHexZ = -1;

    /// <summary>The others aren't seen and can't be entered; obstacles stand on them all the same.</summary>
    public bool mEnabled = true;

    /// <summary>Steps look and sound otherwise here.</summary>
    public bool mIsAnother;

    public bool mIsStart;
    public bool mIsClear;
    public bool mIsAdvance;

    // The dice minigame: here lies a treasure, and here never a die.
    public bool mIsMinigame01T;
    public bool mIsMinigame01D;

    public bool mIsCameraLimitLB;
    public bool mIsCameraLimitRF;
    public HEX_CATEGORY mCategory;
    public List<int> mListNeighbors = [];

    public int mNeighborHexBackLeft = -1;
    public int mNeighborHexBackRight = -1;
    public int mNeighborHexLeft = -1;
    public int mNeighborHexRight = -1;
    public int mNeighborHexForwardLeft = -1;
    public int mNeighborHexForwardRight = -1;
}
