/*
 * Holds a piece of furniture's id, colour, rotation and pattern for saving; given an id alone, the
 * constructor sets the other three to 0.
 */
namespace Quorel;

/// <summary>What stands on a cell of a room.</summary>
[SavedRecord]
public struct PlayerFurnitureLayoutData
{
    public int FurnitureId;
    public int FurnitureColor;
    public int FurnitureRot;
    public int FurniturePattern;

    public PlayerFurnitureLayoutData(int id) : this(id, 0, 0, 0) { }

    public PlayerFurnitureLayoutData(int id, int color, int rot, int pattern)
    {
        FurnitureId = id;
        FurnitureColor = color;
        FurnitureRot = rot;
        FurniturePattern = pattern;
    }
}
