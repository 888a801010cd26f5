/*
 * Places the shared list when the window is initialised and shows or hides it together with the
 * window. The getter has a list to give only after Initialize.
 */
namespace Quorel;

/// <summary>The base of windows that share the list of spirits to be dragged into their panel.</summary>
public abstract class UISpiritListedManager<TController> : UIWindowManager<TController> where TController : UIWindowController, new()
{
    private UISpiritOrganizeListController mUISpiritOrganizeListController = null!;

    public UISpiritOrganizeListController GetSpiritOrganizeListController() => mUISpiritOrganizeListController;

    public override void Initialize()
    {
        base.Initialize();
        // Initialising again keeps a list that is still there.
        if (!mUISpiritOrganizeListController.Exists())
        {
            mUISpiritOrganizeListController = UIManager.Place<UISpiritOrganizeListController>(
                UISpiritOrganizeListController.Template, "UI_SpiritOrganize_List");
        }
    }

    protected override void Show(bool isShown)
    {
        base.Show(isShown);
        // Showing or hiding the window leaves the list out as long as there is none.
        if (mUISpiritOrganizeListController.Exists()) Show(mUISpiritOrganizeListController, isShown);
    }
}
