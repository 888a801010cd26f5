/*
 * Joins the status page to the player's record. Initialize fetches the record's manager and keeps
 * the closing action, so it must run before Open. Open shows the page, fills it from the record
 * and registers ChangePlayerName, which the page calls with a typed name.
 */
namespace Quorel;

/// <summary>Opens the page with the player's values from the menu bar and keeps a changed name.</summary>
public sealed class PlayerStatusMenuManager
{
    private PlayerDataManager mPlayerDataManager = null!;
    private UIPlayerStatusController mUIPlayerStatusController = null!;
    private Action? mFuncClosed;

    public void Initialize(Action? close_func)
    {
        mPlayerDataManager = PlayerManager.GetPlayerDataManager()!;
        mFuncClosed = close_func;
    }

    public void Open()
    {
        var window = UIManager.Open<UIPlayerStatusManager>()!;
        mUIPlayerStatusController = window.GetPlayerStatusController();
        mUIPlayerStatusController.SetStatus(mPlayerDataManager);
        mUIPlayerStatusController.SetFuncNameCange(ChangePlayerName);
        // The field is read when the page returns, not now, and a null action is simply skipped.
        window.GetWindowMenuController().SetReturn(DefineUI.UI_CALL_DEFINITION.PLAYER_STATUS, () => mFuncClosed?.Invoke());
        TutorialManager.ExplainOnce(CTutorialData.TUTORIAL_TYPE.TUTORIAL_STATUS_MENU_01);
    }

    public void ChangePlayerName(string input_text)
    {
        mPlayerDataManager.SetPlayerCharacterName(input_text);
        // The page holds only copied texts, so it is filled again to show the name as the record
        // now has it.
        mUIPlayerStatusController.SetStatus(mPlayerDataManager);
    }
}
