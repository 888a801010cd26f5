using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;

namespace Quorel;

/// <content>What becomes of a spirit that the player has dragged somewhere.</content>
public sealed partial class SpiritOrganizeManager
{
    private void ProcessSelectSpirit()
    {
        if (mStateManager.IsRegistNextState()) return;
        var decks = mUISpiritOrganizeDeckController;
        var list = mUISpiritOrganizeListController;
        int dragged = decks.GetDraggedSpiritType();
        if (list.IsPicked() || dragged >= 0) decks.UpdateDropManager();
        if (dragged >= 0) list.UpdateDropManager();
        if (InputManager.GetTouchInfo(0).mState != InputManager.TOUCH_STATE.RELEASE) return;
        if (Drop(dragged, decks.GetDroppedSpiritType())) ShowChange();
        decks.ResetDropManager();
        list.ResetDropManager();
        ExplainDecision();
    }

    /// <param name="from">The slot that the finger took a spirit from; -1 for none.</param>
    /// <param name="to">The slot under the finger; -1 for none.</param>
    /// <returns>Whether something has happened to the deck.</returns>
    private bool Drop(int from, int to)
    {
        var deck = mUISpiritOrganizeController.GetSpiritParamChanged();
        var list = mUISpiritOrganizeListController;
        if (list.IsPicked() && to >= 0)
        {
            Replace(to, list.GetPickedSpiritParam());
        }
        else if (from >= 0 && to >= 0)
        {
            (deck[from], deck[to]) = (deck[to], deck[from]);
        }
        else if (from >= 0 && list.IsSelected())
        {
            Replace(from, list.GetDroppedSpiritParam());
        }
        else if (from >= 0)
        {
            var none = new PlayerSpiritParameter();
            none.Initialize();
            Replace(from, none);
            SoundManager.PlaySE(COMMON_SE_CANCEL);
            return true;
        }
        else
        {
            return false;
        }
        SoundManager.PlaySE(COMMON_SE_SPIRIT_SET);
        return true;
    }

    /// <summary>Gives a slot to another spirit; the one before can be used again.</summary>
    private void Replace(int slot, PlayerSpiritParameter spirit)
    {
        var deck = mUISpiritOrganizeController.GetSpiritParamChanged();
        mUISpiritOrganizeListController.RemoveListDisable(deck[slot].mSpiritId);
        mUISpiritOrganizeListController.AddListDisable(spirit.mSpiritId);
        deck[slot] = spirit;
        CheckCost();
    }

    private void ShowChange()
    {
        var deck = mUISpiritOrganizeController.GetSpiritParamChanged();
        mUISpiritOrganizeController.SetSpiritParamChanged(deck);
        mUISpiritOrganizeDeckController.SetSpiritParam(deck);
    }
}
