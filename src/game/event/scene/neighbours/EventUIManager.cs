namespace Quorel.Borrowed;

/// <summary>Opens the windows of scripts and keeps their answers.</summary>
public sealed class EventUIManager : Component
{
    public void LoadResource() { }

    public void SetAddItemDelegate(Action action) { }

    public bool GetAddTrial() => false;

    public int GetResultAnswer() => 1;

    public int CountOpenedMessageTalkWindow() => 0;
}
