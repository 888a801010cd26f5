/*
 * Numbers the scenes and gives each a prefab path, with the debug scenes in a folder of their own.
 * Values and paths are tied together only by their names, so a new scene needs an entry in both
 * lists.
 */
namespace Quorel;

/// <summary>
/// The scenes of the game. Their order tells something: up to START the player's record may not exist yet; from TITLE on it
/// is saved at each change; from WORLD on a scene is entered behind the loading window.
/// </summary>
public static class DefineScene
{
    /// <summary>
    /// The values are compared by size as well as matched: FadeSystem.ContinueCheck lets everything
    /// up to START go without a fade, so a scene numbered below START would lose its fade.
    /// </summary>
    public enum SCENE
    {
        /// <summary>
        /// Being below 0, this also counts as up to START in such comparisons.
        /// </summary>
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
        /// <summary>
        /// This and SPIRIT_TALK lie beyond START, so ContinueCheck has to name them to leave out
        /// their fades.
        /// </summary>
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
        /// <summary>
        /// One more than the last scene, 22 for the values 0 to 21; it must rise when a scene is
        /// added at the end.
        /// </summary>
        MAX = 22,
    }

    public const string SCENE_PATH_SET_UP = "Prefabs/Scene/SetUpScene";
    public const string SCENE_PATH_DOWNLOAD = "Prefabs/Scene/DownloadScene";
    public const string SCENE_PATH_SET_UP_BUNDLE = "Prefabs/Scene/SetUpBundleScene";
    public const string SCENE_PATH_START = "Prefabs/Scene/StartScene";
    public const string SCENE_PATH_TITLE = "Prefabs/Scene/TitleScene";
    public const string SCENE_PATH_WORLD = "Prefabs/Scene/WorldScene";
    public const string SCENE_PATH_MYHOME = "Prefabs/Scene/MyHomeScene";
    public const string SCENE_PATH_VILLAGER = "Prefabs/Scene/VillagerScene";
    public const string SCENE_PATH_MYTOWN = "Prefabs/Scene/MyTownScene";
    public const string SCENE_PATH_SANCTUARY = "Prefabs/Scene/SanctuaryScene";
    public const string SCENE_PATH_FIELD = "Prefabs/Scene/FieldScene";
    public const string SCENE_PATH_EVENT = "Prefabs/Scene/EventScene";
    public const string SCENE_PATH_SPIRIT_TALK = "Prefabs/Scene/SpiritTalkScene";
    public const string SCENE_PATH_VISIT = "Prefabs/Scene/VisitScene";
    public const string SCENE_PATH_DEBUG = "Prefabs/Scene/Debug/DebugScene";
    public const string SCENE_PATH_VIEW_CHARACTER = "Prefabs/Scene/Debug/ViewCharacterScene";
    public const string SCENE_PATH_EDIT_ACTION = "Prefabs/Scene/Debug/EditActionScene";
    public const string SCENE_PATH_VIEW_FURNITURE = "Prefabs/Scene/Debug/ViewFurnitureScene";
    public const string SCENE_PATH_EDIT_STAGE = "Prefabs/Scene/Debug/EditStageScene";
    public const string SCENE_PATH_VIEW_SOUND = "Prefabs/Scene/Debug/ViewSoundScene";
    public const string SCENE_PATH_SELECT_EVENT = "Prefabs/Scene/Debug/SelectEventScene";
    public const string SCENE_PATH_VIEW_ACTION = "Prefabs/Scene/Debug/ViewActionScene";
}
