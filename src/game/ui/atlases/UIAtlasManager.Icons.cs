/*
 * Turns the numbers of items, monsters, spirits, lands and the like into sprites and materials. A
 * lookup goes through the data tables to a sprite name and asks the IconSet of that kind for it.
 * Get logs a name that is missing, Find passes over it in silence, and both then give null.
 * Materials come either from the set's first atlas or, through MaterialOf, from the atlas that
 * holds the sprite, so there the icon and its material must be looked up by the same name.
 */
namespace Quorel;

/// <summary>
/// Icons by the numbers of the things that they show. Where there is no icon, the answer is none; where there ought to be one,
/// the log says so.
/// </summary>
public sealed partial class UIAtlasManager
{
    /// <summary>
    /// Both the item set and the field category set are asked for this name, so each needs a sprite
    /// of its own called so.
    /// </summary>
    private const string QuestionMark = "QuestionMark";
    /// <summary>
    /// The complaints reach the log only when MaterialOf finds no entry for the atlas, as before
    /// the set is filled. An unknown sprite name alone doesn't cause one, since it falls back to
    /// the first atlas.
    /// </summary>
    private const string ItemComplaint = "アイテムアイコンのもつアトラス番号の情報が不正です.";
    private const string MonsterComplaint = "モンスターアイコンのもつアトラス番号の情報が不正です.";
    private const string FurnitureComplaint = "家具アイコンのもつアトラス番号の情報が不正です.";
    private const string CardComplaint = "カードアイコンのもつアトラス番号の情報が不正です.";

    public Sprite? GetSpriteFromCommonAtlas(CUiCommonAtlasData.ICON_COMMON icon_enum) =>
        common.Get(CUiCommonAtlasData.GetData((int)icon_enum).mName);

    public Sprite? GetSpriteFromCommonAtlasByName(string name) => common.Get(name);

    /// <summary>
    /// Null until the set has been filled, as for the other materials taken from a first atlas.
    /// </summary>
    public Material? GetCommonAtlasMaterial() => common.Material;

    /// <summary>
    /// A name without a sprite gives null and no log entry, unlike in the common and item atlases.
    /// </summary>
    public Sprite? GetSpriteFromCharacterAtlasByName(string name) => character.Find(name);

    /// <summary>The face of a character; that of the player for one without a picture.</summary>
    public Sprite? GetCharacterIcon(int character_id) =>
        character.Find(CCharacterData.GetData(character_id).mIconAtlasName) ?? character.Get(CCharacterData.GetData(1).mIconAtlasName);

    public Material? GetCharacterIconMaterial() => character.Material;

    /// <summary>
    /// The spirit's main element chooses the set, and its resource row the name in it. Without a
    /// set for the element the answer is null, which SpiritsOf has logged.
    /// </summary>
    public Sprite? GetSpiritIcon(int spirit_id)
    {
        var spirit = CSpiritData.GetData(spirit_id);
        return SpiritsOf(spirit)?.Get(CSpiritResourceData.GetData(spirit.mSpiritResourceId).mIconAtlasName);
    }

    /// <summary>
    /// Goes through the same choice of set as GetSpiritIcon, so that picture and material belong
    /// together.
    /// </summary>
    public Material? GetSpiritIconMaterial(int spirit_id) => SpiritsOf(CSpiritData.GetData(spirit_id))?.Material;

    public Sprite? GetSpriteFromItemAtlasByName(string name) => item.Get(name);

    public Sprite? GetItemIcon(int item_id) => item.Find(ItemSprite(item_id));

    /// <summary>
    /// An item without a sprite still gets the first atlas's material, although GetItemIcon gives
    /// null for it.
    /// </summary>
    public Material? GetItemIconMaterial(int item_id) => item.MaterialOf(ItemSprite(item_id), ItemComplaint);

    /// <summary>Stands for an item that the player doesn't know yet.</summary>
    public Sprite? GetItemIconQuestion() => item.Get(QuestionMark);

    /// <summary>
    /// Takes the first atlas's material without looking for the sprite, so the question mark has to
    /// lie in that atlas.
    /// </summary>
    public Material? GetItemIconQuestionMaterial() => item.Material;

    public Sprite? GetMonsterIcon(int monster_id) => monster.Find(CMonsterData.GetData(monster_id).mImageAtlasName);

    public Material? GetMonsterIconMaterial(int monster_id) =>
        monster.MaterialOf(CMonsterData.GetData(monster_id).mImageAtlasName, MonsterComplaint);

    public Sprite? GetMonsterFaceIcon(int monster_id) => monster.Find(CMonsterData.GetData(monster_id).mFaceAtlasName);

    /// <summary>
    /// The face has a name apart from that of the whole picture and may lie in another atlas, so
    /// its material is looked up by its own name.
    /// </summary>
    public Material? GetMonsterFaceIconMaterial(int monster_id) =>
        monster.MaterialOf(CMonsterData.GetData(monster_id).mFaceAtlasName, MonsterComplaint);

