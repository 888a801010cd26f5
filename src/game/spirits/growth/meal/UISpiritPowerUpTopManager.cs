/*
 * Sets up the feeding window and gives out its two controllers, the panel and the item list. The
 * item list is placed once in Initialize and is then shown and hidden together with the rest of
 * the window.
 */
using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window in which spirits are fed.</summary>
[Window(UI_CALL_DEFINITION.SPIRIT_POWER_UP_TOP, PATH_PREFAB_UI_SPIRIT + "UI_SpiritPowerUp",
    Frame = 3, Background = true, Stays = true,
    Needs = [UISpiritOrganizeListController.Template, UISpiritItemListController.Template, UIButtonItemIconController.Template,
        UIButtonSpiritIconController.Template])]
public sealed class UISpiritPowerUpTopManager : UISpiritListedManager<UISpiritPowerUpController>
{
    private UISpiritItemListController mUISpiritItemListController = null!;

    public UISpiritPowerUpController GetSpiritPowerUpController() => Controller;

    public UISpiritItemListController GetSpiritItemListController() => mUISpiritItemListController;

    public override void Initialize()
    {
        base.Initialize();
        // Keeps a list that is already there, so another call does not place a second one.
        if (!mUISpiritItemListController.Exists())
        {
            mUISpiritItemListController = UIManager.Place<UISpiritItemListController>(
                UISpiritItemListController.Template, "UI_Spirit_ItemList");
        }
    }

    protected override void Show(bool isShown)
    {
        base.Show(isShown);
        // The list is left out as long as it has not been placed.
        if (mUISpiritItemListController.Exists()) Show(mUISpiritItemListController, isShown);
    }
}
