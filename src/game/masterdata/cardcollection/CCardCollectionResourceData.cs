/*
 * Gives for each card resource number the path of the whole picture and the names of the sprites
 * for its twelve pieces, which CCardCollectionData reaches through mResourceId.
 */
namespace Quorel;

/// <summary>The pictures of the cards: the whole one, and the twelve pieces of which it is put together.</summary>
public abstract class CCardCollectionResourceData : Table<CCardCollectionResourceData.SCardCollectionResourceData>
{
    public static TableRows<SCardCollectionResourceData> mCardCollectionResourceDataStructDic => Rows;

    public struct SCardCollectionResourceData
    {
        /// <summary>
        /// The key to which mResourceId of a card refers.
        /// </summary>
        public int mCARD_RESOURCE_ID;
        /// <summary>
        /// A texture path of its own, unlike the pieces below, which are sprite names inside an
        /// atlas.
        /// </summary>
        [Asset<Texture>] public string? mResourcePath;
        /// <summary>
        /// Each piece names two atlases, so its sprite may lie in either one, and the pieces of a
        /// card needn't share one. The suffix runs from 01 to 12, one column for each piece.
        /// </summary>
        [SpriteOf("UI/Atlas/UI_CardParts_Atlas_01", "UI/Atlas/UI_CardParts_Atlas_02")] public string? mAtlasName_01;
        [SpriteOf("UI/Atlas/UI_CardParts_Atlas_01", "UI/Atlas/UI_CardParts_Atlas_02")] public string? mAtlasName_02;
        [SpriteOf("UI/Atlas/UI_CardParts_Atlas_01", "UI/Atlas/UI_CardParts_Atlas_02")] public string? mAtlasName_03;
        [SpriteOf("UI/Atlas/UI_CardParts_Atlas_01", "UI/Atlas/UI_CardParts_Atlas_02")] public string? mAtlasName_04;
        [SpriteOf("UI/Atlas/UI_CardParts_Atlas_01", "UI/Atlas/UI_CardParts_Atlas_02")] public string? mAtlasName_05;
        [SpriteOf("UI/Atlas/UI_CardParts_Atlas_01", "UI/Atlas/UI_CardParts_Atlas_02")] public string? mAtlasName_06;
        [SpriteOf("UI/Atlas/UI_CardParts_Atlas_01", "UI/Atlas/UI_CardParts_Atlas_02")] public string? mAtlasName_07;
        [SpriteOf("UI/Atlas/UI_CardParts_Atlas_01", "UI/Atlas/UI_CardParts_Atlas_02")] public string? mAtlasName_08;
        [SpriteOf("UI/Atlas/UI_CardParts_Atlas_01", "UI/Atlas/UI_CardParts_Atlas_02")] public string? mAtlasName_09;
        [SpriteOf("UI/Atlas/UI_CardParts_Atlas_01", "UI/Atlas/UI_CardParts_Atlas_02")] public string? mAtlasName_10;
        [SpriteOf("UI/Atlas/UI_CardParts_Atlas_01", "UI/Atlas/UI_CardParts_Atlas_02")] public string? mAtlasName_11;
        [SpriteOf("UI/Atlas/UI_CardParts_Atlas_01", "UI/Atlas/UI_CardParts_Atlas_02")] public string? mAtlasName_12;
    }
}
