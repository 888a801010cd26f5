/*
 * Draws one card of the collection from the player's record: the whole picture if it is complete,
 * otherwise the parts he has. The button is active on complete cards only.
 */
namespace Quorel;

/// <summary>A card in the collection. A touch on a complete one shows it large.</summary>
[Template(DefineResource.PATH_PREFAB_UI_MYTOWN + "UI_Lot_Card")]
public sealed class UICardCollectionController : UIWindowController
{
    [Child("Card")] private readonly UICardPictureController mCard = null!;
    [Child("Button")] private readonly UIButtonController mButton = null!;

    public void SetCard(int card_id)
    {
        var card = PlayerManager.GetPlayerDataManager()!.GetCardCollectionParamById(card_id);
        bool isComplete = card.CompleteCheck();
        if (isComplete) mCard.SetWhole(card_id);
        else mCard.SetParts(card_id, card.mIsHave, card.mIsOpen);
        mButton.Object.IsActive = isComplete;
        mButton.SetSoundSE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_ENTER_01);
        // The listener keeps the card_id of this call; if no window opens, the touch does nothing.
        mButton.SetListenerOnClick(() => UIManager.Open<UI2DWatchManager>()?.GetUI2DWatchController().SetRawImage_Card(card_id));
    }
}
