namespace Quorel;

/// <summary>How far away the boxes of the dice minigame stand.</summary>
public static class CFieldTreasureBoxMinigame01TypeEnum
{
    public enum TREASURE_BOX_MINIGAME01_TYPE
    {
        NEAR_01,
        MIDDLE_01,
        FAR_01,
        MAX,
    }
}
