/*
 * Keeps a flower's state, cooking item, spirit and times; Initialize seals it in place, with -1
 * for no cooking item and both times at 0.
 */
namespace Quorel;

/// <summary>A flower of the shrine, from which a spirit comes.</summary>
[SavedRecord]
public struct PlayerHokoraFlowerParameter
{
    public DefineSanctuary.HOKORA_FLOWER_STATE mHokoraFlowerState;
    public int mCookingItemId;
    public int mSpiritId;
    public long mTimeStart;
    public long mTimeEnd;
    public bool mIsGoodHarvest;

    public void Initialize()
    {
        mHokoraFlowerState = DefineSanctuary.HOKORA_FLOWER_STATE.SEALED;
        mCookingItemId = -1;
        mTimeStart = 0;
        mTimeEnd = 0;
        mIsGoodHarvest = false;
    }
}
