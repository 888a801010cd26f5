using static Quorel.CTownBuildingCategoryData;

namespace Quorel;

/// <summary>What buildings look like, what they cost, and what the carpenters are able to build.</summary>
internal static class Carpentry
{
    /// <summary>Houses of villagers that the town has room for.</summary>
    public const int MostHouses = 10;

    /// <summary>Where the player lives.</summary>
    public static int HomeSite => CTownBuildingCategoryData.GetData((int)BUILDING_CATEGORY.MYHOME).mBuildingAnchorId;

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    /// <summary>The level of the carpenter's workshop; 0 while there is none.</summary>
    private static int WorkshopLevel
    {
        get
        {
            int site = CTownData.GetData((int)CTownData.TOWN_AREA.CARPENTER).mBuildingAnchorId;
            int building = Player.GetBuildingParam(site).mBuildingId;
            return building < 0 ? 0 : CTownBuildingData.GetData(building).mBuildingLv;
        }
    }

    public static BUILDING_CATEGORY CategoryOf(int building) =>
        (BUILDING_CATEGORY)CTownBuildingData.GetData(building).mBuildingCategory;

    public static bool IsVillagersHouse(int building) => building >= 0 && CategoryOf(building) == BUILDING_CATEGORY.VILLAGER;

    public static void LoadPicture(in CTownBuildingData.STownBuildingData building)
    {
        var pictures = CTownBuildingResourceData.GetData(building.mResourceId);
        MaskedPicture.Load(pictures.mIconResourcePath, pictures.mIconMaskResourcePath);
    }

    /// <summary>Shows a building whose picture has been loaded. For none the image stays as it is: on maps, a scaffold.</summary>
    public static void ShowBuilding(this Image image, int building)
    {
        if (building < 0) return;
        var pictures = CTownBuildingResourceData.GetData(CTownBuildingData.GetData(building).mResourceId);
        image.ShowMasked(pictures.mIconResourcePath, pictures.mIconMaskResourcePath);
    }

    public static List<UserItem> MaterialsOf(in CTownBuildingData.STownBuildingData building) => ItemSlots.Read(1,
        (building.mDevItemId1, building.mDevItemNum1), (building.mDevItemId2, building.mDevItemNum2),
        (building.mDevItemId3, building.mDevItemNum3), (building.mDevItemId4, building.mDevItemNum4),
        (building.mDevItemId5, building.mDevItemNum5), (building.mDevItemId6, building.mDevItemNum6));

    /// <summary>Whether the player has coins and materials for a building, whoever is free to build it.</summary>
    public static bool CanPay(in CTownBuildingData.STownBuildingData building) =>
        Player.GetGold() >= building.mDevMoney && MaterialsOf(building).TrueForAll(Player.HasEnough);

    /// <summary>Whether the workshop has the level that a building asks for.</summary>
    public static bool IsKnown(in CTownBuildingData.STownBuildingData building) => WorkshopLevel >= building.mDevCraftLevel;

    /// <summary>Houses of those who may settle, and empty ones. Who has always lived here doesn't count.</summary>
    public static int CountHouses()
    {
        int count = 0;
        foreach (var site in Player.GetListBuildingParam())
        {
            if (!IsVillagersHouse(site.mBuildingId)) continue;
            if (site.mCharacterSpeciesId < 0 || CCharacterSpeciesEnum.GetData(site.mCharacterSpeciesId).mSettleFlag) count++;
        }
        return count;
    }
}
