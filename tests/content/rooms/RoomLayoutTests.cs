/*
 * Writes drawn room plans, builds them and checks either the stored cells or the fault with its
 * line. Read takes a good plan through the whole way back: build, decipher, unpack, parse. Number
 * and Cells then look into the parsed layout. The furniture and the grid that the plans name come
 * from RoomWorld.
 */
using System.Text;
using System.Text.Json.Nodes;
using Quorel.Content;

namespace Quorel.Tests.Content;

/// <summary>Drawn plans of villagers' rooms, and the files that the game reads.</summary>
public sealed class RoomLayoutTests : RoomWorld
{
    private const string Head = """
        grid tiny
        wallpaper stripes blue
        b = bench blue
        l = lamp pattern 1
        m = mat
        c = clock

        """;

    [Fact]
    public void APlanTellsWhatEachCellHolds()
    {
        var layout = Read(Head + """
            things
            +...cc
            .bbb..
            ......
            c..b..
            c..b..
            .l.b..
            rugs
            +.....
            ......
            .mm...
            .mm...
            ......
            ......
            """);
        Assert.Equal((1, 1), (Number(layout, "mWallPaperLayoutObjectId"), Number(layout, "mWallPaperLayoutObjectColor")));
        Assert.Equal(-1, Number(layout, "mFloorPaperLayoutObjectId"));
        // Cells are 48 to 52. A piece grows from its near corner, to larger x and smaller z; the one that stands across is turned.
        var things = Cells(layout, "mListLayout");
        // A key is 100 times x plus z. In the plan, column c stands for x = 53 - c and row r for z
        // = 47 + r, both counted from 0 at the plus sign. The first bench fills columns 1 to 3 of
        // row 1, so its near corner is column 3: 5048. The cells it merely covers hold -2.
        Assert.Equal(["10 1 0 0", "-2 0 0 0", "-2 0 0 0"], [things[5048], things[5148], things[5248]]);
        Assert.Equal(["10 1 1 0", "-2 0 0 0", "-2 0 0 0"], [things[5052], things[5051], things[5050]]);
        Assert.Equal("11 0 0 1", things[5252]);
        // Clocks hang at the largest z of the left wall and the smallest x of the right one; nobody stands at the walls.
        Assert.Equal(["13 0 0 0", "-2 0 0 0"], [things[51], things[50]]);
        Assert.Equal(["13 0 0 0", "-2 0 0 0"], [things[4800], things[4900]]);
        Assert.Equal(10 + 7, things.Count);
        // The mat covers x 51 and 52, z 49 and 50, so its near corner is 5150. It is kept in a
        // list of its own, apart from the things.
        Assert.Equal("12 0 0 0", Cells(layout, "mListLayoutChip")[5150]);
    }

    /// <summary>
    /// The number is the line that the fault must name. A wrong piece is told at its row, but a
    /// plan of the wrong shape at its heading, and a room that is too full at the plan's last row.
    /// </summary>
    [Theory]
    [InlineData("q = sofa", 8, "there is no \"sofa\"")]
    [InlineData("q = bench green", 8, "comes in red, blue")]
    [InlineData("q = bench turned 2", 8, "can't be turned so far")]
    [InlineData("things\n+.....\n.bb...\n......\n......\n......\n......", 10, "fills 3 x 1 cells")]
    [InlineData("things\n+bbb..\n......\n......\n......\n......\n......", 9, "doesn't belong there")]
    [InlineData("things\n+.....\n.mm...\n.mm...\n......\n......\n......", 10, "belongs on the other plan")]
    [InlineData("things\n+.....\n.bbb...\n......\n......\n......\n......", 8, "6 rows of 6 cells")]
    [InlineData("things\n+.....\n.bbbl.\n.bbbl.\n.bbbl.\n.bbbl.\n.bbbl.", 14, "hardly room to stand")]
    public void AMistakeIsToldWithItsLine(string rest, int line, string message)
    {
        Write("rooms/a.room", Head + "\n" + rest);
        string fault = Assert.Single(Build<RoomLayoutKind>("rooms/a.room").Faults);
        Assert.StartsWith($"rooms/a.room:{line}: ", fault);
        Assert.Contains(message, fault);
    }

    private JsonNode Read(string plan)
    {
        Write("rooms/a.room", plan);
        var output = Build<RoomLayoutKind>("rooms/a.room");
        Assert.Empty(output.Faults);
        var (_, path, data) = Assert.Single(output.Assets);
        Assert.Equal("rooms/a", path);
        // Key and start block must be those that the build enciphers with. The steps undo the
        // storing in reverse: Base64, cipher, then a dictionary of texts, where LayoutParam is
        // itself JSON and has to be parsed once more.
        using var cipher = new BlockCipher("0123456789abcdef"u8.ToArray(), "fedcba9876543210"u8.ToArray());
        byte[] text = cipher.Decipher(Convert.FromBase64String(Encoding.ASCII.GetString(data)));
        var texts = RecordJson.Read<SerializableDictionary<string, string>>(text).ToObject();
        return JsonNode.Parse(texts["LayoutParam"])!;
    }

    /// <summary>
    /// A name that is missing from the layout throws here, so a renamed field fails the test.
    /// </summary>
    private static int Number(JsonNode layout, string name) => layout[name]!.GetValue<int>();

    /// <summary>Object, colour, rotation and pattern by cell.</summary>
    private static Dictionary<int, string> Cells(JsonNode layout, string list) =>
        layout[list + "Keys"]!.AsArray().Zip(layout[list + "Values"]!.AsArray()).ToDictionary(
            static p => p.First!.GetValue<int>(), static p => string.Join(' ', p.Second!.AsObject().Select(static v => v.Value)));
}
