using static Quorel.DefineSanctuary;

namespace Quorel;

/// <summary>
/// What grows in one plot of a place. The player's record keeps flowers, hills and rocks under names of their own; here they are
/// one thing.
/// </summary>
/// <param name="Planted">The recipe or the item that was planted; -1 for none.</param>
/// <param name="Outcome">The spirit or the item that comes of it.</param>
/// <param name="TimeStart">By the server's clock, as <paramref name="TimeEnd"/>.</param>
internal readonly record struct SanctuaryPlot(
    SanctuaryPlot.GROWTH State, int Planted, int Outcome, long TimeStart, long TimeEnd, bool IsGoodHarvest)
{
    /// <summary>The numbers are those of the record's states.</summary>
    public enum GROWTH { NONE, SEALED, EMPTY, GROWING, COMPLETE }

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    public static SanctuaryPlot Read(SANCTUARY_DISTRICT district, int index)
    {
        switch (district)
        {
            case SANCTUARY_DISTRICT.HOKORA:
                var flower = Player.GetHokoraFlowerParam(index);
                return new((GROWTH)flower.mHokoraFlowerState, flower.mCookingItemId, flower.mSpiritId, flower.mTimeStart,
                    flower.mTimeEnd, flower.mIsGoodHarvest);
            case SANCTUARY_DISTRICT.FARM:
                var hill = Player.GetFarmHillParam(index);
                return new((GROWTH)hill.mFarmHillState, hill.mBudItemId, hill.mHarvestItemId, hill.mTimeStart,
                    hill.mTimeEnd, hill.mIsGoodHarvest);
            default:
                var deposit = Player.GetMineDepositParam(index);
                return new((GROWTH)deposit.mMineDepositState, deposit.mSeedItemId, deposit.mHarvestItemId, deposit.mTimeStart,
                    deposit.mTimeEnd, deposit.mIsGoodHarvest);
        }
    }

    /// <summary>The plot when its fruit is gone.</summary>
    public SanctuaryPlot Emptied() => new(GROWTH.EMPTY, -1, Outcome, 0, 0, false);

    public void Write(SANCTUARY_DISTRICT district, int index)
    {
        switch (district)
        {
            case SANCTUARY_DISTRICT.HOKORA:
                Player.SetHokoraFlowerParam(new()
                {
                    mHokoraFlowerState = (HOKORA_FLOWER_STATE)State, mCookingItemId = Planted, mSpiritId = Outcome,
                    mTimeStart = TimeStart, mTimeEnd = TimeEnd, mIsGoodHarvest = IsGoodHarvest,
                }, index);
                break;
            case SANCTUARY_DISTRICT.FARM:
                Player.SetFarmHillParam(new()
                {
                    mFarmHillState = (FARM_HILL_STATE)State, mBudItemId = Planted, mHarvestItemId = Outcome,
                    mTimeStart = TimeStart, mTimeEnd = TimeEnd, mIsGoodHarvest = IsGoodHarvest,
                }, index);
                break;
            default:
                Player.SetMineDepositParam(new()
                {
                    mMineDepositState = (MINE_DEPOSIT_STATE)State, mSeedItemId = Planted, mHarvestItemId = Outcome,
                    mTimeStart = TimeStart, mTimeEnd = TimeEnd, mIsGoodHarvest = IsGoodHarvest,
                }, index);
                break;
        }
    }
}
