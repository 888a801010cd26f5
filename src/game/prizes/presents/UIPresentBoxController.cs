/*
 * Lists the waiting presents in a table and hands them out through the server. SetPresentList
 * requests the list and fills the table from Presents, which reads the player's data anew at each
 * use. ReceiveItem takes one present, ReceiveAllItem all that fit, unless one has expired. Both
 * credit what the server's answer names, by way of Keep, then save and lead back to
 * SetPresentList, so rows are never removed by hand.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>
/// The presents that wait, taken one by one or all at once. The server decides what is handed out; the list is its own each time.
/// </summary>
[Child("Button_OK/Text_Button", Text = UI_TEXT_PRESENT_BOX_RECEIVE_ALL)]
[Child("Button_Bonus/Text_Button", Text = UI_TEXT_PRESENT_BOX_STAMP)]
public sealed class UIPresentBoxController : UIWindowController
{
    /// <summary>What lies above is no thing of the game, but for the lottery's ticket.</summary>
    public const int LastItem = 99999999;

    [Child("Table_View")] private readonly UITableViewController mUITableViewController = null!;
    [Child("Button_OK", Sound = COMMON_SE_ENTER_01)] private readonly UIButtonController mUIButtonControllerOK = null!;
    [Child("Text_PresentBoxNothing", Text = UI_TEXT_PRESENT_BOX_NOTHING)] private readonly Text mTextNothing = null!;
    [Child("Ticket/Text_Num")] private readonly Text mTextTicketNum = null!;
    [Child("Button_Bonus", Sound = COMMON_SE_PAGE)] private readonly UIButtonController mUIButtonControllerBonus = null!;
    private Action? mCloseFunc;

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    /// <summary>
    /// Null becomes an empty array, so callers can count and search without a check.
    /// </summary>
    private static UserPresentInfo[] Presents => Player.GetArrayUserPresentInfo() ?? [];

    public override void Initialize()
    {
        base.Initialize();
        mUITableViewController.Initialize();
        mUITableViewController.Setup(
            static (_, cell) => cell.GetOrAdd<UIPresentBoxItemController>().Initialize(),
            (index, cell) =>
            {
                var row = cell.Get<UIPresentBoxItemController>()!;
                // The present is captured when the row is filled, so the button takes the one the
                // row shows even if the list has been replaced since.
                var present = Presents[index];
                row.SetItem(present);
                row.SetButtonGetAction(() => ReceiveItem(present));
            });
        mUIButtonControllerOK.SetListenerOnClick(ReceiveAllItem);
        mUIButtonControllerBonus.SetListenerOnClick(static () => UIManager.Open(UI_CALL_DEFINITION.LOGIN_BONUS_CARD));
        // Hidden until the server has answered, so that the box isn't called empty too early.
        mTextNothing.Object.IsActive = false;
    }

    public void SetCloseFunc(Action action) => mCloseFunc = action;

    /// <summary>Asks the server for the list and shows it.</summary>
    public void SetPresentList(Action? shown = null) => Player.NetworkRequestGetPresentBoxList(() =>
    {
        int count = Presents.Length;
        mUITableViewController.SetData(count, 0);
        mUIButtonControllerOK.SetInteractable(count > 0);
        mTextNothing.Object.IsActive = count == 0;
        mTextTicketNum.Value = UIManager.GetCommonUIText(ID_UI_TEXT_0001004) + Player.GetLotteryTicket();
        // Comes last, so that the caller's action finds the list already shown.
        shown?.Invoke();
    });

    private static void Keep(int item, int num)
    {
        // Ids up to and including LastItem are kept, and so is the ticket whatever its id.
        // 100000000 is passed over unless it is TICKET_ID.
        if (item is DefineCommon.TICKET_ID or <= LastItem) Player.KeepItem(item, num);
    }

    private void ReceiveItem(UserPresentInfo present)
    {
        // Tested before the request, so a present that doesn't fit is not asked for and stays in
        // the box.
        if (Player.GetFitting([present]).Length == 0)
        {
            Tell(UI_TEXT_PRESENT_BOX_RECEIVE_ALL_ERROR);
            return;
        }
        Player.NetworkRequestReceiveItemFromPresentBox((item, num) =>
        {
            // Asked before Keep, since the item may count as discovered once the player has it.
            bool isNew = !Player.IsDiscovered(CPictureBookData.PICTURE_BOOK.ITEM, item);
            Keep(item, num);
            Player.SavePlayerData();
            // The reverse of the test in Keep: nothing was added, so there is nothing to show and
            // only the list is fetched again.
            if (item != DefineCommon.TICKET_ID && item > LastItem)
            {
                SetPresentList();
                return;
            }
            if (UIManager.Open<UIObtainingManager>()?.GetObtainingController() is not { } prize) return;
            if (item == DefineCommon.TICKET_ID) prize.SetTicket(num);
            else prize.SetItem(item, num, isNew);
            // The list is fetched again only when the player has confirmed what he got.
            prize.SetFuncButtonOK(() => SetPresentList());
        }, present.user_present_id);
    }

    private void ReceiveAllItem() => Player.NetworkRequestHello(() =>
    {
        // Read after the hello has been answered, so that expiry is measured by the server's
        // latest time.
        ulong now = (ulong)ServerInfoManager.Instance.last_server_utime;
        // One expired present stops the whole receipt and has the list fetched again. A present
        // that expires exactly now still counts as valid.
        if (Array.Exists(Presents, present => present.expire_date_utime < now))
        {
            Tell(UI_TEXT_DIALOG_02_RECEIVE_PRESENT_ALL_ERROR, () => SetPresentList());
            return;
        }
        var fitting = Player.GetFitting(Presents);
        if (fitting.Length == 0)
        {
            Tell(UI_TEXT_PRESENT_BOX_RECEIVE_ALL_ERROR);
            return;
        }
        Player.NetworkRequestReceiveItemFromPresentBoxAll(
            (items, nums) =>
            {
                // The two lists belong together by index, so nums needs an entry for each item.
                for (int i = 0; i < items.Count; i++) Keep(items[i], nums[i]);
                Player.SavePlayerData();
                // Three endings: the server gave nothing, some presents didn't fit, or all were
                // taken. With 5 presents of which 3 fit, the second applies. Only the last passes
                // on mCloseFunc, which runs once the new list is shown.
                if (items.Count == 0) Tell(UI_TEXT_DIALOG_02_RECEIVE_PRESENT_ALL_ERROR, () => SetPresentList());
                else if (fitting.Length < Presents.Length) Tell(UI_TEXT_PRESENT_BOX_RECEIVE_ALL_ERROR, () => SetPresentList());
                else Tell(UI_TEXT_DIALOG_02_RECEIVE_PRESENT_ALL, () => SetPresentList(mCloseFunc));
            },
            [.. fitting.Select(static present => present.user_present_id)]);
    });

    /// <summary>
    /// The action in read is handed to the dialog; if none opens, it is dropped with the text.
    /// </summary>
    private static void Tell(CCommonUiText.COMMON_UI_TEXT text, Action? read = null) =>
        UIManager.Open<UIWindowDialog02Manager>()?.GetWindowDialog02Controller().Tell(UIManager.GetCommonUIText(text), read);
}
