/*
 * Holds the shared numbers and names of the interface as constants and enumerations, without any
 * logic. The enumerations give each member its number explicitly, so a new line between two
 * members shifts none of the others. They all keep -1 for NONE and begin their real values at 0,
 * so a variable that was never set holds the first real member and not NONE. Code that means
 * "nothing chosen" has to assign NONE itself.
 */
namespace Quorel;

/// <summary>Numbers and names by which the whole game speaks of windows, canvases and atlases.</summary>
public static class DefineUI
{
    /// <summary>
    /// With five canvases, the places in a list that counts from 0 run from 0 to 4, which makes the
    /// main canvas at 3 the fourth.
    /// </summary>
    public const int UI_CANVAS_NUM_MAX = 5;

    /// <summary>Place of the main canvas in the list of canvases.</summary>
    public const int UI_CANVAS_MAIN_INDEX = 3;

    /// <summary>
    /// These five names count from 01, while places in the list of canvases count from 0. They are
    /// plain text, so the compiler doesn't notice when one no longer matches the name of its layer.
    /// </summary>
    public const string UI_SORTING_LAYER_NAME_CANVAS_01_EFFECT = "UI_CANVAS_01_EFFECT";
    public const string UI_SORTING_LAYER_NAME_CANVAS_02_EFFECT = "UI_CANVAS_02_EFFECT";
    public const string UI_SORTING_LAYER_NAME_CANVAS_03_EFFECT = "UI_CANVAS_03_EFFECT";
    public const string UI_SORTING_LAYER_NAME_CANVAS_04_EFFECT = "UI_CANVAS_04_EFFECT";
    public const string UI_SORTING_LAYER_NAME_CANVAS_05_EFFECT = "UI_CANVAS_05_EFFECT";

    /// <summary>For models that stand between the windows.</summary>
    public const string UI_SORTING_LAYER_NAME_3D = "UI_CANVAS_05_3D";

    /// <summary>
    /// The number of every window. The class that manages it names it in a <see cref="WindowAttribute"/>.
    /// </summary>
    public enum UI_CALL_DEFINITION
    {
        /// <summary>
        /// Must be assigned where no window is meant: the default of this type is 0, which is
        /// DIALOG_WINDOW_ERROR.
        /// </summary>
        NONE = -1,
        DIALOG_WINDOW_ERROR = 0,
        DIALOG_WINDOW_DOWNLOAD = 1,
        /// <summary>
        /// The digits in a name aren't its number: DIALOG_WINDOW_01 is 2, and OBTAIN_10_WINDOW
        /// further down is 7.
        /// </summary>
        DIALOG_WINDOW_01 = 2,
        DIALOG_WINDOW_02 = 3,
        MESSAGE_TALK_WINDOW = 4,
        INFORMATION = 5,
        OBTAIN_WINDOW = 6,
        OBTAIN_10_WINDOW = 7,
        LEVEL_UP = 8,
        LOVE_LEVEL_UP = 9,
        CHOICES = 10,
        WORKING = 11,
        LOADING = 12,
        SORT_FILTER = 13,
        SERIES_FILTER = 14,
        WATCH_2D = 15,
        PRESENT_BOX = 16,
        RULE = 17,
        /// <summary>
        /// No member has the number 18. A loop from 0 to 105 that casts its counter meets a value
        /// there that has no name, and Enum.IsDefined is false for it.
        /// </summary>
        TUTORIAL_POP = 19,
        HELP_MAIN = 20,
        HELP_CONTACT = 21,
        HELP_PASSWORD = 22,
        HELP_OTHER = 23,
        HELP_CREDIT = 24,
        PLAYER_STATUS = 25,
        SPIRIT_STATUS = 26,
        SPIRIT_TOP = 27,
        SPIRIT_ORGANIZE_SELECT_DECK = 28,
        SPIRIT_ORGANIZE_SELECT_SPIRIT = 29,
        SPIRIT_LIST = 30,
        SPIRIT_POWER_UP_TOP = 31,
        SPIRIT_POWER_UP_STAGE = 32,
        SPIRIT_EVOLUTION_TOP = 33,
        SPIRIT_EVOLUTION_SELECT_ORIGINAL = 34,
        SPIRIT_EVOLUTION_STAGE = 35,
        NPC_LIST = 36,
        NPC_STATUS = 37,
        NPC_3DWATCH = 38,
        PICTURE_BOOK_TOP = 39,
        PICTURE_BOOK_CATALOG = 40,
        PICTURE_BOOK_CONTENT_ITEM = 41,
        PICTURE_BOOK_CONTENT_MONSTER = 42,
        PICTURE_BOOK_CONTENT_RECIPE = 43,
        PICTURE_BOOK_CONTENT_FURNITURE = 44,
        PICTURE_BOOK_CONTENT_EGG = 45,
        PICTURE_BOOK_CONTENT_HOME = 46,
        PICTURE_BOOK_CONTENT_SPIRIT = 47,
        PICTURE_BOOK_MODEL_WATCH = 48,
        FIELD_CONFIRMATION = 49,
        FIELD_MISSION = 50,
        FIELD_ITEM_LIST = 51,
        FIELD_RESULT_01 = 52,
        FIELD_RESULT_02 = 53,
        MINIGAME_RESULT_01 = 54,
        HOKORA_RECIPE_SELECT = 55,
        HOKORA_RECIPE_CONFIRM = 56,
        FARM_AND_MINE_ITEM_SELECT = 57,
        FARM_AND_MINE_ITEM_CONFIRM = 58,
        WORLD_SELECTION = 59,
        WORLD_EVENT_SELECTION = 60,
        WORLD_SELECTION_PARTY = 61,
        WORLD_SELECTION_DETAILS = 62,
        WORLD_EGG = 63,
        WORLD_MINIGAME_RANKING = 64,
        WORLD_MINIGAME_CARD = 65,
        WORLD_MINIGAME_AWARD_CONFIRM = 66,
        WORLD_MINIGAME_REWARD = 67,
        TOWN_MAP = 68,
        TOWN_MAP_VILLAGER = 69,
        SHOP_FRONT = 70,
        ITEM_HINT = 71,
        ITEM_SHOPPING = 72,
        ITEM_CONFIRMATION = 73,
        FURNITURE_SHOPPING = 74,
        FURNITURE_CONFIRMATION = 75,
        FRIEND_MENU = 76,
        FRIEND_CARD = 77,
        FRIEND_ICON_LIST = 78,
        FRIEND_SKIN_LIST = 79,
        PAINT_SHOP = 80,
        PRESENT_ITEM_SHOPPING = 81,
        CUSTOM_SHOPPING = 82,
        SYMBOL_SHOPPING = 83,
        CARPENTER_HOME = 84,
        CARPENTER_HOME_CONFIRMATION = 85,
        CARPENTER_SHOPPING = 86,
        CARPENTER_MAP = 87,
        CARPENTER_MOVE = 88,
        CARPENTER_INFO = 89,
        LOTTERY_PRIZE_CONFIRM = 90,
        LOTTERY_CARD_COLLECTION = 91,
        LOTTERY_DRAWING_LOTMACHINE = 92,
        LOTTERY_CARD_COMPLETE = 93,
        LOGIN_BONUS_CARD = 94,
        QUEST_STATUS = 95,
        QUEST_RESULT = 96,
        QUEST_LIST = 97,
        EVENT_LIST = 98,
        REQUEST_RESULT = 99,
        REVIEW = 100,
        PHOTO = 101,
        CONFIGURATION = 102,
        FULLSCREEN_MESSAGE = 103,
        FULLSCREEN_FILTER = 104,
        /// <summary>
        /// The highest number in use, with no MAX member behind it. An array indexed by these
        /// numbers needs 106 places, of which 18 stays empty; a new window can take 106.
        /// </summary>
        NAME_INPUT = 105,
    }

