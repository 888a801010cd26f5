namespace Quorel;

/// <summary>A page of the menu on a stage. Only there the player sees the status bar, which lies above the page.</summary>
public abstract class UIFieldPageManager<TController> : UIWindowManager<TController> where TController : UIWindowController, new()
{
    protected override void Show(bool isShown)
    {
        base.Show(isShown);
        var bar = UIManager.GetStatusBar();
        if (isShown) bar.MoveToFront();
        bar.IsActive = isShown;
    }
}
