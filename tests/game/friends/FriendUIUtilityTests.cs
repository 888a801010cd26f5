/*
 * Checks the text for the time since somebody's last visit at the edges where its unit changes,
 * with short texts and a fixed server time in place of the real ones.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel.Tests.Game;

/// <summary>
/// Units are rounded down: 299 seconds are still "now", 300 are "5 min", and 47 hours are "1 day".
/// A visit that seems to lie in the future also counts as "now".
/// </summary>
public sealed class FriendUIUtilityTests : PlayerTest
{
    [Theory]
    [InlineData(4 * 60 + 59, "now")]
    [InlineData(-60, "now")]
    [InlineData(5 * 60, "5 min")]
    [InlineData(59 * 60, "59 min")]
    [InlineData(3600, "1 h")]
    [InlineData(24 * 3600 - 60, "23 h")]
    [InlineData(47 * 3600, "1 day")]
    [InlineData(48 * 3600, "2 days")]
    [InlineData(31 * 86400 - 3600, "30 days")]
    [InlineData(31 * 86400, "long ago")]
    public void TellsHowLongSomebodyWasAway(long seconds, string text)
    {
        Rows(Text(ID_UI_TEXT_FRIEND_MENU_TIME_NOW, "now"), Text(ID_UI_TEXT_FRIEND_MENU_TIME_MINUTE_WITHIN, " min"),
            Text(ID_UI_TEXT_FRIEND_MENU_TIME_HOUR_WITHIN, " h"), Text(ID_UI_TEXT_FRIEND_MENU_TIME_ONE_DAY_AGO, " day"),
            Text(ID_UI_TEXT_FRIEND_MENU_TIME_DAYS_AGO, " days"), Text(ID_UI_TEXT_FRIEND_MENU_TIME_NOT_COME, "long ago"));
        // The server time is shared by the whole process, so it is put back even when a check
        // fails.
        long now = ServerInfoManager.Instance.last_server_utime;
        try
        {
            // An hour after many countries have put their clocks forward.
            ServerInfoManager.Instance.last_server_utime = 1_774_749_600;
            Assert.Equal(text, FriendUIUtility.GetLoginTimeText(1_774_749_600 - seconds));
            Assert.Equal("long ago", FriendUIUtility.GetLoginTimeText(0));
        }
        finally
        {
            ServerInfoManager.Instance.last_server_utime = now;
        }
    }

    private static CCommonUiText.SCommonUiText Text(CCommonUiText.COMMON_UI_TEXT key, string text) =>
        new() { mCOMMON_UI_TEXT = (int)key, mText = text };
}
