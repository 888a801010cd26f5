/*
 * Feeds ActionDataSaveManager with files made up in memory. ActionEditorLoadFuncBinary reads JSON
 * that stands behind a length, while ActionLoadFuncBinaryStream reads the older form, packed field
 * by field. Both must answer damaged bytes with null, and the tests that bring this about name the
 * expected message in Provokes.
 */
using System.Text;

namespace Quorel.Tests.Game;

/// <summary>What is read of action files, whole and damaged ones.</summary>
public sealed class ActionFileTests
{
    private static readonly ActionDataSaveManager reader = new();

    [Fact]
    public void AbsentFieldsKeepTheirFirstValuesAndCopiesShareNothing()
    {
        string text = """{ "name": "x", "later": 1, "animationData": [], "seFileData": [{ "path": "ぽん" }], "seFileDataCnt": 1 }""";
        byte[] json = Encoding.UTF8.GetBytes(text.PadRight(300));
        // Two characters take three bytes each, so 300 characters become 304 bytes. The length is
        // stored seven bits to a byte, low part first: 304 & 127 | 128 = 176 says that more
        // follows, and 304 >> 7 = 2 ends it. The closing 7 lies beyond that length and must not
        // disturb the reader.
        var action =
            reader.ActionEditorLoadFuncBinary(new TextAsset("x", [(byte)(json.Length & 127 | 128), (byte)(json.Length >> 7), .. json, 7]))!;
        Assert.Equal(("x", 100, true, true, ""),
            (action.name, action.version, action.isEndTimeIdentity, action.isCancellationTimeIdentity, action.camAnimPath));
        Assert.Equal(("ぽん", false, -1f), (action.seFileData[0].path, action.seFileData[0].use, action.seFileData[0].endTime));

        // The entry read from the file lacks "use" and has false, whereas one added by seDataAdd
        // starts with true.
        var copy = action.Clone();
        copy.seFileData[0].played = true;
        copy.seDataAdd();
        Assert.Equal((false, 1, 2, true),
            (action.seFileData[0].played, action.seFileData.Count, (int)copy.seFileDataCnt, copy.seFileData[1].use));
    }

    /// <summary>
    /// 05 promises five bytes where two follow, and the runs of FF give no usable length. The last
    /// two cases have a fitting length of 2, so their content alone must make them fail.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("05 7B 7D")]
    [InlineData("FF FF FF FF FF 01 7B 7D")]
    [InlineData("FF FF FF FF 0F 7B 7D")]
    [InlineData("02 7B 7B")]
    [InlineData("02 5B 5D")]
    [Provokes("The action x is damaged")]
    public void DamagedFilesGiveNoAction(string bytes) =>
        Assert.Null(reader.ActionEditorLoadFuncBinary(new TextAsset("x", Convert.FromHexString(bytes.Replace(" ", "")))));

    [Fact]
    [Provokes("The action x is damaged")]
    public void TheOlderFormLacksAFlagOfTheCameraWhenItIsPacked()
    {
        using var data = new MemoryStream();
        using var writer = new BinaryWriter(data);
        writer.Write(new byte[24]);
        writer.Write(true);
        // The sixth count announces one camera entry and the seventh one entry of pace.
        foreach (short count in (short[])[0, 0, 0, 0, 0, 1, 1, 0]) writer.Write(count);
        writer.Write("jump");
        writer.Write(new byte[10]);
        writer.Write("");
        writer.Write((short)7);
        writer.Write(new byte[6]);
        // A camera entry: its beginning, 22 numbers and 7 flags; then an entry of pace.
        writer.Write(0.5f);
        writer.Write(new byte[22 * 4 + 7]);
        writer.Write(2.5f);
        writer.Write(new byte[14]);
        byte[] whole = data.ToArray();

        var action = reader.ActionLoadFuncBinaryStream(new TextAsset("x", whole))!;
        Assert.Equal(("jump", true, 7, 0.5f), (action.name, action.isLoop, action.camAnimId, action.cameraData[0].targetTime));
        // The seven flags are written as zeros, so this true is what the reader fills in for the
        // missing one. If it read an eighth flag, the entry of pace would begin a byte too late
        // and 2.5 would be lost.
        Assert.Equal((true, 2.5f), (action.cameraData[0].isReturnOriginalPosition, action.timeControllData[0].targetTime));
        Assert.Null(reader.ActionLoadFuncBinaryStream(new TextAsset("x", whole[..^1])));
    }
}
