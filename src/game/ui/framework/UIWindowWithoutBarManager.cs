namespace Quorel;

/// <summary>The base of windows that have the whole screen for themselves: the status bar is away while they are open.</summary>
public abstract class UIWindowWithoutBarManager<TController> : UIWindowManager<TController>
    where TController : UIWindowController, new()
{
    public override void Open()
    {
        base.Open();
        UIManager.GetStatusBar().IsActive = false;
    }

    public override void Close()
    {
        if (!IsClosed()) UIManager.GetStatusBar().IsActive = true;
        base.Close();
    }
}
