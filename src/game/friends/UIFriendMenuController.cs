namespace Quorel;

/// <summary>What the pages of the friend menu share. They stand beside each other on one object.</summary>
public sealed class UIFriendMenuController : UIWindowController
{
    [Child] private readonly UIFriendMenuUpperController mUpperController = null!;
    [Child] private readonly UIFriendMenuListController mListController = null!;
    [Child] private readonly UIFriendMenuSearchController mSearchController = null!;
    [Child] private readonly UIFriendMenuMyCardController mMyCardController = null!;

    /// <summary>What opens the windows round the menu, and hears when it is left.</summary>
    public FriendManager Flow { get; set; } = null!;

    public UIWindowMenuController Frame { get; set; } = null!;

    public UIFriendMenuUpperController GetUIFriendMenuUpperController() => mUpperController;

    public UIFriendMenuListController GetUIFriendMenuListController() => mListController;

    public override void Initialize()
    {
        base.Initialize();
        mUpperController.Menu = mListController.Menu = mSearchController.Menu = mMyCardController.Menu = this;
    }

    /// <summary>Keeps the player on the page while they type.</summary>
    public void SetTyping(bool b)
    {
        Frame.SetReturnButtonInteractable(!b);
        mUpperController.SetToggleEnable(!b);
    }

    public void OpenSearchPage() => mSearchController.OpenSearchPage();

    public void OpenMyCard() => mMyCardController.SetPlayerData();

    /// <summary>
    /// The way back: out of an open popup, from users whom the search page suggested to that page, else out of the menu.
    /// </summary>
    public void Return()
    {
        if (!UIManager.IsClosed(DefineUI.UI_CALL_DEFINITION.SORT_FILTER)) UIManager.Close(DefineUI.UI_CALL_DEFINITION.SORT_FILTER);
        else if (mUpperController.IsSuggesting) mUpperController.ChangeToggleValue(UIFriendMenuUpperController.ANIMATION_STATE.SEARCH);
        else Flow.Close();
    }
}
