using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>
/// Things on shelves, with tabs above and buttons for order and filters below. The first touch chooses a thing, a second one or
/// the button takes it. Several windows fill the same list, each with a controller of its own.
/// </summary>
public abstract class UIGoodsListController<T> : UIWindowController
{
    private readonly List<UIItemListCommonContentController> mListItemController = [];
    private readonly LetterSizeChecker mLetterSizeChecker = new();
    private IReadOnlyList<int> mListTabId = [];
    private float mScrollValue;

    /// <summary>Whether the finger goes on pressing where it sold something.</summary>
    private bool mIsHabit;

    private Action<T> mDecideDelegate = static _ => { };
    private Action<T, bool> mFavoriteDelegate = static (_, _) => { };

    protected static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    protected UIItemListCommonAccessor Accessor { get; private set; } = null!;

    /// <summary>What the ribbon says: lists for buying, selling and looking are alike otherwise.</summary>
    protected abstract string Title { get; }

    /// <summary>What is listed, in its order.</summary>
    protected List<T> Goods { get; } = [];

    /// <summary>The place of the chosen thing; it stays when the list is filled again after a look at something.</summary>
    protected int Selected { get; private set; }

    public override void Initialize()
    {
        base.Initialize();
        mLetterSizeChecker.Initialize();
        Accessor = Object.GetOrAdd<UIItemListCommonAccessor>();
        Accessor.mUITableViewMultiController.Initialize();
    }

    /// <summary>Remembers how far the list has moved.</summary>
    public void KeepScrollValue() => mScrollValue = Accessor.mUITableViewMultiController.GetScrollPos();

    public void ReleaseScrollValue() => mScrollValue = 0;

    /// <summary>
    /// Lets a finger that goes on pressing where it pressed last choose a thing, but take none: else whoever presses "Sell" once
    /// too often would sell something else, too.
    /// </summary>
    public void MistrustHabit() => mIsHabit = true;

    /// <summary>What a tutorial points at.</summary>
    internal SceneObject? GetFirstCell() => mListItemController.Count > 0 ? mListItemController[0].Object : null;

    /// <summary>Chooses the last tab, which shows everything.</summary>
    public void SetTabAll() => SetTab(mListTabId[^1]);

    /// <summary>Lights a tab; the list stays as it is.</summary>
    public void SetTab(int tab)
    {
        for (int i = 0; i < mListTabId.Count; i++) Accessor.mListToggleControllerTab[i].SetOn(mListTabId[i] == tab);
    }

    /// <param name="series_button_func">Only furniture comes in series.</param>
    /// <param name="tab_filter_func">Hears which tab the player has chosen.</param>
    public void SetFunctions(
        Action sort_button_func, Action filter_button_func, Action? series_button_func, Action<int> tab_filter_func)
    {
        Accessor.mButtonControllerSort.SetListenerOnClick(sort_button_func);
        Accessor.mButtonControllerFilter.SetListenerOnClick(filter_button_func);
        Accessor.mButtonControllerSeries.SetListenerOnClick(series_button_func);
        for (int i = 0; i < mListTabId.Count; i++)
        {
            int tab = mListTabId[i];
            Accessor.mListToggleControllerTab[i].SetListenerOnClick(isOn =>
            {
                if (isOn) tab_filter_func(tab);
            });
        }
    }

    /// <param name="favorite_func">Hears of a thing that the player marks or unmarks.</param>
    /// <param name="decide_func">Receives the thing that the player takes.</param>
    protected void SetThingFunctions(Action<T, bool> favorite_func, Action<T> decide_func)
    {
        mFavoriteDelegate = favorite_func;
        mDecideDelegate = decide_func;
        Accessor.mButtonControllerConfirm.SetListenerOnClick(Decide);
    }

    /// <summary>Gives the list its title, buttons and tabs.</summary>
    /// <param name="layout">Last part of the state of the animator.</param>
    /// <param name="look">Gives the icon and name of a tab.</param>
    protected void SetLayout(
        string layout, COMMON_UI_TEXT confirm, IReadOnlyList<int> tabs, Func<int, (string? Icon, string? Name)> look)
    {
        Accessor.mAnimator.Play("UI_ItemList_Common_Controller_" + layout);
        Accessor.mTextTitle.Value = Title;
        Accessor.mTextConfirm.Value = UIManager.GetCommonUIText(confirm);
        mListTabId = tabs;
        for (int i = 0; i < Accessor.mListToggleControllerTab.Length; i++)
        {
            bool isUsed = i < tabs.Count;
            Accessor.mListToggleControllerTab[i].Object.IsActive = isUsed;
            if (!isUsed) continue;
            var (icon, name) = look(tabs[i]);
            Accessor.mListImageIconTab[i].Sprite = UIManager.AtlasManager.GetSpriteFromEtcAtlasByName(icon);
            Accessor.mListTextTab[i].Value = name ?? "";
        }
    }

