namespace Quorel;

/// <summary>The kinds of stages. MINIGAME_01 is the one with dice and a ranking.</summary>
public static class CFieldMinigameEnum
{
    public enum FIELD_MINIGAME_ENUM
    {
        NORMAL,
        MINIGAME_01,
        MINIGAME_02,
        MAX,
    }
}
