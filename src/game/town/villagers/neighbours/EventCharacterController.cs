namespace Quorel.Borrowed;

/// <summary>Lets the script of an event or a conversation lead a character.</summary>
public sealed class EventCharacterController : Component
{
    public void Initialize(int character_id, Quorel.TownCharacterManager manager) { }

    public void SetIsUpdate(bool is_update) { }

    public void PauseAction(bool flag) { }

    public void SetPosition(float x, float y, float z) { }

    public void StopAction() { }
}
