/*
 * Ties each member of ICON_COMMON to the name of a sprite in one atlas, so code can ask for a
 * sprite by member and leave its name to the table.
 */
namespace Quorel;

/// <summary>The sprites of the common atlas that code names.</summary>
public abstract class CUiCommonAtlasData : Table<CUiCommonAtlasData.SUiCommonAtlasData>
{
    public static TableRows<SUiCommonAtlasData> mUiCommonAtlasDataStructDic => Rows;

    /// <summary>
    /// The order gives the keys, 0 to 25, with MAX as their count, 26; a new sprite goes right
    /// before MAX and needs a row of its own.
    /// </summary>
    public enum ICON_COMMON
    {
        ITEM_FRAME_NORMAL,
        ITEM_FRAME_EVENT,
        ITEM_FRAME_CLEAR,
        ITEM_FRAME_MISSION,
        SPRITE_STAR_ON_02,
        SPRITE_STAR_OFF_02,
        SPRITE_ICON_TICKET,
        SPRITE_CHECK_MARK,
        SPRITE_EXCLAMATION_MARK,
        SPRITE_SEED_LEAF,
        SPRITE_SEED_ROCK,
        SPRITE_SEED_LEAF_PICTURE_BOOK,
        SPRITE_SEED_ROCK_PICTURE_BOOK,
        SPRITE_COIN,
        EMOTION_HATE,
        EMOTION_ORDINARILY,
        EMOTION_LOVE,
        SPRITE_STAMP_TITLE_QUEST_START,
        SPRITE_STAMP_TITLE_QUEST_CLEAR,
        SPRITE_STAMP_POPUP_QUEST_OPEN,
        SPRITE_STAMP_POPUP_QUEST_COMP,
        SPRITE_STAMP_NEW,
        BUTTON_ICON_MISSION_ACHIEVED,
        BUTTON_ICON_MISSION_NOT_ACHIEVED,
        TEXT_WORLD_CLEAR,
        TEXT_WORLD_NEW,
        MAX,
    }

    public struct SUiCommonAtlasData
    {
        [Named] public int mICON_COMMON;
        /// <summary>
        /// The names are tied to the atlas at this path, so the path must change along with the
        /// atlas if that is moved.
        /// </summary>
        [SpriteOf("UI/Atlas/UI_Common_Atlas")] public string? mName;
    }
}
