/*
 * Runs the part of feeding in which food is dragged between the item list and the plate.
 * SetStateSelectMaterialOpen sets up the list and starts the animations, and
 * ProcessSelectMaterialOpen waits for them before it allows dragging and returning.
 * ProcessSelectMaterial then follows the finger and changes the plate when it lets go. Both the OK
 * button and the return button end in SetStateSelectMaterialClose, but only OK first stores the
 * plate in mListMaterialItemParam. Once the list has gone, ProcessSelectMaterialClose leads back
 * to the top state.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;

namespace Quorel;

/// <content>How the player fills the plate, piece by piece.</content>
public sealed partial class SpiritPowerUpManager
{
    private readonly FoodSorter foods = new();

    private void SetStateSelectMaterialOpen()
    {
        var list = mUISpiritItemListController;
        // Locked while the list moves in; ProcessSelectMaterialOpen unlocks it.
        Frame.SetReturnButtonInteractable(false);
        mUISpiritPowerUpController.GetAnimator().Play("UI_SpiritPowerUp_Controller_ListIn_Material", 0, 0);
        list.GetAnimator().Play("UI_Spirit_ItemList_Controller_In", 0, 0);
        list.SetFuncButtonFilter(foods.ProcessOpenFilter);
        list.SetFuncButtonSort(foods.ProcessOpenSort);
        // The list can be opened again, and without this the listeners would pile up and one tap
        // would decide several times.
        list.RemoveAllListenersButtonOK();
        list.AddListenerButtonOK(DecideMaterialItem);
        list.SetRuneItemId(mUISpiritPowerUpController.Material.RuneItemId);
        // Food chosen earlier is already missing from the numbers when the list appears.
        list.SetSelectedItemParam(mListMaterialItemParam);
        foods.View = list;
        foods.SpiritId = Original.mSpiritId;
        // View and SpiritId are set before this, as the sorter shows its result in the one and
        // weighs experience for the other.
        foods.Reset();
        SoundManager.PlaySE(COMMON_SE_PAGE);
        mStateManager.SetNextState(GROWTH_STATE.SELECT_MATERIAL_OPEN);
    }

    private void ProcessSelectMaterialOpen()
    {
        if (!IsAtRest(mUISpiritItemListController.GetAnimator())) return;
        mUISpiritPowerUpController.GetAnimator().Play("UI_SpiritPowerUp_Controller_MaterialListState");
        mUISpiritItemListController.GetAnimator().Play("UI_Spirit_ItemList_Controller_OnState");
        mUISpiritPowerUpController.Material.SetDragEnable(true);
        // Returning skips DecideMaterialItem, so the food stored before stays as it was.
        Frame.SetReturn(SetStateSelectMaterialClose);
        Frame.SetReturnButtonInteractable(true);
        mStateManager.SetNextState(GROWTH_STATE.SELECT_MATERIAL);
    }

    private void ProcessSelectMaterial()
    {
        // Once a change of state is under way, for instance after OK, the finger must not alter
        // the plate any more.
        if (mStateManager.IsRegistNextState()) return;
        var (plate, list) = (mUISpiritPowerUpController.Material, mUISpiritItemListController);
        if (list.IsPicked()) plate.UpdateDropManager();
        if (plate.IsPicked()) list.UpdateDropManager();
        if (InputManager.GetTouchInfo(0).mState != InputManager.TOUCH_STATE.RELEASE) return;
        // Drop works on a copy; the plate takes it over through ShowFood only if something has
        // changed.
        List<PlayerItemParameter> food = [.. plate.Food];
        if (Drop(food))
        {
            ShowFood(food);
            list.SetSelectedItemParam(food);
        }
        // Done after Drop, which still needs the selections, and also when nothing was moved, so
        // that none is carried into the next drag.
        plate.ResetDropManager();
        list.ResetDropManager();
    }

    /// <summary>Puts what the finger lets go where it belongs.</summary>
    /// <returns>Whether that changes the food on the plate.</returns>
    private bool Drop(List<PlayerItemParameter> food)
    {
        var (plate, list) = (mUISpiritPowerUpController.Material, mUISpiritItemListController);
        // A piece from the plate let go anywhere but over an item of the list is taken off.
        if (plate.IsPicked() && !list.IsSelected())
        {
            food.RemoveAt(plate.GetPickedItemIndex());
            SoundManager.PlaySE(COMMON_SE_CANCEL);
            return true;
        }
        // A piece from the plate held over a listed item is exchanged for that item. A listed item
        // replaces the piece it is held over, or is added if it is over the plate alone. A full
        // plate therefore still allows exchanges but no additions.
        if (plate.IsPicked()) food[plate.GetPickedItemIndex()] = list.GetDroppedItemParam();
        else if (list.IsPicked() && plate.IsItemSelected()) food[plate.GetDroppedItemIndex()] = list.GetPickedItemParam();
        else if (list.IsPicked() && plate.IsSelected() && food.Count < DefineSpirit.SPIRIT_POWER_UP_MATERIAL_MAX)
            food.Add(list.GetPickedItemParam());
        else return false;
        SoundManager.PlaySE(COMMON_SE_SPIRIT_SET);
        return true;
    }

    private void ShowFood(List<PlayerItemParameter> food) =>
        mUISpiritPowerUpController.SetListMaterialItemParam(food, Player.GetGold());

    private void DecideMaterialItem()
    {
        mListMaterialItemParam = mUISpiritPowerUpController.Material.Food;
        SoundManager.PlaySE(COMMON_SE_ENTER_01);
        SetStateSelectMaterialClose();
    }

    private void SetStateSelectMaterialClose()
    {
        mUISpiritPowerUpController.GetAnimator().Play("UI_SpiritPowerUp_Controller_ListOut_Material", 0, 0);
        mUISpiritItemListController.GetAnimator().Play("UI_Spirit_ItemList_Controller_Out", 0, 0);
        mUISpiritPowerUpController.Material.SetDragEnable(false);
        Frame.SetReturnButtonInteractable(false);
        ShowSelection();
        mStateManager.SetNextState(GROWTH_STATE.SELECT_MATERIAL_CLOSE);
    }

    private void ProcessSelectMaterialClose()
    {
        // Called again until the list's animation has come to rest.
        if (IsAtRest(mUISpiritItemListController.GetAnimator())) SetStateTop();
    }
}
