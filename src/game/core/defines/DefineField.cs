namespace Quorel;

/// <summary>Directions on the board, as the player sees it.</summary>
public static class DefineField
{
    /// <summary>From a hex to its neighbours, clockwise.</summary>
    public enum FIELD_DIRECTION
    {
        NONE,
        FORWARD_LEFT,
        FORWARD_RIGHT,
        RIGHT,
        BACK_RIGHT,
        BACK_LEFT,
        LEFT,
    }

    /// <summary>Thirds of the surroundings of a hex, each between two neighbouring directions.</summary>
    public enum FIELD_CONE_DIRECTION
    {
        NONE,
        FORWARD,
        RIGHT,
        LEFT,
    }
}
