namespace Quorel;

/// <summary>A hill of the farm and the bud that grows on it.</summary>
[SavedRecord]
public struct PlayerFarmHillParameter
{
    public DefineSanctuary.FARM_HILL_STATE mFarmHillState;
    public int mBudItemId;
    public int mHarvestItemId;
    public long mTimeStart;
    public long mTimeEnd;
    public bool mIsGoodHarvest;

    public void Initialize()
    {
        mFarmHillState = DefineSanctuary.FARM_HILL_STATE.SEALED;
        mBudItemId = -1;
        mTimeStart = 0;
        mTimeEnd = 0;
        mIsGoodHarvest = false;
    }
}
