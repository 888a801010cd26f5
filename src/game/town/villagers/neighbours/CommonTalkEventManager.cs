namespace Quorel.Borrowed;

/// <summary>
/// Conversations with villagers. Until they have their scripts, a villager who is touched turns to the player and says a line
/// in a balloon.
/// </summary>
public sealed class CommonTalkEventManager
{
    public enum EVENT_TYPE
    {
        NONE = -1,
        COMMON_TALK = 0,
        LOVELITY_TALK = 1,
        LOVELITY_LEVELUP = 2,
        LOVELITY_PRESENT = 3,
        QUEST_TALK = 4,
        REQUEST_TALK = 5,
        REALESTATE_TALK = 6,
        FRIEND_TALK = 7,
    }

    public void LoadResource() { }

    public void Initialize(
        Delegate? open_settele_map_delegate, Delegate? set_building_delegate, Delegate? set_check_symbol_tutorial, bool is_debug_active)
    {
    }

    public void SetSelectCollider(Collider collider) { }

    public void SetStateLoading(EVENT_TYPE next_state) { }

    public void Update() { }

    /// <summary>Whether a conversation is going on.</summary>
    public bool IsUpdate() => false;
}
