/*
 * Checks how records are turned into JSON and back: which fields are written and in what order,
 * what becomes of missing or null ones, and which texts are refused. Villager gathers the cases in
 * one record, with an inherited field, a nested struct, fields marked in or out, and hooks that
 * leave a trace when they are called.
 */
using System.Text.Json;

namespace Quorel.Tests.Engine;

public sealed class RecordJsonTests
{
    private enum Mood { NONE = -1, GLAD, SAD }

    [Fact]
    public void FieldsStandInTheirOrderAndNothingIsNull()
    {
        var record = new Villager { mName = "ミモ", mWeight = 0.1f, mMood = Mood.SAD, mDiary = "secret" };
        record.mPockets.Add(new() { mItem = 7 });
        // Inherited fields come first, enums are numbers and a null array becomes an empty one.
        // mSecret shows 5 because BeforeWriting raises it from 4 before the fields are written.
        Assert.Equal(
            """{"mId":-1,"mName":"ミモ","mWeight":0.1,"mMood":1,"mPockets":[{"mItem":7,"mNum":1}],"mFriends":[],"mHome":{"mItem":0,"mNum":1},"mSecret":5}""",
            RecordJson.Write(record));
    }

    [Fact]
    public void ReadingKeepsFirstValuesOfWhatIsMissing()
    {
        // Zero characters after the end are passed over, unlike the trailing words in the refused
        // texts below. An unknown field is skipped with all it holds, and a null list is read as
        // an empty one.
        var read = RecordJson.Read<Villager>("""{ "mUnknown": {"a":[1,2]}, "mMood": 0, "mPockets": null, "mFriends": [3, 4], "mHome": {"mItem": 9} }""" + "\0\0\0");
        Assert.Equal((-1, "nobody", Mood.GLAD), (read.mId, read.mName, read.mMood));
        Assert.Empty(read.mPockets);
        Assert.Equal([3, 4], read.mFriends!);
        Assert.Equal((9, 1), (read.mHome.mItem, read.mHome.mNum));
        Assert.True(read.wasRead);
    }

    [Theory]
    [InlineData("")]
    [InlineData("{")]
    [InlineData("""{"mId":"one"}""")]
    [InlineData("""{"mId":1.5}""")]
    [InlineData("""{"mName":"\ud800"}""")]
    [InlineData("""{"mFriends":{}}""")]
    [InlineData("""{"mName":"a"} and more""")]
    public void TextsThatDontFitAreRefused(string text) =>
        Assert.ThrowsAny<JsonException>(() => RecordJson.Read<Villager>(text));

    [SavedRecord]
    private class Being
    {
        public int mId = -1;
    }

    [SavedRecord]
    private sealed class Villager : Being, ISavedCalls
    {
        public string? mName = "nobody";
        public float mWeight;
        public Mood mMood = Mood.NONE;
        public List<Pocket> mPockets = [];
        public int[]? mFriends = null;
        public Pocket mHome = new();
        [NotSaved] public string mDiary = "";
        /// <summary>
        /// Neither this nor the grid appears in the expected text, though no attribute leaves them
        /// out: fields of these types are not written.
        /// </summary>
        public Dictionary<int, int> mMap = [];
        public int[,] mGrid = new int[2, 2];
        [Saved] private int mSecret = 4;
        [NotSaved] public bool wasRead;

        public void BeforeWriting() => mSecret++;

        public void AfterReading() => wasRead = true;
    }

    [SavedRecord]
    private struct Pocket()
    {
        public int mItem = 0;
        /// <summary>
        /// Kept when the text names only mItem, so reading has to start from new Pocket() and not
        /// from default, which would give 0.
        /// </summary>
        public int mNum = 1;
    }
}
