namespace Quorel;

/// <summary>
/// The pages about villagers. All show the same side, story or profile; it stays as it was chosen when the window opens again.
/// </summary>
public sealed class UINpcStatusBaseController : UIWindowController
{
    private const float PAGE_SCROLL_WAIT_TIME = 0.7f;

    [Child("Table_View")] private readonly UITableViewController mUITableViewController = null!;
    private readonly List<UINpcStatusController> mListUINpcStatusController = [];
    private List<int> mListCharacterId = [];
    private bool mIsRenderExplain = true, mHasButtonMode = true;
    private int mTableViewNearIndex;
    private long lastPageFrame;
    private Action? mActionOnClickClose;
    private Action<int>? mOnClickWatch2DModeDelegate, mOnClickWatch3DModeDelegate;

    public override void Initialize()
    {
        base.Initialize();
        mUITableViewController.Initialize();
        mUITableViewController.SetScrollSound(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_PAGE);
        mUITableViewController.Setup(CreateList, UpdateList);
    }

    public UITableViewController GetUITableViewController() => mUITableViewController;

    public List<int> GetListCharacterId() => mListCharacterId;

    /// <summary>The page that was last noted.</summary>
    public int GetTableViewNearIndex() => mTableViewNearIndex;

    /// <summary>Notes the page that is seen now.</summary>
    public void ChangeNearIndex() => mTableViewNearIndex = mUITableViewController.GetNearIndex();

    /// <summary>Whether the pages have been at rest for so long that what they asked for is out of a viewer's way.</summary>
    public bool IsPageWait() => Clock.Frame - lastPageFrame >= PAGE_SCROLL_WAIT_TIME * Clock.StepsPerSecond;

    public void SetListCharacterId(List<int> list) => mListCharacterId = list;

    public void SetOnClickClose(Action action) => mActionOnClickClose = action;

    /// <param name="action">Shows the large picture of somebody.</param>
    public void SetOnClick2DWatchMode(Action<int> action) => mOnClickWatch2DModeDelegate = action;

    /// <param name="action">Shows the model of somebody.</param>
    public void SetOnClick3DWatchMode(Action<int> action) => mOnClickWatch3DModeDelegate = action;

    public void SetTableViewByCharacterId(int character_id) => Fill(character_id, hasButtonMode: true);

    public void SetWorldSelectionParty(int character_id) => Fill(character_id, hasButtonMode: false);

    public void SetScrollEnable(bool b) => mUITableViewController.ActiveScroll = b;

    private void Fill(int character, bool hasButtonMode)
    {
        mHasButtonMode = hasButtonMode;
        mListUINpcStatusController.Clear();
        mTableViewNearIndex = Math.Max(mListCharacterId.IndexOf(character), 0);
        mUITableViewController.SetData(mListCharacterId.Count, mTableViewNearIndex);
        SetScrollEnable(mListCharacterId.Count > 1);
    }

    private void CreateList(int index, SceneObject cell)
    {
        var page = cell.Add<UINpcStatusController>();
        page.Initialize();
        page.SetChangeInfoDelegate(ChangeInfo);
        page.SetOnClickClose(() => mActionOnClickClose?.Invoke());
        page.SetOnClickButton2DMode(id => mOnClickWatch2DModeDelegate?.Invoke(id));
        page.SetOnClickButton3DMode(id => mOnClickWatch3DModeDelegate?.Invoke(id));
        page.SetButtonModeEnable(mHasButtonMode);
        mListUINpcStatusController.Add(page);
    }

    private void UpdateList(int index, SceneObject cell)
    {
        lastPageFrame = Clock.Frame;
        cell.Name = $"Status_{index:000}";
        cell.Get<UINpcStatusController>()!.SetCharacterInfo(mListCharacterId[index], mIsRenderExplain);
    }

    /// <summary>Turns all pages over.</summary>
    private void ChangeInfo()
    {
        mIsRenderExplain = !mIsRenderExplain;
        foreach (var page in mListUINpcStatusController) page.ChangeInformation(mIsRenderExplain);
    }
}
