/*
 * Assigns a folder to each kind of asset, with the values of RESOURCE_CATEGORY as the keys of the
 * rows.
 */
namespace Quorel;

/// <summary>Folders of assets by kind. Names are put right behind them, so they end with "/".</summary>
public abstract class CResourcePathData : Table<CResourcePathData.SResourcePathData>
{
    public static TableRows<SResourcePathData> mResourcePathDataStructDic => Rows;

    /// <summary>
    /// Values follow from the order, 0 to 28, and MAX is their count, 29. A member put in between
    /// would move the later ones onto other rows.
    /// </summary>
    public enum RESOURCE_CATEGORY
    {
        PREFAB_COMMON,
        CHARACTER,
        MONSTER,
        EFFECT,
        OBJECT_TREE,
        UI_ATRAS,
        UI_TEXTURE,
        UI_MATERIAL,
        PREFAB_UI,
        PREFAB_UI_COMMON,
        PREFAB_UI_PLAYER,
        PREFAB_UI_FIELD,
        PREFAB_UI_WORLD,
        PREFAB_UI_MYTOWN,
        PREFAB_UI_SPIRIT,
        PREFAB_UI_QUEST,
        PREFAB_UI_PICTURE_BOOK,
        PREFAB_UI_TITLE,
        PREFAB_UI_HELP,
        PREFAB_TITLE,
        PREFAB_FIELD,
        PREFAB_SANCTUARY_HOKORA,
        PREFAB_SANCTUARY_FARM,
        PREFAB_SANCTUARY_MINE,
        PREFAB_WORLD,
        PREFAB_MYTOWN,
        PREFAB_MYHOME,
        PREFAB_VILLAGER,
        PREFAB_CUSTOMSQUARE,
        MAX,
    }

    public struct SResourcePathData
    {
        /// <summary>
        /// The keys listed are those whose rows must be there, here only PREFAB_COMMON.
        /// </summary>
        [Named((int)RESOURCE_CATEGORY.PREFAB_COMMON)] public int mRESOURCE_CATEGORY;
        public string? mPath;
    }
}
