/*
 * Shows one card for each user in a table view and opens it at a chosen index. Initialize hands
 * the table its two callbacks, and SetInfo then stores the lists and sets the count. CreateList
 * equips a cell with its card, and UpdateList fills it from both lists at the same index.
 */
namespace Quorel;

/// <summary>The cards of those in the ranking, one beside the other.</summary>
public sealed class UIWorldMinigameCardController : UIWindowController
{
    [Child("Table_View")] private readonly UITableViewController mUITableViewController = null!;
    private IReadOnlyList<MinigameRankInfo> mListRankingInfo = [];
    private IReadOnlyList<UserInformation> mListUserInfo = [];
    private Action? mFuncClose;

    public override void Initialize()
    {
        base.Initialize();
        mUITableViewController.Initialize();
        mUITableViewController.Setup(CreateList, UpdateList);
        mUITableViewController.SetScrollSound(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_PAGE);
    }

    /// <summary>Runs when a card is closed.</summary>
    public void SetFuncClose(Action action) => mFuncClose = action;

    /// <param name="index">The card to begin with.</param>
    public void SetInfo(IReadOnlyList<MinigameRankInfo> ranks, IReadOnlyList<UserInformation> users, int index)
    {
        (mListRankingInfo, mListUserInfo) = (ranks, users);
        // The lists are stored before this call because UpdateList reads them. The count comes
        // from users, so ranks must be at least as long and in the same order.
        mUITableViewController.SetData(users.Count, index);
    }

    private void CreateList(int index, SceneObject cell)
    {
        var card = cell.GetOrAdd<UIWorldMinigameCardItemController>();
        card.Initialize();
        // The field is read at the click, so SetFuncClose also works after the cells are made.
        card.SetFuncClose(() => mFuncClose?.Invoke());
    }

    private void UpdateList(int index, SceneObject cell) =>
        cell.Get<UIWorldMinigameCardItemController>()!.SetInfo(mListRankingInfo[index], mListUserInfo[index]);
}
