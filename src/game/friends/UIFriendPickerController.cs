using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;

namespace Quorel;

/// <summary>
/// The base of grids from which the player chooses something for their own card. A first tap puts the cursor on an entry, a second
/// one takes it, like OK.
/// </summary>
[Child("Button_OK/Text_Button", Text = CCommonUiText.COMMON_UI_TEXT.ID_UI_TEXT_0000009)]
public abstract class UIFriendPickerController : UIWindowController
{
    [Child("Table_View")] private readonly UITableViewMultiController mUITableViewMultiController = null!;
    [Child("Button_OK")] private readonly UIButtonController mButtonControllerOK = null!;
    private readonly List<UIFriendPickItemController> mListItem = [];
    private Action? mFuncButtonOK;
    private int? mSelectedId;

    protected static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    /// <summary>What can be chosen, in the order of the grid.</summary>
    protected IReadOnlyList<int> Ids { get; private set; } = [];

    /// <summary>What the card shows now.</summary>
    protected abstract int ChosenId { get; }

    public override void Initialize()
    {
        base.Initialize();
        mUITableViewMultiController.Initialize();
        mUITableViewMultiController.Setup(CreateList, UpdateList);
        mButtonControllerOK.SetListenerOnClick(Decide);
    }

    /// <summary>Runs after a choice, and after OK without one.</summary>
    public void SetFuncButtonOK(Action action) => mFuncButtonOK = action;

    protected void SetData(IReadOnlyList<int> ids)
    {
        Ids = ids;
        mListItem.Clear();
        mUITableViewMultiController.SetData(ids.Count, 0);
    }

    /// <summary>Begins without a cursor each time.</summary>
    protected override void OnEnabled()
    {
        mSelectedId = null;
        ShowMarks();
    }

    protected abstract void Show(UIFriendPickItemController item, int id);

    /// <summary>Puts the choice on the player's card.</summary>
    protected abstract void Choose(int id);

    private void CreateList(int index, SceneObject cell)
    {
        var item = cell.GetOrAdd<UIFriendPickItemController>();
        item.Initialize();
        item.SetListener(ChangeCursor);
        mListItem.Add(item);
    }

    private void UpdateList(int index, SceneObject cell)
    {
        var item = cell.Get<UIFriendPickItemController>()!;
        item.Id = Ids[index];
        Show(item, item.Id);
        item.ShowMarks(mSelectedId, ChosenId);
    }

    private void ChangeCursor(int id)
    {
        if (id == mSelectedId)
        {
            Decide();
            return;
        }
        mSelectedId = id;
        SoundManager.PlaySE(COMMON_SE_CURSOR_01);
        ShowMarks();
    }

    private void Decide()
    {
        SoundManager.PlaySE(COMMON_SE_ENTER_03);
        if (mSelectedId is { } id) Choose(id);
        ShowMarks();
        mFuncButtonOK?.Invoke();
    }

    private void ShowMarks()
    {
        foreach (var item in mListItem) item.ShowMarks(mSelectedId, ChosenId);
    }
}
