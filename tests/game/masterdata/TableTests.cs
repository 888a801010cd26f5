/*
 * Feeds handmade bytes to static tables and checks the rows, the result of Setup and IsSetupEnd,
 * and what is logged. File writes each value as a two-byte length and its bytes, with nothing
 * between rows, so the reader must know the columns. Note collects the log texts in errors. The
 * tables outlive a test, so the constructor and Dispose clear them; a filled one would refuse the
 * next Setup.
 */
using System.Text;
using static Quorel.CTutorialData;

namespace Quorel.Tests;

/// <summary>How tables read their files, whole and broken ones.</summary>
[WithoutContent]
public sealed class TableTests : IDisposable
{
    private readonly List<string> errors = [];

    public TableTests()
    {
        Clear();
        Log.Written += Note;
    }

    public void Dispose()
    {
        // The event is static and would otherwise keep each finished instance alive and go on
        // filling its list.
        Log.Written -= Note;
        Clear();
    }

    [Fact]
    public void RowsComeInTheOrderOfTheFileWithEveryKindOfValue()
    {
        // The keys aren't ascending, which shows that nothing sorts them. File writes null as one
        // zero byte and "" as a length of 0, and the two must stay apart when read.
        Assert.True(CLetterSizeData.Setup(File([4, "ま", 1.5f], [2, null, 0f], [9, "", -1f])));

        Assert.Equal([4, 2, 9], CLetterSizeData.mLetterSizeDataStructDic.Values.Select(r => r.mLETTER_ID));
        Assert.Equal(("ま", 1.5f), (CLetterSizeData.GetData(4).mLetter, CLetterSizeData.GetData(4).mLength));
        Assert.Null(CLetterSizeData.GetData(2).mLetter);
        Assert.Equal("", CLetterSizeData.GetData(9).mLetter);
        Assert.Equal((3, true), (CLetterSizeData.Length, CLetterSizeData.IsSetupEnd()));
        Assert.Empty(errors);
    }

    [Fact]
    public void AMissingRowReadsAsZerosAndIsTold()
    {
        // Nothing is set up yet. A missing row of a flat table reads as its default struct, a
        // missing group of CTutorialData as null. The empty file in between still counts as set
        // up.
        Assert.Equal(default, CLetterSizeData.GetData(3));
        CLetterSizeData.Setup(File());
        Assert.Null(CTutorialData.GetData(7));
        Assert.Equal(["Error: ID[3] not exist!", "Error: ID[7] not exist!"], errors);
        Assert.True(CLetterSizeData.IsSetupEnd());
    }

    [Fact]
    public void ATableIsReadOnceUntilItIsCleared()
    {
        // A null file is refused without using up the one reading, so the row of the next Setup
        // gets in.
        Assert.False(CLetterSizeData.Setup(null));
        CLetterSizeData.Setup(File([1, "a", 1f]));
        Assert.False(CLetterSizeData.Setup(File([2, "b", 1f])));
        Assert.Equal([1], CLetterSizeData.mLetterSizeDataStructDic.Keys);

        CLetterSizeData.Clear();
        Assert.False(CLetterSizeData.IsSetupEnd());
        Assert.True(CLetterSizeData.Setup(File([2, "b", 1f])));
        Assert.Equal([2], CLetterSizeData.mLetterSizeDataStructDic.Keys);
    }

    /// <summary>
    /// The second row has 6 bytes of key, 8 of text and 6 of number, lengths included. One extra
    /// byte cuts the key's length in half, 10 stop after 2 of the text's 6 bytes, and 6 end between
    /// two fields. The unfinished row is dropped each time and Setup still succeeds.
    /// </summary>
    [Theory]
    [InlineData(1, 1)] // within the count of the second row's first field
    [InlineData(10, 1)] // within its text
    [InlineData(6, 1)] // right behind its key
    [Provokes("within a row")]
    public void AFileThatEndsEarlyGivesItsWholeRows(int extraBytes, int rows)
    {
        byte[] whole = File([1, "a", 1f], [2, "よん", 1f]).Bytes;
        int first = File([1, "a", 1f]).Bytes.Length;
        Assert.True(CLetterSizeData.Setup(new TextAsset("Letters", whole[..(first + extraBytes)])));
        Assert.Equal(rows, CLetterSizeData.Length);
        Assert.Contains($"CLetterSizeData: the file \"Letters\" ends at byte {first + extraBytes}", Assert.Single(errors));
    }

