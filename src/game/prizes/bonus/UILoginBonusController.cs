/*
 * Shows one received login bonus: the gift of today and, if there is one, the next. SetLoginBonus
 * goes one of two ways: a looping bonus turns its receipts into a day of the round and asks
 * LoginBonusGift.After, any other takes the count as the day and shows its description.
 * TownLoginBonusManager calls it for each bonus in its queue and passes its own ShowNext to
 * SetCloseAction, so that the OK button leads to the next one.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>What the player got for coming today, and what tomorrow brings.</summary>
[Template(Template)]
[Child("Card/Title/Text_Title", Text = ID_UI_TEXT_0107004)]
[Child("Card/Text_Information", Text = ID_UI_TEXT_0107003)]
[Child("Card/Next/Text_Information_L", Text = ID_UI_TEXT_0107001)]
[Child("Card/Next/Text_Information_R", Text = ID_UI_TEXT_0107002)]
[Child("Card/Button_OK/Text_Button", Text = ID_UI_TEXT_0000004)]
public sealed class UILoginBonusController : UIWindowController
{
    public const string Template = DefineResource.PATH_PREFAB_UI_MYTOWN + "UI_LoginBonus";

    [Child] private readonly UIAnimator mAnimator = null!;
    [Child("Card/Title_Campaign/Text_Title")] private readonly Text mTextCampaign = null!;
    [Child("Card/Item")] private readonly UILoginBonusGiftController mToday = null!;
    [Child("Card/Next/Item")] private readonly UILoginBonusGiftController mTomorrow = null!;
    [Child("Card/Button_OK")] private readonly UIButtonController mUIButtonOKController = null!;

    public void SetCloseAction(Action action)
    {
        mUIButtonOKController.SetListenerOnClick(action);
        mUIButtonOKController.SetSoundSE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_ENTER_01);
    }

    public void SetLoginBonus(ReceiveLoginBonus receive_login_bonus)
    {
        int bonus = (int)receive_login_bonus.login_bonus_id, count = (int)receive_login_bonus.receive_count;
        var data = CLoginBonusData.GetData(bonus);
        LoginBonusGift? tomorrow;
        if (data.misLoop)
        {
            // With 7 days in the round, the 8th receipt gives day 1. A bonus without rows gives 0,
            // for which no gift is found.
            count = LoginBonusGift.DayOf(bonus, count);
            tomorrow = LoginBonusGift.After(bonus, count, (ServerInfoManager.Instance.last_server_game_date ?? "").ToDateTimeYyyyMmDd());
        }
        else
        {
            mTextCampaign.Value = CLoginBonusDescriptionText.GetData(data.mLoginBonusDescription).mLOGIN_BONUS_DESCRIPTION ?? "";
            // Null after the campaign's last day, which chooses the animation for today alone.
            tomorrow = LoginBonusGift.Of(bonus, count + 1);
        }
        mAnimator.Play(
            "UI_LoginBonus_Controller_" + (data.misLoop ? "In" : tomorrow is null ? "Normal_CampaignToday" : "In_CampaignTomorrow"), 0, 0);
        var gift = LoginBonusGift.Of(bonus, count);
        mToday.Object.IsActive = gift is not null;
        if (gift is { } today) mToday.Set(today, isFramed: data.misLoop);
        else SystemLog.OutputLogError("ログインボーナスアイテムが見つかりません.");
        if (tomorrow is { } next) mTomorrow.Set(next, isFramed: data.misLoop);
    }
}
