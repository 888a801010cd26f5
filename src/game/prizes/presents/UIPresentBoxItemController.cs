/*
 * Fills one row of the present box from a UserPresentInfo: icon, counted name, message, and the
 * dates of arrival and expiry. SetItem overwrites all five parts on each call, so a row can be
 * filled again with nothing left of the present before. The click is wired apart from that through
 * SetButtonGetAction, and SetItem leaves it alone.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>A present in the box: from whom, since when, and until when.</summary>
[Template(Template)]
[Child("Button_Get/Text_Button", Text = UI_TEXT_PRESENT_BOX_RECEIVE)]
public sealed class UIPresentBoxItemController : UIWindowController
{
    public const string Template = DefineResource.PATH_PREFAB_UI_COMMON + "UI_PresentBox_Item";

    [Child("Icon_Item")] private readonly Image mImageItemIcon = null!;
    [Child("Text_ItemName")] private readonly Text mTextItemName = null!;
    [Child("Text_Information")] private readonly Text mTextInformation = null!;
    [Child("Text_Time")] private readonly Text mTextTime = null!;
    [Child("Text_DeadLine")] private readonly Text mTextDeadLine = null!;
    [Child("Button_Get", Sound = COMMON_SE_ENTER_01)] private readonly UIButtonController mUIButtonControllerGet = null!;

    public void SetButtonGetAction(Action action) => mUIButtonControllerGet.SetListenerOnClick(action);

    public void SetItem(UserPresentInfo present)
    {
        // Tickets are told by their id alone: their sprite comes from the common atlas and their
        // name from a UI text, while other ids select a picture-book entry and an item name.
        bool isTicket = present.item_id == DefineCommon.TICKET_ID;
        if (isTicket)
            mImageItemIcon.Show(UIManager.AtlasManager.GetSpriteFromCommonAtlas(CUiCommonAtlasData.ICON_COMMON.SPRITE_ICON_TICKET));
        else mImageItemIcon.ShowEntry(CPictureBookData.PICTURE_BOOK.ITEM, (int)present.item_id);
        string? name = isTicket ? UIManager.GetCommonUIText(ID_UI_TEXT_0506011) : Names.Item((int)present.item_id);
        mTextItemName.Value = Figures.Counted(name, present.item_num);
        mTextInformation.Value = present.message;
        mTextTime.Value = Date(present.create_date_utime);
        mTextDeadLine.Value = UIManager.GetCommonUIText(UI_TEXT_PRESENT_BOX_LIMIT_01) + Date(present.expire_date_utime)
            + UIManager.GetCommonUIText(UI_TEXT_PRESENT_BOX_LIMIT_02);
    }

    private static string Date(ulong time)
    {
        // Hour and minute are padded to two digits around a looked-up text, so five past nine ends
        // in "09", that text, "05".
        var date = TimeSupervision.GetDateTime((long)time);
        return $"{date:yyyy.MM.dd} {date:HH}{UIManager.GetCommonUIText(ID_UI_TEXT_0001002)}{date:mm}";
    }
}
