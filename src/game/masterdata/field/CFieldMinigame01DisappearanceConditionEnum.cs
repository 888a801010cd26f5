namespace Quorel;

/// <summary>What makes a remark in the dice minigame pointless.</summary>
public static class CFieldMinigame01DisappearanceConditionEnum
{
    public enum DISAPPEARANCE_CONDITION
    {
        NONE,
        MONSTER_APPERED,
        DISE_GET,
        MAX,
    }
}
