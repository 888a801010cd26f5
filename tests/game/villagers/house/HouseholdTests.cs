/*
 * Tests how a villager's house is peopled: who belongs to it, how they are divided between two
 * floors, and which cells they stand on. The constructor lays a small floor of cells and puts an
 * elves' house on the site that the player is about to enter. Enter then plays one visit to a
 * floor and tells who was there. The tests of standing places skip the house and give StandingRoom
 * a furniture layout directly.
 */
using static Quorel.CCharacterLocatePlacementTypeEnum;
using static Quorel.CCharacterSpeciesEnum;
using static Quorel.LayoutObjectPlacement;

namespace Quorel.Tests;

/// <summary>Who is at home in a villager's house, on which floor, and where in the room.</summary>
public sealed class HouseholdTests : TownTest
{
    private const int SITE = 30;

    private readonly SceneObject cells = SceneObject.Create("Floor");

    public HouseholdTests()
    {
        SceneObject.Create("VillagerManager");
        // A floor of five by five cells with its two walls.
        for (int x = 3; x < 8; x++)
        {
            // The 25 floor cells have x and z from 3 to 7. The walls are the cells where one of
            // the two is 0.
            for (int z = 3; z < 8; z++) Cell(x, z);
            Cell(0, x);
            Cell(x, 0);
        }
        // Building 1 has an upper floor because its resource names a room for it. Building 2 comes
        // before it and has none.
        Rows(new CTownBuildingData.STownBuildingData { mBUILDING_ID = 1, mResourceId = 1 },
            new CTownBuildingData.STownBuildingData { mBUILDING_ID = 2, mResourceId = 2, mNextBuildingId = 1 });
        Rows(new CTownBuildingResourceData.STownBuildingResourceData { mBUILDING_RESOURCE_ID = 1, mRoom2FResourcePath = "upstairs" },
            new CTownBuildingResourceData.STownBuildingResourceData { mBUILDING_RESOURCE_ID = 2 });
        Player.mPlayerData.mDictionaryBuildingParam[SITE] = new(1, (int)CHARACTER_SPECIES.ELF);
        Player.SetDestBuildingAnchorId(SITE);
    }

    [Fact]
    public void ThoseOfAHouseShareItsFloorsAndStayThere()
    {
        for (int id = 1; id <= 4; id++) Invite(id, CHARACTER_SPECIES.ELF);
        // The fifth is an elf too, but wanders, and the sixth settles as a fairy. Neither may turn
        // up in the elves' house.
        Invite(5, CHARACTER_SPECIES.ELF, LOCATE_PLACEMENT_TYPE.WANDER);
        Invite(6, CHARACTER_SPECIES.FAIRY);

        var down = Enter(0);
        // Entering the lower floor gives a record of affection to the whole household, including
        // the one who is upstairs.
        Assert.Equal([1, 2, 3, 4], Player.GetDictionaryLoveParam().Keys.Order());
        var up = Enter(1);
        Assert.Single(up);
        Assert.Equal([1, 2, 3, 4], down.Concat(up).Order());
        // The division has to be stable: whoever was upstairs first is found there at every later
        // visit.
        for (int i = 0; i < 5; i++) Assert.Equal(up, Enter(1));

        // A smaller house takes the place of theirs.
        Player.mPlayerData.mDictionaryBuildingParam[SITE] = new(2, (int)CHARACTER_SPECIES.ELF);
        Assert.Equal([1, 2, 3, 4], Enter(0));
        // There is no upstairs before it is built.
        Player.mPlayerData.mDictionaryBuildingParam[SITE] = new(1, (int)CHARACTER_SPECIES.ELF) { mIsBuild = true };
        Assert.Equal([1, 2, 3, 4], Enter(0));
        // After all these visits each of the four is listed as met exactly once.
        Assert.Equal([1, 2, 3, 4], Player.GetPlayerData().mListDiscoveredVillager.Order());
    }

    [Fact]
    public void NobodyLivesInAnUnfinishedHouse()
    {
        Invite(1, CHARACTER_SPECIES.ELF);
        // Here the house is empty, unlike one with mIsBuild set, whose people stay on the lower
        // floor.
        Player.mPlayerData.mDictionaryBuildingParam[SITE] = new(1, (int)CHARACTER_SPECIES.ELF) { mIsReclaim = false };
        Assert.Empty(Enter(0));
    }

