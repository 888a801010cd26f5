/*
 * Fills a stamp card of ten slots from the first login bonus in the player's received list.
 * SetItem looks up the gift of each day through LoginBonusGift.Of, hides the slots that have none
 * and stamps the days up to the present one. It sets each slot anew, so nothing is carried over
 * from one call to the next.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>A card with a stamp for each day on which the player has come.</summary>
[Child("Card/Title/Text_Title", Text = ID_UI_TEXT_0107005)]
public sealed class UILoginBonusCardController : UIWindowController
{
    private const int LOGIN_ITEM_NUM = 10;

    [Child("Card/Item_", Count = LOGIN_ITEM_NUM)] private readonly UILoginBonusGiftController[] mItemInfo = null!;
    [Child("Card/Button_Close", Sound = COMMON_SE_CANCEL)] private readonly UIButtonControllerAndroidReturn mButtonCloseController = null!;

    public override void Initialize()
    {
        base.Initialize();
        mButtonCloseController.SetListenerOnClick(static () => UIManager.Close(DefineUI.UI_CALL_DEFINITION.LOGIN_BONUS_CARD));
    }

    /// <summary>Shows the first bonus that the server tells of.</summary>
    public void SetItem()
    {
        var received = PlayerManager.GetPlayerDataManager()!.GetArrayReceiveLoginBonus()?.FirstOrDefault();
        // Receipts wrap after ten: the 10th gives day 10, the 11th day 1. Without a bonus it is 0.
        int today = received is null ? 0 : ((int)received.receive_count - 1) % LOGIN_ITEM_NUM + 1;
        for (int i = 0; i < LOGIN_ITEM_NUM; i++)
        {
            var gift = received is null ? null : LoginBonusGift.Of((int)received.login_bonus_id, i + 1);
            mItemInfo[i].Object.IsActive = gift is not null;
            if (gift is { } known) mItemInfo[i].Set(known, isReceived: known.Day <= today);
        }
        // A gift for day 11 would have no slot; it is only logged.
        if (received is not null && LoginBonusGift.Of((int)received.login_bonus_id, LOGIN_ITEM_NUM + 1) is not null)
            SystemLog.OutputLogError("ログインボーナスデータの日数情報が不正です.");
    }
}
