/*
 * Checks that the homes of the server's residents fit the rooms they are shown in. Each home is
 * packed and read back the way a visitor would get it, and then its three floors are compared with
 * the room sizes in the game's tables. The fixture isn't taken as a parameter, but xUnit creates
 * it all the same, so a game is set up before the tables are read.
 */
using Quorel.Services;

namespace Quorel.Tests.Game;

/// <summary>The homes in which the people of the server receive their visitors.</summary>
public sealed class ResidentHomeTests : IClassFixture<SettledGame<FriendStage>>
{
    [Fact]
    public void EachFloorIsFurnishedFromWallToWall()
    {
        foreach (var resident in Roster.All.Where(static resident => resident.Home is not null))
        {
            var visit = RecordJson.Read<VisitDataSerializable>(Zipper.UnzipString(resident.Home!.Pack())).DeSerialize();
            var home = CHomeData.GetData(visit.mMyHomeId);
            // A room number below 0 means that the home lacks this floor, which must then have no
            // wall cells and fewer than five pieces. A medium floor needs exactly 14 cells whose
            // number divides by 100, and at least five pieces. The name is compared only to show
            // whose home failed.
            Check(visit.mFurnitureLayoutRoom1F, home.mResourceId1F);
            Check(visit.mFurnitureLayoutRoom2F, home.mResourceId2F);
            Check(visit.mFurnitureLayoutRoomB1, home.mResourceIdB1);

            // A plan names every cell of its right wall, and so tells its size.
            void Check(PlayerFurnitureLayoutParameter floor, int room) => Assert.Equal(
                (resident.Name.En, room < 0 ? 0 : WidthOf(room), room >= 0),
                (resident.Name.En, floor.mLayout!.Keys.Count(static cell => cell % 100 == 0),
                    floor.mLayout.Values.Count(static piece => piece.FurnitureId > 0) >= 5));
        }
    }

    /// <summary>
    /// Any path other than the two named ones counts as the large size of 18.
    /// </summary>
    private static int WidthOf(int room) => CHomeRoomResourceData.GetData(room).mCustomFloorResourcePath switch
    {
        "rooms/floor-small" => 10,
        "rooms/floor-medium" => 14,
        _ => 18,
    };
}
