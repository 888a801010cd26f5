namespace Quorel;

/// <summary>The cards of the users in a list, one beside the other.</summary>
public sealed class UIFriendCardController : UIWindowController
{
    [Child("Table_View")] private readonly UITableViewController mUITableViewController = null!;
    private IReadOnlyList<ListedUser> mListUser = [];
    private UIFriendMenuUpperController.NOW_LIST mSelectUpperIndex;
    private Action? mFuncFollow, mFuncClose, mFuncVisit;

    public override void Initialize()
    {
        base.Initialize();
        mUITableViewController.Initialize();
        mUITableViewController.Setup(CreateList, UpdateList);
        mUITableViewController.SetScrollSound(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_PAGE);
    }

    /// <param name="follow">Runs when the window has closed because somebody is followed now, or no longer.</param>
    /// <param name="close">Runs when the player has closed the window.</param>
    /// <param name="visit">Runs when the player leaves for a user's home.</param>
    public void SetListeners(Action follow, Action close, Action visit) =>
        (mFuncFollow, mFuncClose, mFuncVisit) = (follow, close, visit);

    /// <param name="list">What kind of list the users come from: it decides what the player can do here.</param>
    /// <param name="start_index">The card to begin with.</param>
    public void TableViewSetData(IReadOnlyList<ListedUser> users, UIFriendMenuUpperController.NOW_LIST list, int start_index)
    {
        (mListUser, mSelectUpperIndex) = (users, list);
        mUITableViewController.SetData(users.Count, start_index);
    }

    private void CreateList(int index, SceneObject cell)
    {
        var card = cell.GetOrAdd<UIFriendCardItemController>();
        card.Initialize();
        card.SetListeners(() => Leave(mFuncFollow), () => Leave(mFuncClose), () => mFuncVisit?.Invoke());
    }

    private void UpdateList(int index, SceneObject cell) =>
        cell.Get<UIFriendCardItemController>()!.SetInfo(mListUser[index], mSelectUpperIndex);

    private static void Leave(Action? next)
    {
        UIManager.Close(DefineUI.UI_CALL_DEFINITION.FRIEND_CARD);
        next?.Invoke();
    }
}
