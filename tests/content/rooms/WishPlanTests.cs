using Quorel.Content;

namespace Quorel.Tests.Content;

/// <summary>What villagers wish for must have a place in their house.</summary>
public sealed class WishPlanTests : RoomWorld
{
    [Theory]
    [InlineData("10,BLUE,1", true)]
    [InlineData("1,,1", true)]
    [InlineData("10,,1", false)]
    [InlineData("10,BLUE,2", false)]
    [InlineData("1,BLUE,1", false)]
    public void AGiftThatWouldNeverBeSeenIsRefused(string wish, bool hasPlace)
    {
        const string wishes = "tables/Quest/RequestData.csv";
        Write(wishes, $"mREQUEST_ID,mCharacterId,mNeedLayoutOBJId,mLayoutOBJColorCategory,mNeedNum\n1,5,{wish}");
        Write("tables/Character/CharacterData.csv", "mCHARACTER_ID,mCharacterSpecies\n5,ELF");
        Write("tables/Character/CharacterSpeciesEnum.csv", "mCHARACTER_SPECIES,mRoomLayoutId\nELF,11");
        Write("tables/Character/CharacterSpeciesRoomLayoutData.csv", "mCHARACTER_SPECIES_ROOM_LAYOUT_ID,mLayoutDataPath\n11,rooms/elf");
        Write("rooms/elf.room", """
            grid tiny
            wallpaper stripes
            b = bench blue
            things
            +.....
            .bbb..
            ......
            ......
            ......
            ......
            """);

        Assert.Equal(hasPlace ? 0 : 1, Build<WishKind>(wishes).Faults.Count);
    }
}
