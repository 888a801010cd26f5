namespace Quorel;

/// <summary>A site of the town: what stands there, who lives in it and how far the work is.</summary>
[SavedRecord]
public struct PlayerTownBuildingParameter
{
    /// <summary>The site is in use.</summary>
    public bool mIsReclaim;

    public int mBuildingId;
    public int mCharacterSpeciesId;

    /// <summary>The carpenters are at work, from start to end by the server's clock.</summary>
    public bool mIsBuild;

    public long mTimeStart;
    public long mTimeEnd;

    /// <summary>
    /// What stands there now: while a building is made larger, it is the old one until it is unwrapped. -1 where there is nothing
    /// but a scaffold yet, also in the place of a house that has given way to another style.
    /// </summary>
    public readonly int StandingId => mIsBuild ? CTownBuildingData.LevelBefore(mBuildingId) : mBuildingId;

    /// <summary>The level of what stands there now; 0 for a scaffold.</summary>
    public readonly int StandingLevel => CTownBuildingData.GetData(mBuildingId).mBuildingLv - (mIsBuild ? 1 : 0);

    public PlayerTownBuildingParameter(int building_id, int character_species_id)
    {
        mIsReclaim = true;
        mBuildingId = building_id;
        mCharacterSpeciesId = character_species_id;
    }

    public void Initialize() => this = new(-1, -1) { mIsReclaim = false };
}