    /// <summary>
    /// Two steps lead to the name: the recipe gives the number of its icon, and that number the row
    /// with the sprite's name.
    /// </summary>
    public Sprite? GetRecipeIcon(int recipe_id) =>
        recipe.Get(CRecipeResourceData.GetData(CRecipeData.GetData(recipe_id).mRecipeIconId).mAtlasName);

    public Material? GetRecipeIconMaterial() => recipe.Material;

    public Sprite? GetSpriteFromFurnitureAtlasByName(string name) => furniture.Find(name);

    /// <param name="color_num">1 to 3 for the other colours of the piece.</param>
    public Sprite? GetFurnitureIcon(int layout_obj_id, int color_num) => furniture.Find(FurnitureSprite(layout_obj_id, color_num));

    /// <summary>
    /// Goes by the normal colour only. For a coloured piece in another atlas,
    /// GetMaterialFromFurnitureIconMaterial finds the material by the sprite's own name.
    /// </summary>
    public Material? GetFurnitureIconMaterial(int layout_obj_id) =>
        furniture.MaterialOf(FurnitureSprite(layout_obj_id, 0), FurnitureComplaint);

    /// <param name="atlas_name">Name of a sprite.</param>
    public Material? GetMaterialFromFurnitureIconMaterial(string atlas_name) => furniture.MaterialOf(atlas_name, FurnitureComplaint);

    public Sprite? GetSpriteFromAreaMapAtlasByName(string name) => areaMap.Find(name);

    public Sprite? GetAreaMapIcon(int land_id) => areaMap.Find(LandPictures(land_id).mAreaSelectionMapAtlasName);

    public Sprite? GetSpriteFromAreaMapObjAtlasByName(string name) => areaMapObject.Find(name);

    /// <param name="atlas_no">1 to 3.</param>
    public Sprite? GetAreaMapObjIcon(int land_id, int atlas_no)
    {
        var pictures = LandPictures(land_id);
        // Other numbers give a null name, for which Find answers null without a log entry.
        return areaMapObject.Find(atlas_no switch
        {
            1 => pictures.mAreaSelectionObjAtlasName1,
            2 => pictures.mAreaSelectionObjAtlasName2,
            3 => pictures.mAreaSelectionObjAtlasName3,
            _ => null,
        });
    }

    public Sprite? GetSpriteFromFieldCategoryAtlasByName(string name) => fieldCategory.Find(name);

    public Sprite? GetLandIcon(int land_id) => fieldCategory.Get(LandPictures(land_id).mIconAtlasName);

    /// <summary>Stands for a land that the player doesn't know yet.</summary>
    public Sprite? GetLandIconQuestion() => fieldCategory.Get(QuestionMark);

    public Sprite? GetSpriteFromEtcAtlas(CUiEtcAtlasData.ICON_ETC icon_enum) =>
        etc.Get(CUiEtcAtlasData.GetData((int)icon_enum).mUiEtcIconName);

    /// <summary>
    /// Null is allowed and gives null, so a caller may pass on a name that was never set.
    /// </summary>
    public Sprite? GetSpriteFromEtcAtlasByName(string? name) => etc.Find(name);

    public Material? GetEtcIconMaterial() => etc.Material;

    /// <summary>
    /// The picture is that of the item's category, so items of one category share it.
    /// </summary>
    public Sprite? GetItemCategoryIcon(int item_id) =>
        etc.Find(CItemCategoryData.GetData(CItemData.GetData(item_id).mItemCategory).mAtlasName);

    public Sprite? GetFurnitureCategoryIcon(int layout_obj_id) =>
        etc.Find(CLayoutObjectCategoryData.GetData(CLayoutObjectData.GetData(layout_obj_id).mObjectCategory).mIconAtlasName);

    public Sprite? GetElementCategoryIcon(int element_category) => etc.Get(CElementData.GetData(element_category).mElementIconName);

    public Sprite? GetSpiritRankFrame(int spirit_id)
    {
        var rank = RankOf(spirit_id, out bool isEvolved);
        // Both frames are in the rank's row; RankOf tells which one applies.
        return etc.Get(isEvolved ? rank.mFrameIconName2 : rank.mFrameIconName1);
    }

    public Sprite? GetSpiritRankFrameGauge(int spirit_id)
    {
        var rank = RankOf(spirit_id, out bool isEvolved);
        // The gauge's frame is taken from the common atlas, while the plain frame comes from the
        // etc atlas.
        return common.Get(isEvolved ? rank.mGaugeFrameIconName2 : rank.mGaugeFrameIconName1);
    }