    /// <summary>Says on the buttons how the list is ordered, and whether it shows everything.</summary>
    protected void SetLabels(string? sort, bool isDown, bool isAll, bool isAllSeries = true)
    {
        Accessor.mTextSort.Value =
            sort + " " + UIManager.GetCommonUIText(isDown ? UI_TEXT_SORT_FILTER_SORT_DOWN_2 : UI_TEXT_SORT_FILTER_SORT_UP_2);
        Accessor.mTextFilter.Value = UIManager.GetCommonUIText(isAll ? UI_TEXT_ITEM_LIST_FILTER_ALL : UI_TEXT_ITEM_LIST_FILTER);
        Accessor.mTextSeries.Value = UIManager.GetCommonUIText(isAllSeries ? UI_TEXT_SORT_FILTER_TITLE_SERIES : UI_TEXT_ITEM_LIST_FILTER);
    }

    /// <summary>Shows <see cref="Goods"/>.</summary>
    /// <param name="isFromStart">Choose the first thing; else the list comes back as the player has left it.</param>
    /// <param name="nothing">What an empty list says, if anything.</param>
    protected void Fill(bool isFromStart, COMMON_UI_TEXT? nothing)
    {
        FillAt(isFromStart ? 0 : Math.Clamp(Selected, 0, Math.Max(0, Goods.Count - 1)), nothing);
        if (!isFromStart) Accessor.mUITableViewMultiController.SetScrollPos(mScrollValue);
    }

    /// <summary>Shows <see cref="Goods"/> from a certain one on, which is chosen.</summary>
    /// <inheritdoc cref="Fill"/>
    protected void FillAt(int selected, COMMON_UI_TEXT? nothing)
    {
        bool isEmpty = Goods.Count == 0;
        if (!isEmpty) Selected = selected;
        mIsHabit = false;
        mListItemController.Clear();
        var table = Accessor.mUITableViewMultiController;
        table.Setup(CreateIconList, UpdateIconList);
        table.SetData(Goods.Count, selected);
        Accessor.mTextNothing.Object.IsActive = isEmpty;
        Accessor.mTextNothing.Value = nothing is { } text ? UIManager.GetCommonUIText(text) : "";
        Accessor.mButtonControllerConfirm.SetInteractable(!isEmpty && CanTake(Goods[Selected]));
    }

    /// <summary>Shows <see cref="Goods"/>, and takes the chosen thing as if the player had just touched it.</summary>
    /// <inheritdoc cref="Fill"/>
    protected void FillAndSelect(bool isFromStart, COMMON_UI_TEXT nothing)
    {
        Fill(isFromStart, nothing);
        if (Goods.Count == 0) return;
        OnSelected(Goods[Selected]);
        SoundManager.PlaySE(COMMON_SE_CURSOR_01);
    }

    /// <summary>What the object of a thing's cell is called.</summary>
    protected virtual string NameOf(T thing, int index) => "icon" + index;

    /// <summary>Lets a cell tell about a thing.</summary>
    protected abstract void Show(T thing, UIItemListCommonContentController cell);

    /// <summary>The player has touched a thing, to choose or to take it.</summary>
    protected virtual void OnTouched() { }

    /// <summary>A thing is no longer new to the player: he has touched it, or taken what was chosen for him.</summary>
    protected virtual void OnSeen(T thing) { }

    protected virtual void OnSelected(T thing) { }

    protected virtual bool CanTake(T thing) => true;

    // Another window may fill the same list next.
    protected override void OnDisabled() => mListItemController.Clear();

    private void CreateIconList(int index, SceneObject cell)
    {
        var content = cell.GetOrAdd<UIItemListCommonContentController>();
        content.Initialize();
        mListItemController.Add(content);
    }

    private void UpdateIconList(int index, SceneObject cell)
    {
        var thing = Goods[index];
        var content = cell.Get<UIItemListCommonContentController>()!;
        cell.Name = NameOf(thing, index);
        content.SetTimeIconActive(false);
        Show(thing, content);
        if (GameMain.LANGUAGE == BinaryDataSetter.LANGUAGE_TYPE.EN) content.FitItemName(mLetterSizeChecker);
        content.SetIndex(index);
        content.SetCursorEnable(index == Selected);
        content.SetButtonEventListener(() => Touch(content));
        content.SetFavoriteFuncOnValueChanged(isOn => mFavoriteDelegate(thing, isOn));
    }

    private void Touch(UIItemListCommonContentController touched)
    {
        var thing = Goods[touched.GetIndex()];
        OnTouched();
        OnSeen(thing);
        touched.SetNewIconEnable(false);
        mIsHabit &= InputManager.IsTouchRepeated();
        if (touched.GetIndex() == Selected)
        {
            if (!mIsHabit) Decide();
            return;
        }
        Selected = touched.GetIndex();
        foreach (var content in mListItemController) content.SetCursorEnable(content.Is(touched));
        Accessor.mButtonControllerConfirm.SetInteractable(CanTake(thing));
        OnSelected(thing);
        SoundManager.PlaySE(COMMON_SE_CURSOR_01);
    }

    private void Decide()
    {
        if (Selected >= Goods.Count || !CanTake(Goods[Selected])) return;
        OnSeen(Goods[Selected]);
        mDecideDelegate(Goods[Selected]);
    }
}
