using static Quorel.CCharacterLocatePlacementTypeEnum;
using static Quorel.CTownData.TOWN_AREA;
using static Quorel.CVillagerListFilterCategoryData.VILLAGERLIST_FILTER_CATEGORY;

namespace Quorel;

/// <summary>What the villager menu asks about those who live in the town, pass through it or work there.</summary>
public static class Villagers
{
    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    /// <summary>Everybody who has a page, met or not.</summary>
    public static IEnumerable<int> All()
    {
        foreach (var row in CCharacterData.mCharacterDataStructDic.Values)
        {
            if (row is { mCharacterExplainTextId: >= 0, mCharacterPlofileId: >= 0 } && Chapter.IsOpen(row.mChapterId, row.mChapterIdEn))
                yield return row.mCHARACTER_ID;
        }
    }

    public static string NameOfSort(int sort_id) =>
        CVillagerListSortText.GetData(CVillagerListSortCategoryData.GetData(sort_id).mTextId).mSortName ?? "";

    /// <summary>How a category of the list is offered to the player.</summary>
    public static SortPopup.Kind KindOf(int category)
    {
        var row = CVillagerListFilterCategoryData.GetData(category);
        return new(CVillagerListFilterText.GetData(row.mVillagerListCategoryId).mFilterName, row.mAtlasName);
    }

    /// <summary>Whether somebody belongs to a category of the list.</summary>
    /// <param name="is_painter_clerk">Whether who keeps the paint shop counts as one of the shopkeepers.</param>
    public static bool Fits(int character_id, int category, bool is_painter_clerk = true)
    {
        int places = CCharacterData.GetData(character_id).mLocateId;
        CCharacterLocate.SCharacterLocate? first = null;
        if (places >= 0 && CCharacterLocate.GetData(places) is { Length: > 0 } rows)
        {
            foreach (var row in rows.m_data.Values)
            {
                first = row;
                break;
            }
        }
        if (first is not { } place) return category == (int)VILLAGERLIST_FILTER_CATEGORY_VILLAGER;
        var type = (LOCATE_PLACEMENT_TYPE)place.mPlacementType;
        var area = (CTownData.TOWN_AREA)place.mBuilding_TownArea;
        return (CVillagerListFilterCategoryData.VILLAGERLIST_FILTER_CATEGORY)category switch
        {
            VILLAGERLIST_FILTER_CATEGORY_VILLAGER => type != LOCATE_PLACEMENT_TYPE.WANDER && area is not (CARPENTER or PARK or FURNITURE),
            VILLAGERLIST_FILTER_CATEGORY_NO_TRAVELLER => type == LOCATE_PLACEMENT_TYPE.WANDER,
            VILLAGERLIST_FILTER_CATEGORY_CLERK => type == LOCATE_PLACEMENT_TYPE.FIX
                && (area is CARPENTER or PARK or FURNITURE or ITEM or LOTTERY || (area == COLOR && is_painter_clerk)),
            _ => true,
        };
    }

    /// <summary>The request that somebody is waiting for; -1 if there is none.</summary>
    public static int RequestOf(int character_id)
    {
        foreach (var wish in Wishes.Of(character_id))
        {
            if (Wishes.IsUnderWay(wish)) return wish.mREQUEST_ID;
        }
        return -1;
    }

    /// <summary>Whether somebody only visits the town and would like a house there, before any other wish.</summary>
    public static bool IsVisitor(int character_id) => PlacementOf(character_id) == LOCATE_PLACEMENT_TYPE.SETTLE
        && !CCharacterData.GetData(character_id).mIsMainCharacter && !CheckLiveInHouse(character_id);

    /// <summary>Whether a house of somebody's people stands in the town. Who only passes through has none.</summary>
    public static bool CheckLiveInHouse(int character_id)
    {
        if (PlacementOf(character_id) == LOCATE_PLACEMENT_TYPE.WANDER) return false;
        int species = CCharacterData.GetData(character_id).mCharacterSpecies;
        foreach (var site in CTownBuildingAnchorData.mTownBuildingAnchorDataStructDic.Values)
        {
            if (site.mBuildingCategory == (int)CTownBuildingCategoryData.BUILDING_CATEGORY.VILLAGER
                && Player.IsBuilding(site.mBUILDING_ANCHOR_ID)
                && Player.GetBuildingParam(site.mBUILDING_ANCHOR_ID).mCharacterSpeciesId == species) return true;
        }
        return false;
    }

    /// <summary>Whether there is a profile to turn to: not of who has yet to come, nor of a settler whom the player doesn't know.</summary>
    public static bool CheckBookButtonInteractable(int character_id) =>
        CCharacterData.GetData(character_id).mLocateId < 0 || PlacementOf(character_id) switch
        {
            null => false,
            LOCATE_PLACEMENT_TYPE.SETTLE => Player.GetLoveParam(character_id).mLevel >= 0,
            _ => true,
        };

    /// <summary>How somebody is placed in the town now; none for who isn't.</summary>
    public static LOCATE_PLACEMENT_TYPE? PlacementOf(int character_id)
    {
        int places = CCharacterData.GetData(character_id).mLocateId, place = Player.GetLocateParam(character_id).mLocateNo;
        return places >= 0 && place >= 0 && CCharacterLocate.GetData(places) is { } rows && rows.m_data.TryGetValue(place, out var row)
            ? (LOCATE_PLACEMENT_TYPE)row.mPlacementType : null;
    }
}
