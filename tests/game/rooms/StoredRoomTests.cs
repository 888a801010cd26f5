/*
 * Turns homes into text and back and checks what survives. Visits go through Zipper and
 * VisitUtility.Read, the player's own home through SavePlayerData and LoadPlayerData, and the last
 * two tests use the serializable forms directly. Read answers null for a damaged text and for a
 * home without a row, so a test has to fill the home table with Rows before Read can find one.
 */
namespace Quorel.Tests;

public class StoredRoomTests : PlayerTest
{
    [Theory]
    [InlineData("no home")]
    [InlineData("AAAAAAAA")]
    [InlineData("CAAAAEJaaDkxQVkmU1k=")]
    [Provokes("The packed text is damaged")]
    public void ADamagedHomeCountsAsNone(string text) => Assert.Null(VisitUtility.Read(text));

    /// <summary>
    /// The first three texts unpack well and still give null: two hold no visit data, and 99 has no
    /// row. 2 is the one home in the table.
    /// </summary>
    [Theory]
    [InlineData("null", false)]
    [InlineData("{}", false)]
    [InlineData("""{"mVisitData":{"mMyHomeId":99}}""", false)]
    [InlineData("""{"mVisitData":{"mMyHomeId":2}}""", true)]
    [Provokes("there is no home")]
    public void OnlyAHomeThatTheGameKnowsIsVisited(string json, bool isKnown)
    {
        Rows(new CHomeData.SHomeData { mHOME_ID = 2 });
        Assert.Equal(isKnown, VisitUtility.Read(Zipper.ZipString(json)) is not null);
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 4)]
    [InlineData(3, 7)]
    [InlineData(4, 4)]
    public void AHomeThatWasStoredUnderItsFormerNumberIsTheSameHome(int stored, int home)
    {
        Rows([.. ((int[])[1, 4, 7]).Select(static id => new CHomeData.SHomeData { mHOME_ID = id })]);
        // A stored number that has a row stays as it is, so 4 remains 4. One without a row counts
        // as a place in the table: 2 gives the second home, 4, and 3 the third, 7.
        Assert.Equal(home, VisitUtility.Read(Zipper.ZipString($$$"""{"mVisitData":{"mMyHomeId":{{{stored}}}}}"""))!.mMyHomeId);

        Player.mPlayerData.mMyHomeId = stored;
        Player.mPlayerData.mFurnitureLayoutRoom2F.mLayout = new() { [4849] = new(2800) };
        Player.SavePlayerData();
        Assert.True(Player.LoadPlayerData());
        Assert.Equal((home, 2800), (Player.GetMyHomeId(), Player.mPlayerData.mFurnitureLayoutRoom2F.mLayout![4849].FurnitureId));
    }

    [Fact]
    public void AHomeSurvivesItsJourney()
    {
        var room = new PlayerFurnitureLayoutParameter
        {
            mWallPaperFurnitureId = -1, mFloorPaperFurnitureId = 102, mLayout = new() { [4849] = new(2800, 1, 2, 3), [4848] = new(-2) },
            mLayoutChip = [],
        };
        var text = new VisitDataSerializable();
        text.Serialize(new() { mMyHomeId = 2, mFurnitureLayoutRoom1F = room, mFurnitureLayoutRoomB1 = room });
        var back = RecordJson.Read<VisitDataSerializable>(Zipper.UnzipString(Zipper.ZipString(RecordJson.Write(text)))).DeSerialize();
        Assert.Equal(2, back.mMyHomeId);
        Assert.Equal(-1, back.mFurnitureLayoutRoom1F.mWallPaperFurnitureId);
        Assert.Equal(room.mLayout, back.mFurnitureLayoutRoom1F.mLayout);
        Assert.Equal(room.mLayout, back.mFurnitureLayoutRoomB1.mLayout);
        Assert.Empty(back.mFurnitureLayoutRoom2F.mLayout!);
    }

    /// <summary>
    /// Keys and values are matched by position. Two keys for two pieces give two things; three keys
    /// for two pieces give none at all, yet the wallpaper 101 is still read and the absent floor
    /// becomes -1.
    /// </summary>
    [Theory]
    [InlineData("[101,102]", 2)]
    [InlineData("[101,102,103]", 0)]
    public void ARoomWithABrokenListIsBare(string cells, int count)
    {
        const string piece = """{"LayoutObjectId":2800,"LayoutObjectColor":0,"LayoutObjectRot":1,"LayoutObjectPattern":0}""";
        // The save is static, so it is emptied before the test and again ahead of the assertion,
        // which then leaves nothing behind if it fails.
        SaveData.Clear();
        SaveData.SetString("LayoutParam",
            $$"""{"mWallPaperLayoutObjectId":101,"mListLayoutKeys":{{cells}},"mListLayoutValues":[{{piece}},{{piece}}]}""");
        LayoutDataSerializeUtility.GetData(out int wall, out _, out int floor, out _, out var things, out var flat);
        SaveData.Clear();
        Assert.Equal((101, -1, count, 0), (wall, floor, things.Count, flat.Count));
    }
}
