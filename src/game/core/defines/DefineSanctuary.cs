namespace Quorel;

/// <summary>The districts of the sanctuary and the states of what grows there.</summary>
public static class DefineSanctuary
{
    public const int SANCTUARY_HOKORA_FLOWER_NUM = 3;
    public const int SANCTUARY_FARM_HILL_NUM = 3;
    public const int SANCTUARY_MINE_DEPOSIT_NUM = 3;

    public enum SANCTUARY_DISTRICT { NONE, HOKORA, FARM, MINE }

    public enum HOKORA_FLOWER_STATE { NONE, SEALED, EMPTY, GROWING, COMPLETE }

    public enum FARM_HILL_STATE { NONE, SEALED, EMPTY, GROWING, COMPLETE }

    public enum MINE_DEPOSIT_STATE { NONE, SEALED, EMPTY, GROWING, COMPLETE }
}
