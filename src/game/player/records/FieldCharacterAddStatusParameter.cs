namespace Quorel;

/// <summary>A status on somebody in the field, like sleep, with what is seen of it.</summary>
[SavedRecord]
public struct FieldCharacterAddStatusParameter
{
    public CAddStatusData.ADD_STATUS mAddStatus;

    /// <summary>It has been shown to take effect.</summary>
    public bool mIsStarted;

    public int mPower;

    /// <summary>Turns left.</summary>
    public int mCount;

    // Effects that last as long as the status, one for each shape of the player.
    public SceneObject? mEffectObject;
    public SceneObject? mEffectObjectQuacka;
    public SceneObject? mEffectObjectZombie;
}
