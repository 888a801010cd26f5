/*
 * Checks the greeting a keeper picks from the state of the plots, and that plots are stored
 * separately for each district. The constructor fills the message tables for farm and mine so that
 * the text spoken ends in the number of the state. The tests then write plots with
 * SanctuaryPlot.Write and compare what KeeperMessages or SanctuaryPlot.Read makes of them.
 */
using static Quorel.CSanctuaryFarmMessageEnum.SANCTUARY_FARM_STATE;
using static Quorel.DefineSanctuary.SANCTUARY_DISTRICT;
using static Quorel.SanctuaryPlot.GROWTH;

namespace Quorel.Tests.Game;

/// <summary>What the keepers of the farm and the mine say when somebody comes.</summary>
public sealed class KeeperMessageTests : PlayerTest
{
    public KeeperMessageTests()
    {
        // One line for each state, so that nothing is left to chance.
        Rows([.. Enumerable.Range(0, (int)MAX).Select(static i => new CSanctuaryFarmMessageEnum.SSanctuaryFarmMessageEnum
            { mSANCTUARY_FARM_STATE = i, mSanctuaryFarmMessageId1 = i, mTextRate1 = 100 })]);
        Rows([.. Enumerable.Range(0, (int)MAX).Select(static i => new CSanctuaryMineMessageEnum.SSanctuaryMineMessageEnum
            { mSANCTUARY_MINE_STATE = i, mSanctuaryMineMessageId1 = i, mTextRate1 = 100 })]);
        // State, message and text share one number, so state 2 of the farm is spoken as "farm 2"
        // and the test can read the state off the words.
        Rows([.. Enumerable.Range(0, (int)MAX).Select(static i => new CSanctuaryFarmMessageText.SSanctuaryFarmMessageText
            { mSANCTUARY_FARM_MESSAGE_ID = i, mSanctuaryFarmText = $"farm {i}" })]);
        Rows([.. Enumerable.Range(0, (int)MAX).Select(static i => new CSanctuaryMineMessageText.SSanctuaryMineMessageText
            { mSANCTUARY_MINE_MESSAGE_ID = i, mSanctuaryMineText = $"mine {i}" })]);
    }

    /// <summary>A new visitor always hears how things stand.</summary>
    [Theory]
    [InlineData(EMPTY, EMPTY, EMPTY, (int)FARM_ALL_EMPTY)]
    [InlineData(EMPTY, GROWING, EMPTY, (int)FARM_MORE_GROWTH)]
    [InlineData(COMPLETE, GROWING, COMPLETE, (int)FARM_MORE_COMPLETE)]
    [InlineData(EMPTY, EMPTY, COMPLETE, (int)FARM_MORE_COMPLETE)]
    [InlineData(COMPLETE, COMPLETE, COMPLETE, (int)FARM_ALL_COMPLETE)]
    internal void TheFirstWordsTellHowThingsStand(
        SanctuaryPlot.GROWTH first, SanctuaryPlot.GROWTH second, SanctuaryPlot.GROWTH third, int expected)
    {
        // The mine is held to the same expected number as the farm, so both lists of states must
        // run in parallel. One ripe plot outweighs growing and empty ones, and one growing plot
        // outweighs empty ones; the two "all" states need the three plots to agree.
        foreach (var district in (DefineSanctuary.SANCTUARY_DISTRICT[])[FARM, MINE])
        {
            int index = 0;
            foreach (var state in (SanctuaryPlot.GROWTH[])[first, second, third])
                new SanctuaryPlot(state, 8001, 10001, 5, 10, false).Write(district, index++);
            Assert.Equal($"{(district == FARM ? "farm" : "mine")} {expected}", new KeeperMessages(district).Next());
        }
    }

    [Fact]
    public void EachDistrictKeepsItsOwnPlots()
    {
        foreach (var district in (DefineSanctuary.SANCTUARY_DISTRICT[])[HOKORA, FARM, MINE])
        {
            // The planted item differs by district while the index stays 2, so a shared slot would
            // show in the check of the shrine after the loop. The end, 1L << 40, does not fit into
            // 32 bits.
            var plot = new SanctuaryPlot(GROWING, 1 + (int)district, 7, 100, 1L << 40, true);
            plot.Write(district, 2);
            Assert.Equal(plot, SanctuaryPlot.Read(district, 2));
        }
        Assert.Equal(2, SanctuaryPlot.Read(HOKORA, 2).Planted);
        // Emptying resets the planted item, the times and the good harvest, but the outcome 7
        // stays.
        Assert.Equal(new SanctuaryPlot(EMPTY, -1, 7, 0, 0, false), SanctuaryPlot.Read(MINE, 2).Emptied());
    }
}
