/*
 * Sets up the collection's window: after base.Initialize the controller fills its list, and the
 * menu's return button is made to close the window.
 */
using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The cards that the player collects from the lottery.</summary>
[Window(UI_CALL_DEFINITION.LOTTERY_CARD_COLLECTION, PATH_PREFAB_UI_MYTOWN + "UI_Lot_CardList", Frame = 3, Background = true)]
public sealed class UICardCollectionManager : UIWindowManager<UICardListController>
{
    public override void Initialize()
    {
        base.Initialize();
        Controller.SetUpScrollView();
        GetWindowMenuController().SetReturn(static () => UIManager.Close(UI_CALL_DEFINITION.LOTTERY_CARD_COLLECTION));
    }
}
