namespace Quorel;

/// <summary>A spirit that the player owns.</summary>
[SavedRecord]
public struct PlayerSpiritParameter
{
    public int mSpiritId;
    public int mLevel;

    /// <summary>What was gathered since the last level.</summary>
    public int mExp;

    public int mSkillLevel;
    public int mSkillExp;
    public long mTimeGet;

    /// <summary>Makes it stand for no spirit, as in an empty slot of a deck.</summary>
    public void Initialize()
    {
        mSpiritId = -1;
        mLevel = 0;
        mExp = -1;
        mSkillLevel = 0;
        mSkillExp = -1;
    }
}
