/*
 * Checks the rules behind the villager menu without running the whole game: categories, who may
 * open a profile, who lives in a house, and how the gauge of affection fills. Most tests call Meet
 * first, which puts a single villager into the tables and the player's record, and then ask
 * Villagers about that one. The gauge test needs no villager; it makes its own level table and
 * steps the frames itself.
 */
using static Quorel.CCharacterLocatePlacementTypeEnum.LOCATE_PLACEMENT_TYPE;
using static Quorel.CTownData.TOWN_AREA;

namespace Quorel.Tests.Game;

/// <summary>What the villager menu knows about everybody, and how a friendship is seen to grow.</summary>
public sealed class VillagerRulesTests : PlayerTest
{
    private const int Friend = 7, Home = 3;

    /// <param name="categories">0 for those at home in the town, 1 for travellers, 2 for shopkeepers.</param>
    [Theory]
    [InlineData(-1, HOME, 0)]
    [InlineData((int)SETTLE, HOUSE_C, 0)]
    [InlineData((int)WANDER, PARK, 1)]
    [InlineData((int)FIX, CARPENTER, 2)]
    [InlineData((int)FIX, ITEM, 0, 2)]
    [InlineData((int)SETTLE, PARK)]
    public void PlaceAndWorkDecideOnTheCategory(int placement, CTownData.TOWN_AREA area, params int[] categories)
    {
        Meet(placement, area);

        // Each of the three categories is asked in turn, so a villager may fit several, as the one
        // at ITEM does, or none, as the settler in the park.
        Assert.Equal(categories, Enumerable.Range(0, 3).Where(static c => Villagers.Fits(Friend, c)));
    }

    [Fact]
    public void ThePainterIsAShopkeeperInTheMenuOnly()
    {
        Meet((int)FIX, COLOR);
        Assert.True(Villagers.Fits(Friend, 2));
        Assert.False(Villagers.Fits(Friend, 2, is_painter_clerk: false));
    }

    [Theory]
    [InlineData(-1, true)]
    [InlineData((int)FIX, true)]
    [InlineData((int)SETTLE, false)]
    public void OnlyASettlersProfileWaitsForAFriendship(int placement, bool isOpen)
    {
        Meet(placement, HOUSE_C);
        Assert.Equal(isOpen, Villagers.CheckBookButtonInteractable(Friend));

        // The mere existence of a record opens the profile; its level is still 0.
        Player.GetDictionaryLoveParam()[Friend] = new() { mLevel = 0 };
        Assert.True(Villagers.CheckBookButtonInteractable(Friend));
    }

    [Fact]
    public void OnlyWhoStaysLivesInAHouseOfTheirPeople()
    {
        Meet((int)SETTLE, HOUSE_C);
        Rows(new CTownBuildingAnchorData.STownBuildingAnchorData
        {
            mBUILDING_ANCHOR_ID = Home,
            mBuildingCategory = (int)CTownBuildingCategoryData.BUILDING_CATEGORY.VILLAGER,
        });
        // The building anchor alone isn't enough. The answer changes once the player's record
        // holds a building there whose species, 2, is the one that Meet gives the villager.
        Assert.False(Villagers.CheckLiveInHouse(Friend));

        Player.mPlayerData!.mDictionaryBuildingParam[Home] = new(building_id: 1, character_species_id: 2);

        Assert.True(Villagers.CheckLiveInHouse(Friend));
    }

    [Fact]
    [Provokes("読み込んでいない UI")]
    public void AFriendshipFillsLevelByLevelUpToWhatIsGained()
    {
        // No window celebrates a new level, also after a test that has loaded all of them.
        UIManager.Initialize();
        // Levels 0 to 3 need 60, 120, 180 and 240 points.
        Rows([.. Enumerable.Range(0, 4).Select(static level => new CCharacterLovelityData.SCharacterLovelityData
        {
            mLOVELITY_TYPE_ID = level,
            mLovelityNeedExp = 60 * (level + 1),
        })]);
        // A touch left over from another test would hurry the gauge.
        InputManager.Initialize();
        var gauge = SceneObject.Create("Love").Add<UILoveGaugeController>();
        var bar = SceneObject.Create("Bar").Add<Image>();
        gauge.SetImageLoveExpGauge(bar);
        gauge.SetStatus(new() { mLevel = 0, mExp = 54 });
        gauge.SetStatusAfter(new() { mLevel = 1, mExp = 30 });
        // 54 of 60 points make 0.9. Setting the later status must not move the bar yet.
        Assert.Equal(0.9f, bar.Fill);

        gauge.SetStateLoveMove();
        Frames();
        Frames();
        // After two frames the bar is still rising towards the end of level 0, instead of heading
        // straight down to its final value.
        Assert.InRange(bar.Fill, 0.92f, 0.99f);
        Frames(40);

        Assert.True(gauge.IsWait());
        // The bar has started again for level 1, where 30 of 120 points make 0.25.
        Assert.Equal(0.25f, bar.Fill);
    }

    /// <summary>
    /// A negative placement leaves the villager without a locate id. The group is registered all
    /// the same, but the character's row doesn't point to it.
    /// </summary>
    private void Meet(int placement, CTownData.TOWN_AREA area)
    {
        Rows(new CCharacterData.SCharacterData { mCHARACTER_ID = Friend, mCharacterSpecies = 2, mLocateId = placement < 0 ? -1 : Friend });
        var places = new CCharacterLocate.CLOCATEID();
        Groups<CCharacterLocate.SCharacterLocate>((Friend, places));
        places.Records[0] = new CCharacterLocate.SCharacterLocate { mPlacementType = placement, mBuilding_TownArea = (int)area };
        Player.AddLocateParam(Friend, 0, is_first_talk: true);
    }
}
