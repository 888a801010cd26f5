/*
 * Checks who is in the town after a visit, and where. Invite and Rows fill the tables, the
 * player's data say which houses, quests and carpenters there are, and Visit then builds the town;
 * Find gives null for whoever stayed away. Part of the outcome outlives a single town:
 * TownCharacterManager keeps static state about its people, so a second visit repeats the first
 * until that state is cleared or marked as changed. Tables are therefore filled before the visit
 * that is meant to see them.
 */
using static Quorel.CCharacterLocateMoveTypeEnum;
using static Quorel.CCharacterLocatePlacementTypeEnum;
using static Quorel.CCharacterSpeciesEnum;
using static Quorel.PlayerDwarfParameter;

namespace Quorel.Tests;

/// <summary>Who is in the town, and where.</summary>
public sealed class TownPeopleTests : TownTest
{
    private const int SITE = 30;

    [Fact]
    public void TheTownFillsByPriorities()
    {
        // A house for elves stands on the site. The fairy has none and must come all the same,
        // because she is a main character.
        Player.mPlayerData.mDictionaryBuildingParam[SITE] = new(1, (int)CHARACTER_SPECIES.ELF);
        Invite(1, CHARACTER_SPECIES.ELF, isMain: true);
        Invite(2, CHARACTER_SPECIES.FAIRY, isMain: true);
        for (int id = 11; id <= 14; id++) Invite(id, CHARACTER_SPECIES.PIXIE, LOCATE_PLACEMENT_TYPE.SETTLE);
        Invite(21, CHARACTER_SPECIES.ELF);
        // An elf would have a house here but finds no place left; the pixie after her has a
        // probability of 0.
        Invite(22, CHARACTER_SPECIES.PIXIE, probability: 0);

        var town = Visit();
        // Those of the story come in any case. Two who look for a house are enough; a third takes the last place in vain.
        Assert.NotNull(Find(town, 1));
        Assert.NotNull(Find(town, 2));
        // Which two of the four settle is left open; only their number is checked.
        var settlers = Enumerable.Range(11, 4).Select(id => Find(town, id)).Where(c => c is not null).ToList();
        Assert.Equal(2, settlers.Count);
        Assert.All(settlers, s => Assert.True(s!.mIsSettle));
        Assert.Null(Find(town, 21));
        Assert.Null(Find(town, 22));
    }

    /// <summary>A neighbour, and a stranger.</summary>
    [Theory]
    [InlineData(CHARACTER_SPECIES.ELF)]
    [InlineData(CHARACTER_SPECIES.PIXIE)]
    public void WhoHasAQuestIsThereHoweverFullTheTownIs(CHARACTER_SPECIES species)
    {
        const int Asking = 60;
        Dice.Seed(7);
        Player.mPlayerData.mDictionaryBuildingParam[SITE] = new(1, (int)CHARACTER_SPECIES.ELF);
        // Forty elves, 11 to 50, compete for the places, and the house on the site is one for
        // elves. So the asking elf is the neighbour and the asking pixie the stranger.
        for (int id = 11; id <= 50; id++) Invite(id, CHARACTER_SPECIES.ELF);
        Invite(Asking, species);
        // It takes both: the row names who offers the quest, and the player's list says that it is
        // enabled.
        Rows(new CQuestData.SQuestData { mQUEST_ID = 1, mOffererID = Asking });
        Player.GetListQuest().Add(new() { mQuestId = 1, mStatus = CQuestEnum.QUEST_STATUS.QUEST_ENABLE });

        Assert.NotNull(Find(Visit(), Asking));
    }

    [Fact]
    public void AHouseIsFreeAgainWhenOneOfItsPeopleIsOfALaterChapter()
    {
        foreach (var (site, people) in new[] { (SITE, CHARACTER_SPECIES.ELF), (SITE + 1, CHARACTER_SPECIES.FAIRY) })
        {
            Rows(new CTownBuildingAnchorData.STownBuildingAnchorData
            {
                mBUILDING_ANCHOR_ID = site,
                mBuildingCategory = (int)CTownBuildingCategoryData.BUILDING_CATEGORY.VILLAGER,
            });
            Player.mPlayerData.mDictionaryBuildingParam[site] = new(1, (int)people);
            // The site's number serves as the villager's id too. Elf 30 belongs to chapter 9 and
            // fairy 31 to chapter 0, so only the first house loses its people.
            Invite(site, people, chapter: site == SITE ? 9 : 0);
        }
        Rows(new CTownBuildingData.STownBuildingData { mBUILDING_ID = 1 });

        var town = Visit();
        // The building itself stays; only its species goes back to -1, which means that nobody
        // lives there.
        Assert.Equal((1, -1), (Player.GetBuildingParam(SITE).mBuildingId, Player.GetBuildingParam(SITE).mCharacterSpeciesId));
        Assert.Equal((int)CHARACTER_SPECIES.FAIRY, Player.GetBuildingParam(SITE + 1).mCharacterSpeciesId);
        Assert.Null(Find(town, SITE));
    }

