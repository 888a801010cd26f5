namespace Quorel;

/// <summary>A deposit of the mine and the seed that grows in it.</summary>
[SavedRecord]
public struct PlayerMineDepositParameter
{
    public DefineSanctuary.MINE_DEPOSIT_STATE mMineDepositState;
    public int mSeedItemId;
    public int mHarvestItemId;
    public long mTimeStart;
    public long mTimeEnd;
    public bool mIsGoodHarvest;

    public void Initialize()
    {
        mMineDepositState = DefineSanctuary.MINE_DEPOSIT_STATE.SEALED;
        mSeedItemId = -1;
        mTimeStart = 0;
        mTimeEnd = 0;
        mIsGoodHarvest = false;
    }
}