    /// <param name="quest_type">-1 for fights.</param>
    public Sprite? GetQuestTypeIcon(int quest_type) => GetSpriteFromEtcAtlas(quest_type == -1
        ? CUiEtcAtlasData.ICON_ETC.ICON_QUEST_TYPE_BATTLE
        : (CUiEtcAtlasData.ICON_ETC)CQuestCategoryData.GetData(quest_type).mResourceId);

    /// <summary>The stamp on a quest that is achieved or complete; none before.</summary>
    public Sprite? GetQuestStatusIcon(int quest_status) => quest_status switch
    {
        < 3 => null,
        3 => GetSpriteFromCommonAtlas(CUiCommonAtlasData.ICON_COMMON.SPRITE_STAMP_TITLE_QUEST_START),
        _ => GetSpriteFromCommonAtlas(CUiCommonAtlasData.ICON_COMMON.SPRITE_STAMP_TITLE_QUEST_CLEAR),
    };

    public Sprite? GetQuestStampIcon(bool is_open) => GetSpriteFromCommonAtlas(is_open
        ? CUiCommonAtlasData.ICON_COMMON.SPRITE_STAMP_POPUP_QUEST_OPEN
        : CUiCommonAtlasData.ICON_COMMON.SPRITE_STAMP_POPUP_QUEST_COMP);

    /// <param name="parts_id">0 to 11.</param>
    public Sprite? GetCardParts(int card_id, int parts_id) => cardParts.Find(CardSprite(card_id, parts_id));

    /// <summary>
    /// For a part outside 0 to 11 the name is null, so this gives the first atlas's material while
    /// GetCardParts gives null.
    /// </summary>
    public Material? GetCardPartsMaterials(int card_id, int parts_id) =>
        cardParts.MaterialOf(CardSprite(card_id, parts_id), CardComplaint);

    public Sprite? GetFriendCardSkin(int skin_resource_id) =>
        friendSkin.Get(CFriendSkinResourceData.GetData(skin_resource_id).mAtlasName);

    /// <summary>All skins are drawn alike.</summary>
    public Material? GetFriendCardSkinMaterials(int skin_resource_id) => friendSkin.Material;

    /// <summary>
    /// Adds the log entry to the choice by element. Callers must expect null, as both icon methods
    /// do with their conditional calls.
    /// </summary>
    private IconSet? SpiritsOf(in CSpiritData.SSpiritData spirit)
    {
        var found = SpiritsOf((CElementData.ELEMENT)spirit.mElementMain);
        if (found is null) SystemLog.OutputLogError("顔グラフィックを参照した精霊の属性が不定です.");
        return found;
    }

    /// <summary>
    /// Shared by the icon and its material, so that both go by the same name.
    /// </summary>
    private static string? ItemSprite(int id) => CItemResourceData.GetData(CItemData.GetData(id).mItemIconId).mAtlasName;

    private static string? FurnitureSprite(int id, int colour)
    {
        var pictures = CLayoutObjectResourceData.GetData(CLayoutObjectData.GetData(id).mResourceId);
        // Any number but 1 to 3 means the normal picture, which is why 0 serves for the material.
        return colour switch
        {
            1 => pictures.mIconAtlasNameChange1,
            2 => pictures.mIconAtlasNameChange2,
            3 => pictures.mIconAtlasNameChange3,
            _ => pictures.mIconAtlasNameNomal,
        };
    }

    /// <summary>
    /// Lands point to a row of pictures by number, so several lands may share one row.
    /// </summary>
    private static CWorldLandResourceData.SWorldLandResourceData LandPictures(int id) =>
        CWorldLandResourceData.GetData(CWorldLandData.GetData(id).mLandResourceId);

    private static CSpiritRankData.SSpiritRankData RankOf(int spirit, out bool isEvolved)
    {
        var data = CSpiritData.GetData(spirit);
        // Level 1 still counts as not evolved; from level 2 on the second set of frames is used.
        isEvolved = data.mEvoLevel > 1;
        return CSpiritRankData.GetData(data.mRankId);
    }

    private static string? CardSprite(int card, int part)
    {
        var pictures = CCardCollectionResourceData.GetData(CCardCollectionData.GetData(card).mResourceId);
        // Parts count from 0 but the names from 01, so part 4 takes mAtlasName_05. A number beyond
        // 11 gives null instead of an error.
        return part switch
        {
            0 => pictures.mAtlasName_01,
            1 => pictures.mAtlasName_02,
            2 => pictures.mAtlasName_03,
            3 => pictures.mAtlasName_04,
            4 => pictures.mAtlasName_05,
            5 => pictures.mAtlasName_06,
            6 => pictures.mAtlasName_07,
            7 => pictures.mAtlasName_08,
            8 => pictures.mAtlasName_09,
            9 => pictures.mAtlasName_10,
            10 => pictures.mAtlasName_11,
            11 => pictures.mAtlasName_12,
            _ => null,
        };
    }
}