    [Fact]
    [Provokes("belongs to CharacterAnchors099")]
    public void PeopleAreFoundWhereTheyWereUntilTheTownChanges()
    {
        string here = AnchorGroup.NameOf(3);
        // Five want to stay at the same group, and the sixth names a group that doesn't exist.
        // Four are found in the end, each on a spot of his own, and the unknown group is reported
        // once.
        for (int id = 1; id <= 5; id++) Invite(id, CHARACTER_SPECIES.DWARF, moves: CHARACTER_MOVE_TYPE.STAY, anchor: here);
        Invite(6, CHARACTER_SPECIES.DWARF, anchor: "CharacterAnchors099");
        Rows([.. Enumerable.Range(1, 5).Select(static id => new CRequestData.SRequestData
        {
            mREQUEST_ID = id, mCharacterId = id, mLeadQuestId = -1, mLeadRequestId = -1, mLeadLovelityId = -1,
        })]);
        var town = Visit();
        var before = Places();
        Assert.Equal(4, before.Count);
        Assert.Equal(4, before.Values.Distinct().Count());
        Assert.Single(Errors, e => e.Contains("CharacterAnchors099"));
        // Taken from those present, as any of the five may be the one left out.
        int first = before.Keys.First();
        town.CompleteRequest(first);
        town.DecideLiveHome(first);

        Leave(town, 1, 2, 3, 4, 5);
        town = Visit();
        Assert.Equal(before, Places());
        // Whose wish was fulfilled has no other one so soon.
        Assert.Equal(before.Keys.Where(id => id != first), before.Keys.Where(id => Find(town, id)!.mIsRequest));

        Leave(town, 1, 2, 3, 4, 5);
        // Forgets who was at home. The next visit then brings none of the six, where the one
        // before brought back the same four to the same places.
        TownCharacterManager.ClearHomeInfoRecheck();
        town = Visit();
        Assert.Empty(Places());

        // Reads the variable town at the time of the call, so after each new visit it looks at the
        // new town.
        Dictionary<int, Vector3> Places() => Enumerable.Range(1, 6).Where(id => Find(town, id) is not null)
            .ToDictionary(id => id, id => Find(town, id)!.Object.Position);
    }

    /// <summary>Even a quest brings nobody before the town changes, unless he belongs to one of its areas.</summary>
    [Theory]
    [InlineData(-1, false)]
    [InlineData((int)CTownData.TOWN_AREA.HOUSE_C, true)]
    public void WhoHasAnAreaComesAtOnce(int area, bool comes)
    {
        const int Newcomer = 5, Quest = 7;
        // This visit settles who lives here before the newcomer is known; without it he would
        // simply be among the first to be chosen.
        Visit();
        Invite(Newcomer, CHARACTER_SPECIES.PIXIE, anchor: AnchorGroup.NameOf(3));
        var places = CCharacterLocate.GetData(Newcomer)!;
        // The expression makes a changed copy of the row, which has to be written back to take
        // effect.
        places.Records[0] = places.m_data[0] with { mBuilding_TownArea = area };
        Rows(new CQuestData.SQuestData { mQUEST_ID = Quest, mOffererID = Newcomer });
        Player.mPlayerData.mListQuest.Add(new() { mQuestId = Quest, mStatus = CQuestEnum.QUEST_STATUS.QUEST_ENABLE });

        Assert.Equal(comes, Find(Visit(), Newcomer) is not null);
        // Marks the town as changed, so the next visit chooses anew and the quest brings him even
        // without an area.
        TownCharacterManager.mIsChangeVillager = true;
        Assert.NotNull(Find(Visit(), Newcomer));
    }

    [Fact]
    [Provokes("belongs to Nowhere")]
    public void CarpentersAreAwayUntilTheirBuildingStands()
    {
        // The site is found in three steps: anchor 30 leads to resource 1, that to the name
        // "Site", and the name to the scene object made below.
        Rows(new CTownBuildingAnchorData.STownBuildingAnchorData { mBUILDING_ANCHOR_ID = SITE, mBuildingAnchorResourceId = 1 });
        Rows(new CTownBuildingAnchorResourceData.STownBuildingAnchorResourceData
        {
            mBUILDING_ANCHOR_RESOURCE_ID = 1,
            mBuildingAnchorName = "Site",
        });
        SceneObject.Create("Site", Ground).LocalPosition = new(-5, 0, -5);
        // The second one is at work, but there is no place for him in the town.
        Invite(1, CHARACTER_SPECIES.DWARF, anchor: AnchorGroup.NameOf(0));
        Invite(2, CHARACTER_SPECIES.DWARF, anchor: "Nowhere");
        Invite(3, CHARACTER_SPECIES.GNOME, moves: CHARACTER_MOVE_TYPE.PATROL, anchor: AnchorGroup.NameOf(0));
        Invite(4, CHARACTER_SPECIES.GNOME, moves: CHARACTER_MOVE_TYPE.PATROL, anchor: AnchorGroup.NameOf(8));
        var dwarfs = Player.GetDwarfParam();
        for (int i = 0; i < 2; i++)
            dwarfs[i] = new() { mCharacterId = i + 1, mDwarfState = DWARF_STATE.EVENT_WAIT, mAnchorId = SITE };

        var town = Visit();
        // Fetched while he is away: his object is in the scene all along, and only its child "msh"
        // is switched off and on.
        var carpenter = town.GetAnchorSceneObject(1)!;
        Frames(5);
        Assert.False(carpenter.Find("msh")!.IsActive);
        Assert.True(town.GetAnchorSceneObject(3)!.Find("msh")!.IsActive);

        town.ResumptionDwarf(SITE);
        Assert.True(carpenter.Find("msh")!.IsActive);
        // The building stands at (-5, 0, -5), in the corner of group 0, so villager 3 is startled
        // while villager 4 at group 8 goes on waiting.
        Assert.Equal(TownCharacterController.ACTION_STATE.SURPRISED, Find(town, 3)!.GetActionState());
        Assert.Equal(TownCharacterController.ACTION_STATE.WAIT, Find(town, 4)!.GetActionState());
    }
}
