namespace Quorel;

/// <summary>Says what a touch on an object of the town or of a room has met.</summary>
public sealed class TownObjectData : Component
{
    /// <summary>The tag of every object that carries this and can be tapped in the town.</summary>
    public const string TOWN_OBJECT_TAG = "MyTownObject";

    public OBJECT_SPECIES mObjectSpecies;

    /// <summary>The site on which the building stands.</summary>
    public int mBuildingAnchorId;

    /// <summary>The cell on which a piece of furniture stands.</summary>
    public int mFloorId;

    public enum OBJECT_SPECIES
    {
        FLOOR = 0,
        LAYOUT_OBJECT = 1,
        MYHOME = 2,
        POST = 3,

        /// <summary>A cell that belongs to a room and takes no furniture.</summary>
        FLOOR_DISUSE = 4,

        NPC = 5,

        /// <summary>A villager's house.</summary>
        BUILDING = 6,

        CARPENTER = 7,
        FURNITURE = 8,
        SHOP = 9,
        RACE = 10,
        BOARD = 11,
        HOKORA = 12,
        MINE = 13,
        FARM = 14,
        GATE = 15,
        LOTTERY = 16,
        PAINT = 17,
        CONSTRUCTION = 18,
    }
}
