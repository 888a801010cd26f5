using static Quorel.CSanctuaryFarmMessageEnum.SANCTUARY_FARM_STATE;
using static Quorel.SanctuaryPlot;

namespace Quorel;

/// <summary>
/// What the keeper of the farm or the mine says: the first time how things stand, later also whatever comes to mind.
/// </summary>
internal sealed class KeeperMessages(DefineSanctuary.SANCTUARY_DISTRICT district)
{
    /// <summary>How often something is said that fits always, in percent.</summary>
    private const int ChatRate = 50;

    private bool mIsFirstMessage = true;

    public string Next()
    {
        int ripe = 0, growing = 0;
        for (int i = 0; i < DefineSanctuary.SANCTUARY_FARM_HILL_NUM; i++)
        {
            var state = Read(district, i).State;
            if (state == GROWTH.COMPLETE) ripe++;
            else if (state == GROWTH.GROWING) growing++;
        }
        // The mine's keys have the same numbers.
        var key = ripe == DefineSanctuary.SANCTUARY_FARM_HILL_NUM ? FARM_ALL_COMPLETE
            : ripe > 0 ? FARM_MORE_COMPLETE
            : growing > 0 ? FARM_MORE_GROWTH : FARM_ALL_EMPTY;
        if (!mIsFirstMessage && Dice.Range(0, 100) < ChatRate) key = FARM_NORMAL;
        mIsFirstMessage = false;
        int draw = Dice.Range(0, 100);
        if (district == DefineSanctuary.SANCTUARY_DISTRICT.FARM)
        {
            var farm = CSanctuaryFarmMessageEnum.GetData((int)key);
            return CSanctuaryFarmMessageText.GetData(Choose(draw, farm.mTextRate1, farm.mTextRate2, farm.mSanctuaryFarmMessageId1,
                farm.mSanctuaryFarmMessageId2, farm.mSanctuaryFarmMessageId3)).mSanctuaryFarmText ?? "";
        }
        var mine = CSanctuaryMineMessageEnum.GetData((int)key);
        return CSanctuaryMineMessageText.GetData(Choose(draw, mine.mTextRate1, mine.mTextRate2, mine.mSanctuaryMineMessageId1,
            mine.mSanctuaryMineMessageId2, mine.mSanctuaryMineMessageId3)).mSanctuaryMineText ?? "";
    }

    private static int Choose(int draw, int rate1, int rate2, int first, int second, int third) =>
        draw < rate1 ? first : draw < rate1 + rate2 ? second : third;
}
