/*
 * Pairs an icon id, to which CRecipeData points through mRecipeIconId, with the name of a sprite
 * in the recipe atlas.
 */
namespace Quorel;

/// <summary>The recipes' icons.</summary>
public abstract class CRecipeResourceData : Table<CRecipeResourceData.SRecipeResourceData>
{
    public static TableRows<SRecipeResourceData> mRecipeResourceDataStructDic => Rows;

    public struct SRecipeResourceData
    {
        public int mRECIPE_ICON_ID;
        [SpriteOf("UI/Atlas/UI_Icon_Recipe_Atlas")] public string? mAtlasName;
    }
}
