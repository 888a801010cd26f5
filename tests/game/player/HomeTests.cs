/*
 * Checks that the first home stands at once, while a later one waits for the server's time, which
 * is handed to the callback and becomes the start of the building work.
 */
using static Quorel.CTownBuildingCategoryData;

namespace Quorel.Tests;

/// <summary>The player's home, whose building begins when the server has told the time.</summary>
public sealed class HomeTests : ServerTest
{
    private const int HOME_SITE = 5;

    [Fact]
    public void AHomeIsBuiltAtOnceTheFirstTimeOnly()
    {
        Rows(new STownBuildingCategoryData { mBUILDING_CATEGORY = (int)BUILDING_CATEGORY.MYHOME, mBuildingAnchorId = HOME_SITE });
        Rows([.. Enumerable.Range(1, 2).Select(h => new CHomeData.SHomeData { mHOME_ID = h, mBuildingId = 100000 + h })]);
        Rows([.. Enumerable.Range(1, 2).Select(h => new CTownBuildingData.STownBuildingData
        {
            mBUILDING_ID = 100000 + h, mBuildingCategory = (int)BUILDING_CATEGORY.MYHOME, mDevTime = h,
        })]);
        Player.SetMyHome(1, null);
        Assert.False(Player.IsBuildMyHome());

        // Home 3 has no row, so the callback must not run.
        Player.SetMyHome(3, _ => Assert.Fail("There is no such home."));
        long start = Await<long>(done =>
        {
            Player.SetMyHome(2, done);
            // Still the old home: the change waits for the server's answer.
            Assert.Equal(1, Player.GetMyHomeId());
        });
        var site = Player.GetBuildingParam(HOME_SITE);
        Assert.Equal((2, true, 100002), (Player.GetMyHomeId(), site.mIsBuild, site.mBuildingId));
        // mDevTime is in minutes, so home 2 takes 2 * 60 = 120 seconds.
        Assert.Equal((start, start + 120), (site.mTimeStart, site.mTimeEnd));

        Assert.Empty(Player.mPlayerData.mListDiscoveredHome);
        // Ending the work is what enters the building in the discovered list.
        Player.SetBuildingParam(HOME_SITE, site with { mIsBuild = false });
        Assert.Equal([100002], Player.mPlayerData.mListDiscoveredHome);
    }
}