    /// <summary>Kinds of pictures that are loaded and given back together.</summary>
    public enum UI_ATLAS
    {
        /// <summary>
        /// As an index, this lies before the start of an array, so it must be sorted out before a
        /// kind is used as one.
        /// </summary>
        NONE = -1,
        COMMON = 0,
        ICON_CHARACTER = 1,
        ICON_SPIRIT = 2,
        ICON_ITEM = 3,
        ICON_MONSTER = 4,
        ICON_RECIPE = 5,
        ICON_FURNITURE = 6,
        ICON_AREA_MAP = 7,
        ICON_AREA_MAP_OBJ = 8,
        ICON_FIELD_CATEGORY = 9,
        CARD_PARTS = 10,
        FRIEND_CARD_SKIN = 11,
        /// <summary>
        /// The real kinds run from 0 to 12 without a gap, so a table with a place for each needs 13
        /// entries.
        /// </summary>
        ICON_ETC = 12,
    }

    /// <summary>What the first common dialog shows besides its text.</summary>
    public enum UI_DIALOG_01_TYPE
    {
        NONE = -1,
        /// <summary>
        /// Both the default of this type and a real choice, so a dialog type that was never set
        /// can't be told from this one.
        /// </summary>
        BUTTON_01 = 0,
        BUTTON_02 = 1,
        ITEM_CONSUME = 2,
        ITEM_HAVE = 3,
        PASS_KEY_01 = 4,
        PASS_KEY_02 = 5,
        CONFIRMATION = 6,
    }

    /// <summary>What the button of the error dialog does.</summary>
    public enum UI_DIALOG_ERROR_MOVE_TYPE
    {
        NONE = -1,
        /// <summary>
        /// The default of this type, so a button whose action was never set counts as CLOSE and not
        /// as NONE.
        /// </summary>
        CLOSE = 0,
        RETRY = 1,
        TITLE = 2,
        REBOOT = 3,
        EXIT = 4,
        MAINTENANCE = 5,
        UPDATE = 6,
    }

    /// <summary>Who is seen beside a message.</summary>
    public enum UI_MESSAGE_TYPE
    {
        NONE = -1,
        /// <summary>
        /// The default of this type: neither a character nor a name. The next member differs from
        /// it only in the name.
        /// </summary>
        MESSAGE_CHARACTER_OFF_NAME_OFF = 0,
        MESSAGE_CHARACTER_OFF_NAME_ON = 1,
        MESSAGE_CHARACTER_LEFT = 2,
        MESSAGE_CHARACTER_RIGHT = 3,
        /// <summary>
        /// A separate value and not a flag on top of MESSAGE_CHARACTER_LEFT, so a test for the left
        /// side has to ask for both 2 and 4.
        /// </summary>
        MESSAGE_CHARACTER_LEFT_WITH_BUTTON = 4,
    }
}
