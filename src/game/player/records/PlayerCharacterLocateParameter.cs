namespace Quorel;

/// <summary>Where a villager stands in the town.</summary>
[SavedRecord]
public struct PlayerCharacterLocateParameter
{
    public int mCharacterId;

    /// <summary>The player hasn't talked to the villager there yet.</summary>
    public bool mIsFirstTalk;

    /// <summary>The row in the villager's group of <see cref="CCharacterLocate"/>.</summary>
    public int mLocateNo;
}
