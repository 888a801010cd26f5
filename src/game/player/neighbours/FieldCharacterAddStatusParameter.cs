namespace Quorel.Borrowed;

/// <summary>A status on somebody in the field, like sleep.</summary>
[SavedRecord]
public struct FieldCharacterAddStatusParameter
{
    public CAddStatusData.ADD_STATUS mAddStatus;
    public bool mIsStarted;
    public int mPower;
    public int mCount;
    public SceneObject? mEffectObject;
    public SceneObject? mEffectObjectQuacka;
    public SceneObject? mEffectObjectZombie;
}
