using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.DefineResource;

namespace Quorel;

/// <summary>
/// The player's spirits to be dragged away: into a deck, or to where they grow. A stroke upwards takes a spirit along, one to the
/// side scrolls.
/// </summary>
[Template(Template)]
[Child("Button_OK/Text_OK", Text = ID_UI_TEXT_0000004)]
public sealed class UISpiritOrganizeListController : UISpiritIconListController
{
    public const string Template = PATH_PREFAB_UI_SPIRIT + "UI_SpiritOrganize_List";

    [Child] private readonly UIAnimator mAnimator = null!;
    [Child("/")] private readonly UIButtonSpiritIconDragManager mDragManager = null!;
    [Child("/")] private readonly UIDropManagerBase mDropManager = null!;
    [Child("Table_View")] private readonly ScrollView mScrollRect = null!;
    [Child("Button_OK")] private readonly UIButtonController mButtonControllerOK = null!;

    /// <summary>In the order of the places to drop something on.</summary>
    private readonly List<UIButtonSpiritIconController> mListSpiritIconController = [];
    private readonly List<int> mListSpiritDisable = [];
    private readonly HashSet<int> mChosen = [];
    private bool mIsTutorial;

    public override void Initialize()
    {
        base.Initialize();
        mDragManager.Initialize();
        mDropManager.Initialize();
    }

    public UIAnimator GetAnimator() => mAnimator;

    /// <summary>Lets the list come in for one of the pages that share it, with nothing left of the page before.</summary>
    /// <param name="decide">What its main button does.</param>
    public void Enter(SpiritSorter sorter, Action decide)
    {
        mAnimator.Play("UI_SpiritOrganize_List_Controller_In", 0, 0);
        SetFuncButtonFilter(sorter.ProcessOpenFilter);
        SetFuncButtonSort(sorter.ProcessOpenSort);
        mButtonControllerOK.SetListenerOnClick(decide);
        SetInteractable(true);
        while (mListSpiritDisable.Count > 0) RemoveListDisable(mListSpiritDisable[0]);
        sorter.View = this;
        sorter.Reset();
    }

    /// <summary>Switches all its buttons.</summary>
    public void SetInteractable(bool b)
    {
        SetInteractableButtonOK(b);
        SetInteractableButtonFilter(b);
        SetInteractableButtonSort(b);
    }

    public override void SetListSpiritParam(
        List<PlayerSpiritParameter> list_spirit_param, bool is_all_check, int sort_id, bool is_down_sort)
    {
        mListSpiritIconController.Clear();
        mDropManager.ClearListDropController();
        base.SetListSpiritParam(list_spirit_param, is_all_check, sort_id, is_down_sort);
    }

    public void ResetScrollPosition() => mTableViewController.SetScrollPos(0);

    /// <summary>Takes a spirit out of the game: it is shaded and stays where it is.</summary>
    /// <param name="isChosen">The player has put it somewhere, and it gets a tick; else it is of no use here.</param>
    public void AddListDisable(int spirit_id, bool isChosen = true)
    {
        if (spirit_id < 0) return;
        if (isChosen) mChosen.Add(spirit_id);
        mListSpiritDisable.Add(spirit_id);
        Refresh(spirit_id);
    }

    public void RemoveListDisable(int spirit_id)
    {
        mChosen.Remove(spirit_id);
        if (mListSpiritDisable.Remove(spirit_id)) Refresh(spirit_id);
    }

    public void SetInteractableButtonOK(bool b) => mButtonControllerOK.SetInteractable(b);

    /// <summary>What a tutorial points at.</summary>
    public SceneObject GetButtonOK() => mButtonControllerOK.Object;

    /// <summary>Whether the finger takes a spirit along.</summary>
    public bool IsPicked() => mDragManager.IsPicked();

    public PlayerSpiritParameter GetPickedSpiritParam() => mDragManager.GetSpiritParam();

    /// <summary>Whether something is held over a spirit.</summary>
    public bool IsSelected() => mDropManager.GetSelectedIndex() >= 0;

    public PlayerSpiritParameter GetDroppedSpiritParam() =>
        mListSpiritIconController[mDropManager.GetSelectedIndex()].GetSpiritParam();

    public void UpdateDropManager() => mDropManager.CheckSelected();

    public void ResetDropManager() => mDropManager.ResetSelected();

    /// <summary>In a tutorial spirits tell nothing about themselves.</summary>
    public void SetTutorialMode(bool b = true) => mIsTutorial = b;

    protected override void ProcessCreateIcon(UIButtonSpiritIconController icon)
    {
        icon.SetDragManager(mDragManager);
        icon.SetScrollRect(mScrollRect);
        icon.SetDragOnlyUp(true);
        mListSpiritIconController.Add(icon);
        mDropManager.AddListDropController(icon.GetDropController(), icon.GetDropArea());
    }

    protected override void ProcessUpdateIcon(UIButtonSpiritIconController icon)
    {
        icon.SetStatusEnable(!mIsTutorial);
        icon.SetStatusMiniEnable(!mIsTutorial);
        Enable(icon);
    }

    private void Refresh(int spirit_id)
    {
        foreach (var icon in mListSpiritIconController)
        {
            if (icon.GetSpiritParam().mSpiritId == spirit_id) Enable(icon);
        }
    }

    private void Enable(UIButtonSpiritIconController icon)
    {
        bool isEnabled = !mListSpiritDisable.Contains(icon.GetSpiritParam().mSpiritId);
        icon.SetEnable(isEnabled);
        icon.SetChosen(mChosen.Contains(icon.GetSpiritParam().mSpiritId));
        icon.SetDragEnable(isEnabled);
        icon.SetDropEnable(isEnabled);
    }
}
