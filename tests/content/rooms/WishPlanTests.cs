/*
 * Builds a table of requests with WishKind and checks which wishes for furniture are refused
 * because the rooms have no place for them. Each test draws rooms with the signs in Pieces, then
 * Ask writes the tables that lead from a villager through its species to those rooms and returns
 * the faults. A wish reads object, colour, number.
 */
using Quorel.Content;

namespace Quorel.Tests.Content;

/// <summary>What villagers wish for must have a place in their house.</summary>
public sealed class WishPlanTests : RoomWorld
{
    /// <summary>
    /// The blank line at the end makes this text end in a line break, so that the word appended to
    /// it starts a line of its own.
    /// </summary>
    private const string Pieces = """
        grid tiny
        b = bench blue
        l = lamp
        m = mat
        c = clock

        """;

    /// <summary>
    /// The room has one bench, three cells wide and blue, and the wallpaper in its first colour. A
    /// wish for a bench without a colour doesn't match the blue one, and a second bench finds no
    /// place.
    /// </summary>
    [Theory]
    [InlineData("10,BLUE,1", true)]
    [InlineData("1,,1", true)]
    [InlineData("10,,1", false)]
    [InlineData("10,BLUE,2", false)]
    [InlineData("1,BLUE,1", false)]
    public void AGiftThatWouldNeverBeSeenIsRefused(string wish, bool hasPlace)
    {
        Write("rooms/elf.room", "wallpaper stripes\n" + Pieces + """
            things
            +.....
            .bbb..
            ......
            ......
            ......
            ......
            """);

        Assert.Equal(hasPlace ? 0 : 1, Ask("11,rooms/elf", wish).Count);
    }

    /// <summary>
    /// Level 1 has two clocks and two lamps, level 2 one clock and a lamp on each floor. Two wishes
    /// for a clock add up to one too many for level 2, and a single lamp is refused because it
    /// stands on both floors there, while two lamps fit.
    /// </summary>
    [Theory]
    [InlineData("10,BLUE,1", null)]
    [InlineData("1,,1", null)]
    [InlineData("11,,2", null)]
    [InlineData("11,,1", "on both floors")]
    [InlineData("12,,1", "level 2 has room for 0")]
    [InlineData("13,,1|13,,1", "level 2 has room for 1")]
    [InlineData("10,BLUE,1|6,10,BLUE,1", null)] // in a house of their own, though it has the same rooms
    [InlineData("7,10,BLUE,1", "no house")]
    public void AGiftMovesAlongWhenTheHouseGrows(string wishes, string? fault)
    {
        Write("rooms/elf.room", "wallpaper stripes\n" + Pieces + """
            things
            +cc.cc
            .bbb..
            .l....
            .l....
            ......
            ......
            rugs
            +.....
            .mm...
            .mm...
            ......
            ......
            ......
            """);
        // The wallpaper stays behind.
        Write("rooms/elf-2.room", Pieces + """
            things
            +cc...
            .bbb..
            .l....
            ......
            ......
            ......
            """);
        Write("rooms/elf-2-up.room", Pieces + """
            things
            +.....
            .l....
            ......
            ......
            ......
            ......
            """);

        var faults = Ask("11,rooms/elf\n12,rooms/elf-2,rooms/elf-2-up", wishes.Split('|'));

        if (fault is null) Assert.Empty(faults);
        else Assert.Contains(fault, Assert.Single(faults));
    }

    /// <param name="wishes">The elf's, unless they begin with somebody else's number.</param>
    private List<string> Ask(string layouts, params string[] wishes)
    {
        const string file = "tables/Quest/RequestData.csv";
        // A wish with three commas already names its villager, and others get the elf's 5 in
        // front. As the second wish, 6,10,BLUE,1 becomes 2,6,10,BLUE,1.
        Write(file, "mREQUEST_ID,mCharacterId,mNeedLayoutOBJId,mLayoutOBJColorCategory,mNeedNum\n"
            + string.Join('\n', wishes.Select(static (wish, i) =>
                wish.Count(static sign => sign == ',') > 2 ? $"{i + 1},{wish}" : $"{i + 1},5,{wish}")));
        Write("tables/Character/CharacterData.csv", "mCHARACTER_ID,mCharacterSpecies\n5,ELF\n6,FAIRY\n7,GNOME");
        Write("tables/Character/CharacterSpeciesEnum.csv", "mCHARACTER_SPECIES,mRoomLayoutId\nELF,11\nFAIRY,11\nGNOME,");
        Write("tables/Character/CharacterSpeciesRoomLayoutData.csv",
            "mCHARACTER_SPECIES_ROOM_LAYOUT_ID,mLayoutDataPath,mLayoutDataPath2F\n" + layouts);
        return Build<WishKind>(file).Faults;
    }
}
