using static Quorel.TownObjectData;

namespace Quorel.Tests.Game;

/// <summary>Has houses built, and offers them to those who look for one.</summary>
internal sealed class Landlord(Playthrough game)
{
    /// <summary>Two of those who look for a house are in the town at a time. Among more than these, one is long waited for.</summary>
    private const int MostSeekers = 4;

    private static PlayerDataManager Player => Playthrough.Player;

    private static IEnumerable<PlayerTownBuildingParameter> Sites => Player.GetListBuildingParam();

    /// <summary>Builds a house for somebody who asks for one, and waits for them.</summary>
    public void HouseSomebody()
    {
        game.Walker.GoOutAndBack();
        var asking = Walker.Bearing(Walker.HouseMark);
        Assert.True(asking.Count > 0, "The town has to grow, and nobody asks for a house.");
        int seeker = asking[0];
        Build();
        int seekers = Player.GetListLocateParam().Count(static place => IsHomeless(place.mCharacterId));
        Assert.True(seekers <= MostSeekers, $"{seekers} look for a house at once.");
        game.Walker.WaitFor(seeker, Walker.HouseMark);
        game.Walker.TalkTo(seeker, "the house", () => !IsHomeless(seeker), () => game.Hands.Tap("Button_Wish"));
        game.Walker.GoToTown();
    }

    private static bool IsHomeless(int villager)
    {
        var character = CCharacterData.GetData(villager);
        return character.mCharacterType != (int)CCharacterTypeEnum.CHARACTER_TYPE.NOT_LOVE
            && !Sites.Any(site => site.mCharacterSpeciesId == character.mCharacterSpecies);
    }

    /// <summary>
    /// Orders the first house of the catalogue, unless one is empty or in work since before an end of the program, and unwraps it
    /// when its time is over.
    /// </summary>
    private void Build()
    {
        var house = CTownBuildingData.mTownBuildingDataStructDic.Values.First(static row =>
            Carpentry.IsVillagersHouse(row.mBUILDING_ID) && row.mBUILDING_ID != UICarpenterShoppingController.DEFAULT_BUILDING_ID);
        if (!Sites.Any(static site => Carpentry.IsVillagersHouse(site.mBuildingId) && site.mCharacterSpeciesId < 0)) Order(house);
        if (!Sites.Any(static site => site.mIsBuild)) return;
        game.Walker.GoToWorld();
        game.Wait(TimeSpan.FromMinutes(house.mDevTime));
        game.Walker.Enter(OBJECT_SPECIES.CONSTRUCTION, static () => !Sites.Any(static site => site.mIsBuild));
        game.Walker.GoToTown();
    }

    private void Order(CTownBuildingData.STownBuildingData house)
    {
        game.Grant(house.mDevItemId1, house.mDevItemNum1);
        game.Grant(house.mDevItemId2, house.mDevItemNum2);
        game.Grant(house.mDevItemId3, house.mDevItemNum3);
        game.Walker.Enter(OBJECT_SPECIES.CARPENTER, static () => Sight.Shows("UI_ShopFront"));
        game.Reader.Press("UI_ShopFront/Controller/Button_B", "UI_ShopFront/Controller/Button_A",
            "UI_Carpenter_Shopping/Controller/Button_Confirmation", "UI_Carpenter_HomeConfirmation/Controller/Button_Create");
        game.Reader.Pursue("choose a site", static () => Sites.Any(static site => site.mIsBuild));
    }
}
