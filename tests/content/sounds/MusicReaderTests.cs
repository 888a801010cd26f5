/*
 * Reads short tunes with MusicReader and compares the notes of the first track with a compact text
 * of key, start and length. Notes does both the reading and the writing of that text.
 */
using Quorel.Content;

namespace Quorel.Tests.Content;

/// <summary>What written notes mean.</summary>
public sealed class MusicReaderTests
{
    /// <summary>Each note as key@start+length, in sixteenths; 60 is middle C.</summary>
    [Theory]
    [InlineData("c4 d8. r16 >e4 <b", "60@0+4 62@4+3 76@8+4 71@12+4")]
    [InlineData("c4 &8 &16 d16 e2", "60@0+7 62@7+1 64@8+8")]
    [InlineData("{c e >c}2 c", "60@0+8 64@0+8 72@0+8 60@8+8")]
    [InlineData("[c8 : d]3 e4 f8", "60@0+2 62@2+2 60@4+2 62@6+2 60@8+2 64@10+4 66@14+2")]
    [InlineData("[[c16]2 d8]2 r2", "60@0+1 60@1+1 62@2+2 60@4+1 60@5+1 62@6+2")]
    [InlineData("f4 f= f- f+", "66@0+4 65@4+4 64@8+4 66@12+4")]
    public void NotesHavePitchStartAndLength(string notes, string expected) =>
        Assert.Equal(expected, Notes($"key G\ntrack a x\na | {notes} |"));

    /// <summary>
    /// The track has one bar of two half notes, the chords have four bars. The bar is repeated
    /// under each chord with that chord's root and fifth, such as 57 and 64 for Am.
    /// </summary>
    [Fact]
    public void AShortTrackFollowsTheChordsToTheEnd() =>
        Assert.Equal("60@0+8 67@8+8 57@16+8 64@24+8 55@32+8 62@40+8 65@48+8 72@56+8",
            Notes("track a x\nchords | C | Am | G . | F |\na | i2 k |"));

    private static string Notes(string text)
    {
        // Instrument names get an empty patch, so x needs no file, and a fault in the text fails
        // the test at once.
        var score = MusicReader.Read(text, _ => new SoundPatch(), (line, fault) => Assert.Fail($"{line}: {fault}"));
        // Whole divides into sixteen parts here, and the divisions below drop remainders, so
        // expected notes should fall on whole sixteenths.
        int sixteenth = MusicScore.Whole / 16;
        return string.Join(' ', score.Tracks[0].Notes.Select(n => $"{n.Key}@{n.Start / sixteenth}+{n.Length / sixteenth}"));
    }
}
