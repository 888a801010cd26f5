namespace Quorel;

/// <summary>The base of the windows in which a spirit has the whole screen for its great moment.</summary>
public abstract class UISpiritStageManager<TController> : UIWindowManager<TController> where TController : UISpiritStageController, new()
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
