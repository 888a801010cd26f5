namespace Quorel;

/// <summary>A villager, merchant, gnome or carpenter who stands in the town, in a house or in a friend's home.</summary>
public sealed partial class TownCharacterController : Component
{
    public int mCharacterId { get; set; }

    public bool GetIsRequest() => false;

    public bool GetIsLovelityLevelUp() => false;

    public void SetIsLovelity(bool is_lovelity) { }

    public void SetStateEventWait() { }

    public void SetStateWait() { }

    public void StopMoving() { }

    public void CompleteRequest() { }

    public void CheckLovelityLevelUp() { }

    public void DecideLiveHome() { }

    public void ReleaseEmotion() { }

    public void SetHeartEmotion() { }
}
