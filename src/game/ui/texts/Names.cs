/*
 * Turns the number of a thing into its name, mostly by two table lookups: the thing's own row
 * holds the number of a name, and that number finds the row of a text table. Items and furniture
 * give a ThingName with singular, plural and article, from which Item and Furniture take the
 * singular. Map chooses by category and borrows from Field, TownArea, Species or the common UI
 * texts. The class keeps no state of its own.
 */
using static Quorel.CMapCategoryData.MAP_CATEGORY;

namespace Quorel;

/// <summary>The names of things in the language of the game, by the numbers of the things. None for one without a name.</summary>
public static class Names
{
    public static string? Item(int id) => ItemForms(id).Singular;

    /// <summary>An item's name with its English article and plural.</summary>
    public static ThingName ItemForms(int id)
    {
        var text = CItemNameText.GetData(CItemData.GetData(id).mItemNameId);
        return new(text.mItemName, text.mPlural, text.mArticle);
    }

    public static string? Furniture(int id) => FurnitureForms(id).Singular;

    /// <inheritdoc cref="ItemForms"/>
    public static ThingName FurnitureForms(int id)
    {
        var text = CLayoutObjectNameText.GetData(CLayoutObjectData.GetData(id).mLayoutObjectNameId);
        return new(text.mLayoutObjectName, text.mPlural, text.mArticle);
    }

    public static string? FurnitureColour(int colour) =>
        CLayoutObjectColorTagText.GetData(CLayoutObjectColorCategoryData.GetData(colour).mLayoutObjColorTagName).mLayoutObjectTagName;

    public static string? Character(int id) => CCharacterNameText.GetData(CCharacterData.GetData(id).mCharacterNameId).mCharacterName;

    public static string? Species(int id) =>
        CCharacterSpeciesNameText.GetData(CCharacterSpeciesEnum.GetData(id).mCaracterSpeciesNameId).mCharacterSpeciesName;

    public static string? Friendship(int level) =>
        CCharacterLovelityNameText.GetData(CCharacterLovelityData.GetData(level).mLovelityNameID).mCharacterLovelityName;

    public static string? Monster(int id) => CMonsterNameText.GetData(CMonsterData.GetData(id).mMonsterNameId).mMonsterName;

    /// <summary>So many monsters of a kind. English names add an "s", unless they end in one like "Grand Scissors".</summary>
    public static string? Monsters(int id, int count)
    {
        string? name = Monster(id);
        // A count of 3 makes "Slime" into "Slimes"; 0 and 1 keep the name as it stands. A null
        // name fails the comparison with false, so it comes back as null instead of a lone "s".
        return count >= 2 && Text.Language == TextLanguage.English && name?.EndsWith('s') == false ? name + "s" : name;
    }

    public static string? Spirit(int id) => CSpiritNameText.GetData(CSpiritData.GetData(id).mSpiritNameId).mSpiritName;

    public static string? Card(int id) => CCardNameText.GetData(CCardCollectionData.GetData(id).mCardNameId).mCardName;

    public static string? Recipe(int id) => CRecipeNameText.GetData(CRecipeData.GetData(id).mRecipeNameId).mRecipeName;

    public static string? Element(int id) => CElementNameText.GetData(CElementData.GetData(id).mNameId).mName;

    public static string? Status(int id) => CAddStatusNameText.GetData(CAddStatusData.GetData(id).mAddStatusTextId).mAddStatusName;

    public static string? Land(int id) => CWorldLandNameText.GetData(CWorldLandData.GetData(id).mLandNameId).mLandName;

    /// <summary>
    /// Takes the number of a land, not of an egg: the land's row holds the number of its egg's name
    /// beside that of its own.
    /// </summary>
    public static string? Egg(int land) => CWorldEggNameText.GetData(CWorldLandData.GetData(land).mEggNameId).mEggName;

    public static string? Field(int id) => CFieldNameText.GetData(CFieldData.GetData(id).mFieldNameId).mFieldName;

    /// <summary>A part of the town, by the keys of its table.</summary>
    public static string? TownArea(int area) => CTownNameText.GetData(CTownData.GetData(area).mTownNameId).mTownName;

    public static string? TownBuilding(int id) =>
        CTownBuildingNameText.GetData(CTownBuildingData.GetData(id).mBuildingNameId).mBuildingName;

    /// <summary>The first building of a category.</summary>
    public static string? Building(int category)
    {
        // The walk stops at the first match in the order in which the dictionary yields its rows,
        // so that order decides where several buildings share a category.
        foreach (var building in CTownBuildingData.mTownBuildingDataStructDic.Values)
        {
            if (building.mBuildingCategory == category) return CTownBuildingNameText.GetData(building.mBuildingNameId).mBuildingName;
        }
        return null;
    }

    public static string? Map(int id)
    {
        var map = CMapData.GetData(id);
        switch ((CMapCategoryData.MAP_CATEGORY)map.mCategory)
        {
            case MAP_TOWN: return UIManager.GetCommonUIText(CCommonUiText.COMMON_UI_TEXT.UI_TEXT_MYTOWN);
            // Goes from the map to its stage and from there to the parent field, so stages of one
            // field share its name.
            case MAP_FIELD: return Field(CFieldStageData.GetData(map.mFieldStageId).mParentFieldId);
            // This number and those in the cases below are keys of the town table, so they must
            // change together with its rows.
            case MAP_WORLD: return TownArea(19);
            case MAP_MYROOM: return TownArea(0);
            case MAP_HOUSE: return Species(map.mCharacterSpecies) + (Text.Language == TextLanguage.English ? "'s house" : "の家");
            case MAP_FARM: return TownArea(17);
            case MAP_MINE: return TownArea(18);
            case MAP_HOKORA: return TownArea(16);
        }
        // A category without a case ends here with null, which makes ConvertTagText leave the map
        // tag as it is written.
        SystemLog.OutputLogWarning("マップカテゴリーが名前を取ってこれる物ではありません。");
        return null;
    }
}
