/*
 * Gives each kind of place a scale for characters and, if set, a piece of music, with the members
 * of MAP_CATEGORY as keys.
 */
namespace Quorel;

/// <summary>How large characters appear in each kind of place, and its music.</summary>
public abstract class CMapCategoryData : Table<CMapCategoryData.SMapCategoryData>
{
    public static TableRows<SMapCategoryData> mMapCategoryDataStructDic => Rows;

    /// <summary>
    /// CMapData compares its category with these values as numbers, so a member put in between
    /// shifts those behind it.
    /// </summary>
    public enum MAP_CATEGORY
    {
        MAP_TITLE,
        MAP_TOWN,
        MAP_FIELD,
        MAP_WORLD,
        MAP_MYROOM,
        MAP_HOUSE,
        MAP_FARM,
        MAP_MINE,
        MAP_HOKORA,
        MAP_SQUARE,
        MAP_MOVIE,
        MAX,
    }

    public struct SMapCategoryData
    {
        [Named] public int mMAP_CATEGORY;

        /// <summary>In percent.</summary>
        [Within(1)] public int mCharacterScale;

        [RefersTo<CSoundBgmResourceData>, OrNone] public int mSoundBgmResourceId;
    }
}
