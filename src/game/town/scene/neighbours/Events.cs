namespace Quorel.Borrowed;

/// <summary>The short scene in which the carpenters begin a work.</summary>
public sealed class TownBuildingEventManager
{
    private StartDelegate? start;
    private EndDelegate? end;

    public delegate void StartDelegate();

    public delegate void EndDelegate();

    public void LoadResource() { }

    public void Initialize() { }

    public void Update() { }

    public void SetCharacterActiveDelegate(Action<bool> func) { }

    public void SetSetEnableAlwaysUIDelegate(Action<bool> func) { }

    public void SetStartDelegate(StartDelegate func) => start = func;

    public void SetEndDelegate(EndDelegate func) => end = func;

    public void StartEvent()
    {
        start?.Invoke();
        end?.Invoke();
    }
}

/// <summary>Hands out what the player gets for coming. The presents themselves lie in the post box already.</summary>
public sealed class TownLoginBonusManager
{
    private Action? none, closed;

    public void Initialize() { }

    public void SetFuncNoLoginBonus(Action func) => none = func;

    public void SetFuncClose(Action func) => closed = func;

    public void CheckLoginBonus()
    {
        if (PlayerManager.GetPlayerDataManager()!.GetArrayReceiveLoginBonus() is { Length: > 0 }) closed?.Invoke();
        else none?.Invoke();
    }
}

/// <summary>The window of the post box.</summary>
public abstract class UIPresentBoxManager : UIClassBase
{
    public abstract void SetCloseFunc(Action action);
}
