namespace Quorel;

/// <summary>
/// The scenes of the game. Their order tells something: up to START the player's record may not exist yet; from TITLE on it
/// is saved at each change; from WORLD on a scene is entered behind the loading window.
/// </summary>
public static class DefineScene
{
    public enum SCENE
    {
        NONE = -1,
        SET_UP = 0,
        DOWNLOAD = 1,
        SET_UP_BUNDLE = 2,
        START = 3,
        TITLE = 4,
        WORLD = 5,
        MYHOME = 6,
        VILLAGER = 7,
        MYTOWN = 8,
        SANCTUARY = 9,
        FIELD = 10,
        EVENT = 11,
        SPIRIT_TALK = 12,
        VISIT = 13,
        DEBUG = 14,
        VIEW_CHARACTER = 15,
        EDIT_ACTION = 16,
        VIEW_FURNITURE = 17,
        EDIT_STAGE = 18,
        VIEW_SOUND = 19,
        SELECT_EVENT = 20,
        VIEW_ACTION = 21,
        MAX = 22,
    }
}