    [Theory]
    [InlineData(0.5f, 1, 0)]
    [InlineData(0.8f, 2, 0.3535f)]
    [InlineData(1.5f, 3, 0.707f)]
    public void PeopleStandOnFreeCellsOnly(float diameter, int size, float back)
    {
        // What is left: a square of three by three cells.
        Dictionary<int, LayoutData> things = [];
        for (int x = 3; x < 8; x++)
        {
            for (int z = 3; z < 8; z++)
            {
                // Cells with x from 5 to 7 and z from 3 to 5 stay free. The id is x * 100 + z, so
                // the corner at (5, 5) is 505.
                if (x < 5 || z > 5) things[ToFloorId(x, z)] = new(x == 3 && z == 7 ? 100 : LayoutData.FLOOR_FILLED, 0, 0, 0);
            }
        }
        var room = new StandingRoom(cells, things);
        HashSet<int> taken = [];
        // Every call takes the cells that it hands out, so the loop ends when no block of the
        // needed size is left.
        while (room.GetVillagerPosition(diameter, out var place, out int id))
        {
            var cell = cells.Find(ToFloorName(id))!;
            // Wider people stand back from their cell by 0.3535 for each cell beyond the first:
            // nothing for one, 0.707 for three.
            Assert.Equal(cell.Position.Z - back, place.Z, 0.001f);
            var (x, z) = ToFloorXZ(id);
            for (int i = 0; i < size * size; i++)
            {
                // The block grows with x and against z. For size 2 and id 505 it covers 505, 605,
                // 504 and 604.
                int one = ToFloorId(x + i % size, z - i / size);
                Assert.True(one / 100 is >= 5 and < 8 && one % 100 is >= 3 and <= 5, $"Cell {one} isn't free.");
                Assert.True(taken.Add(one), $"Two stand on {one}.");
            }
        }
        // Without this the test would also pass if nobody found a place at all.
        Assert.NotEmpty(taken);
    }

    [Fact]
    public void CornersBehindFurnitureStayEmpty()
    {
        Dictionary<int, LayoutData> things = [];
        for (int x = 3; x < 8; x++)
        {
            for (int z = 3; z < 8; z++) things[ToFloorId(x, z)] = new(100, 0, 0, 0);
        }
        // Only 605 is vacant. Both 604 beside it and 504 diagonally across are covered by
        // furniture, and so the cell is refused.
        things[504] = things[604] = new(LayoutData.FLOOR_FILLED, 0, 0, 0);
        things[605] = new(LayoutData.FLOOR_VACANT, 0, 0, 0);
        Assert.False(new StandingRoom(cells, things).GetVillagerPosition(0.5f, out _, out _));
        // With 504 no longer a covered cell, 605 is given out, although 604 is still covered. A
        // new StandingRoom is made to read the changed layout.
        things[504] = new(100, 0, 0, 0);
        Assert.True(new StandingRoom(cells, things).GetVillagerPosition(0.5f, out _, out int id));
        Assert.Equal(605, id);
    }

    private void Cell(int x, int z)
    {
        var cell = SceneObject.Create(ToFloorName(x, z), cells);
        cell.LocalPosition = new(x + z, 0, z - x);
        cell.Add<TownObjectData>();
    }

    /// <summary>Who stands in a room of the house.</summary>
    private List<int> Enter(int floor)
    {
        // Each visit gets a manager of its own, so what stays the same between visits must come
        // from the player's record.
        var people = new TownCharacterManager();
        people.LoadResourceVillagerHome();
        while (!ResourceLoader.IsEndAll())
        {
            ResourceLoader.Update();
            ActionManager.Update();
        }
        people.InitializeVillagerHome(cells, LayoutDataSerializeUtility.GetData, floor);
        // Only ids 1 to 6 are looked for. The list is complete before anybody is destroyed, and
        // destroying them keeps this visit out of the next count.
        var here = Enumerable.Range(1, 6).Where(id => Find(people, id) is not null).ToList();
        foreach (int id in here) people.GetAnchorSceneObject(id)!.Destroy();
        return here;
    }
}
