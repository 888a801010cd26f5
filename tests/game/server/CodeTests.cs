/*
 * Checks the small readers and writers of text that the server traffic relies on: version numbers,
 * answer headers, moving codes and packed texts. Each test calls its function directly, without
 * server or game. Good input must come back as it was, and bad input must end in the one agreed
 * way, a single failure call or an InvalidDataException.
 */
namespace Quorel.Tests;

public sealed class CodeTests
{
    [Fact]
    public void VersionsAndHeadersAreReadAsNumbers()
    {
        PlayerDataManager.GetVersionInts("1.12.3", out int top, out int middle, out int bottom);
        Assert.Equal((1, 12, 3), (top, middle, bottom));

        var user = new UserInfo { expire_auth_token = 7 };
        // Only names that end in "Time" get a value. The others are answered with null, which must
        // leave the 7 as it was.
        user.set_user_info(static name => name.EndsWith("Time") ? "60" : null);
        Assert.Equal((7, 60), (user.expire_auth_token, user.expire_auth_token_remaing_time));
    }

    [Theory]
    [InlineData("12345", "1099511627775")]
    [InlineData("1099511627775", "0")]
    [InlineData("1", "987654321")]
    public void MovingCodesSurvivePaper(string user, string token)
    {
        PasskeyUtility.Encode(static () => Assert.Fail(), user, token, out string passkey, out string password);
        // Each code has 13 digits and begins with 1 to 8, whatever the numbers behind it are.
        Assert.All([passkey, password], code => Assert.Matches("^[1-8][0-9]{12}$", code));
        PasskeyUtility.Decode(static () => Assert.Fail(), passkey, password, out string readUser, out string readToken);
        // Short numbers come back filled up with zeros: "12345" becomes "000000012345". The one
        // with 13 digits stays as it is.
        Assert.Equal((user.PadLeft(12, '0'), token.PadLeft(12, '0')), (readUser, readToken));
    }

    [Theory]
    [InlineData("", "2000000000000")]
    [InlineData("2000000000000", "two")]
    [InlineData("2-00000000000", "2000000000000")]
    public void WhatIsNoCodeIsSaidToBeNone(string passkey, string password)
    {
        // Counts the calls, because a failure must be told once even where both codes are bad.
        int failures = 0;
        PasskeyUtility.Decode(() => failures++, passkey, password, out string user, out string token);
        Assert.Equal((1, "", ""), (failures, user, token));
    }

    /// <summary>
    /// Only plain ASCII comes back whole; each other character turns into one question mark, so
    /// four of them give "????".
    /// </summary>
    [Theory]
    [InlineData("", "")]
    [InlineData("{ \"room\": 1 }", "{ \"room\": 1 }")]
    [InlineData("ポポの家", "????")]
    public void PackedTextsComeBack(string text, string expected) =>
        Assert.Equal(expected, Zipper.UnzipString(Zipper.ZipString(text)));

    [Fact]
    public void APackedTextFromElsewhereCanDoNoHarm()
    {
        byte[] packed = Convert.FromBase64String(Zipper.ZipString(new string('x', 1000)));
        // Nothing, too little, a text broken off, and two whose first four bytes are replaced:
        // read as a little-endian number, those are the largest and the smallest an int can hold.
        byte[][] harmful = [[], [1, 2, 3], packed[..20], [0xFF, 0xFF, 0xFF, 0x7F, .. packed[4..]], [0, 0, 0, 0x80, .. packed[4..]]];
        // All of these must end in the same exception, bad Base64 included, so that a caller has
        // one kind to catch.
        Assert.All(harmful, bad => Assert.Throws<InvalidDataException>(() => Zipper.UnzipString(Convert.ToBase64String(bad))));
        Assert.Throws<InvalidDataException>(() => Zipper.UnzipString("no Base64"));
    }
}
