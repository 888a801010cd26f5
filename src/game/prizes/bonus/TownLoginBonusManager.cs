namespace Quorel;

/// <summary>Shows the player who comes into the town what the server gave for coming, one gift after the other.</summary>
public sealed class TownLoginBonusManager
{
    private readonly Queue<ReceiveLoginBonus> mListReceiveLoginBonus = [];
    private UILoginBonusController mUILoginBonusController = null!;
    private Action? mFuncNoLoginBonus, mFuncClose;

    /// <summary>Asks for the window; <see cref="Initialize"/> may follow when it is there.</summary>
    public static void LoadResource() => UIManager.RequestTemplate(UILoginBonusController.Template, stays: false);

    public void Initialize()
    {
        mUILoginBonusController = UIManager.Place<UILoginBonusController>(UILoginBonusController.Template, "UI_LoginBonus", panel: 1);
        mUILoginBonusController.Object.IsActive = false;
    }

    public void SetFuncNoLoginBonus(Action func) => mFuncNoLoginBonus = func;

    /// <param name="func">Runs when the last gift has been seen.</param>
    public void SetFuncClose(Action func) => mFuncClose = func;

    public void CheckLoginBonus()
    {
        mListReceiveLoginBonus.Clear();
        foreach (var bonus in PlayerManager.GetPlayerDataManager()!.GetArrayReceiveLoginBonus() ?? [])
        {
            if (bonus.is_receive) mListReceiveLoginBonus.Enqueue(bonus);
        }
        if (mListReceiveLoginBonus.Count == 0) mFuncNoLoginBonus?.Invoke();
        else ShowNext();
    }

    private void ShowNext()
    {
        bool isMore = mListReceiveLoginBonus.TryDequeue(out var bonus);
        // Each card comes anew, so that a double click on the one before doesn't take it away unread.
        mUILoginBonusController.Object.IsActive = false;
        mUILoginBonusController.Object.IsActive = isMore;
        if (!isMore)
        {
            mFuncClose?.Invoke();
            return;
        }
        mUILoginBonusController.Object.MoveToFront();
        mUILoginBonusController.SetLoginBonus(bonus!);
        mUILoginBonusController.SetCloseAction(ShowNext);
        SoundManager.PlaySE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_WINDOW_OPEN);
    }
}
