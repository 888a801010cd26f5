namespace Quorel;

/// <summary>The card by which friends see the player.</summary>
[SavedRecord]
public struct PlayerMyCardParameter
{
    public int mIconCharacterId;
    public int mIconSkinResourceId;
    public string? mMyCardComment;
    public int mLovePoint;
}