    /// <summary>
    /// The good row takes 6 + 3 + 6 = 15 bytes. A wrong length is told right behind its two bytes,
    /// at 17, but a repeated key only once its row has been read, at 30. As a signed number of two
    /// bytes, 255, 255 is -1.
    /// </summary>
    [Theory]
    [InlineData("a key twice", new byte[] { 4, 0, 1, 0, 0, 0, 1, 0, 97, 4, 0, 0, 0, 0, 0 }, 30)]
    [InlineData("a count below zero", new byte[] { 255, 255 }, 17)]
    [InlineData("a number of two bytes", new byte[] { 2, 0, 1, 0 }, 17)]
    public void ADamagedFileFailsWithItsPlaceAndKeepsTheRowsBefore(string _, byte[] damage, int place)
    {
        byte[] bytes = [.. File([1, "a", 1f]).Bytes, .. damage];
        var fault = Assert.Throws<InvalidDataException>(() => CLetterSizeData.Setup(new TextAsset("Letters", bytes)));
        Assert.Contains($"CLetterSizeData: the file \"Letters\" is damaged at byte {place}", fault.Message);
        Assert.Equal("a", CLetterSizeData.GetData(1).mLetter);
        Assert.False(CLetterSizeData.IsSetupEnd());
    }

    [Fact]
    [Provokes("within a row")]
    public void ATableOfTwoLevelsHoldsGroups()
    {
        byte[] page = File([0, 1, 10, 11, null, null, -1]).Bytes;
        // A group is its key, a bare two-byte count and that many pages. Group 3 has none and is
        // kept. Group 6 promises two, but the file ends after one, so the whole group is left out.
        byte[] file = [.. File([5]).Bytes, 1, 0, .. page, .. File([3]).Bytes, 0, 0, .. File([6]).Bytes, 2, 0, .. page];
        Assert.True(CTutorialData.Setup(new TextAsset("", file)));

        Assert.Equal([5, 3], mTutorialDataStructDic.Keys);
        var group = CTutorialData.GetData(5)!;
        Assert.Equal((5, 1), (group.mTUTORIAL_TYPE, group.Length));
        Assert.Equal((5, 0, 10), (group.GetData(0).mTUTORIAL_TYPE, group.GetData(0).mNum, group.m_data[0].mTutorialPageTitle));
        Assert.Equal(0, CTutorialData.GetData(3)!.Length);
        // Within a group, a missing row throws instead of being logged.
        Assert.Throws<KeyNotFoundException>(() => group.GetData(1));
    }

    [Fact]
    [Provokes("is damaged", "is missing")]
    public void AFaultyFileCostsOnlyItsOwnTableTheRows()
    {
        // Of the English files, one is missing and one has a length of 9 + 255 * 256, which is
        // below zero in two signed bytes. The empty file for other paths is valid.
        TextAsset? Take(string path) => path switch
        {
            "Binary/Text/TipsPageText_jp" => File([1, "やあ"]),
            "Binary/Text/TipsPageText_en" => File([1, "Hello"]),
            "Binary/Text/TutorialText_en" => null,
            "Binary/Text/CommonUiText_en" => new TextAsset("CommonUiText_en", [9, 255]),
            _ => File(),
        };
        try
        {
            BinaryDataSetter.SetupText(BinaryDataSetter.LANGUAGE_TYPE.JP, Take);
            Assert.Equal("やあ", CTipsPageText.GetData(1).mTipsPageText);
            Assert.Empty(errors);

            BinaryDataSetter.SetupText(BinaryDataSetter.LANGUAGE_TYPE.EN, Take);
            Assert.Equal("Hello", CTipsPageText.GetData(1).mTipsPageText);
            Assert.False(CTutorialText.IsSetupEnd());
            Assert.Equal(0, CTutorialText.GetData(1).mTUTORIAL_TEXT_ID);
            // Collection wants exactly these three messages in this order; the last comes from the
            // GetData just above.
            Assert.Collection(errors,
                e => Assert.Contains("\"CommonUiText_en\" is damaged at byte 2", e),
                e => Assert.Contains("CTutorialText: the file \"Binary/Text/TutorialText_en\" is missing", e),
                e => Assert.Contains("ID[1]", e));
        }
        finally
        {
            // Clear doesn't reach the text tables, so they are emptied here even when an assertion
            // fails.
            foreach (var file in TableFile.Texts) file.Store.Clear();
        }
    }

    private static void Clear()
    {
        CLetterSizeData.Clear();
        CTutorialData.Clear();
    }

    /// <summary>Fields one after the other, each with its length before it.</summary>
    private static TextAsset File(params object?[][] rows)
    {
        var bytes = new List<byte>();
        foreach (object? value in rows.SelectMany(r => r))
        {
            byte[] payload = value switch
            {
                int i => BitConverter.GetBytes(i),
                float f => BitConverter.GetBytes(f),
                string s => Encoding.UTF8.GetBytes(s),
                _ => [0],
            };
            // The upper byte of the length is fixed at 0, so a value may have at most 255 bytes;
            // the cast would cut the length of a longer one.
            bytes.AddRange([(byte)payload.Length, 0, .. payload]);
        }
        return new TextAsset("", [.. bytes]);
    }

    private void Note(LogLevel level, string text) => errors.Add(text);
}
