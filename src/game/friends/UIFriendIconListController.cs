/*
 * Lists the villagers for the choice of a card face, filtered by category and sorted by number,
 * name or order of meeting. SetIconList is the centre: it reads the chosen categories, the sort
 * and the direction from the fields, writes the two button labels and passes the sorted ids to
 * SetData. The filter and sort popups only change those fields and run it again. A choice goes
 * straight into the player's card parameters, from which ChosenId reads it back.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.CVillagerListFilterCategoryData;
using static Quorel.CVillagerListSortCategoryData;

namespace Quorel;

/// <summary>The villagers, of whom the player can choose one they know for their card.</summary>
[Child("Number/Text_Title", Text = ID_UI_TEXT_FRIEND_MENU_ICON_NUM)]
public sealed class UIFriendIconListController : UIFriendPickerController
{
    [Child("Number/Text_Num")] private readonly Text mTextIconNum = null!;
    [Child("Button_Filter")] private readonly UIButtonController mButtonControllerFilter = null!;
    [Child("Button_Filter/Text_Button")] private readonly Text mTextButtonFilter = null!;
    [Child("Button_Sort")] private readonly UIButtonController mButtonControllerSort = null!;
    [Child("Button_Sort/Text_Button")] private readonly Text mTextButtonSort = null!;
    /// <summary>
    /// Begins with the numbers 0 to MAX - 1, so the first list is unfiltered and carries the label
    /// for the full choice.
    /// </summary>
    private List<int> mListSelectedCategoryId = [.. Enumerable.Range(0, (int)VILLAGERLIST_FILTER_CATEGORY.MAX)];
    private int mSelectedSortId;
    private bool mIsDownSort;

    protected override int ChosenId => Player.GetMyCardParamter().mIconCharacterId;

    public override void Initialize()
    {
        base.Initialize();
        mButtonControllerFilter.SetListenerOnClick(SetCategory);
        mButtonControllerSort.SetListenerOnClick(SetSort);
        // Counts met villagers against the whole cast, so filtering doesn't change it.
        mTextIconNum.Value = Figures.OutOf(Player.GetListDiscoveredVillager().Count, Villagers.All().Count());
        SetIconList();
    }

    protected override void Show(UIFriendPickItemController item, int id)
    {
        // Villagers not yet met stay in the list, but their names are turned into question marks.
        bool isKnown = Player.GetListDiscoveredVillager().Contains(id);
        string name = NameOf(id);
        item.Show(UIManager.AtlasManager.GetCharacterIcon(id), UIManager.AtlasManager.GetCharacterIconMaterial(),
            isKnown ? name : UIManager.ConvertTextQuestionMark(name) ?? "");
        item.SetKnown(isKnown);
    }

    /// <summary>
    /// The copy made by "with" changes the icon alone and keeps the card's skin and comment.
    /// </summary>
    protected override void Choose(int id) => Player.SetMyCardParameter(Player.GetMyCardParamter() with { mIconCharacterId = id });

    private static string NameOf(int id) => UIManager.ConvertTagText(Names.Character(id)) ?? "";

    private void SetIconList()
    {
        bool isAll = mListSelectedCategoryId.Count >= (int)VILLAGERLIST_FILTER_CATEGORY.MAX;
        mTextButtonFilter.Value = UIManager.GetCommonUIText(isAll ? UI_TEXT_ITEM_LIST_FILTER_ALL : UI_TEXT_ITEM_LIST_FILTER);
        mTextButtonSort.Value = Villagers.NameOfSort(mSelectedSortId);
        // An empty choice filters nothing either, though only the full choice gets the "all"
        // label.
        bool hasAny = isAll || mListSelectedCategoryId.Count == 0;
        List<int> ids = [.. Villagers.All().Where(id =>
            hasAny || mListSelectedCategoryId.Exists(category => Villagers.Fits(id, category, is_painter_clerk: false)))];
        ids.Sort(Compare);
        SetData(ids);
    }

    private int Compare(int a, int b)
    {
        int order = (VILLAGERLIST_SORT_CATEGORY)mSelectedSortId switch
        {
            VILLAGERLIST_SORT_CATEGORY.APPEAR => CompareMeetings(a, b),
            VILLAGERLIST_SORT_CATEGORY.NAME => string.Compare(NameOf(a), NameOf(b), StringComparison.CurrentCulture),
            _ => a.CompareTo(b),
        };
        // Negating swaps the direction, which is why CompareMeetings has to know the direction
        // beforehand.
        return mIsDownSort ? -order : order;
    }

    /// <summary>Those whom the player hasn't met come last in both directions.</summary>
    private int CompareMeetings(int a, int b)
    {
        var met = Player.GetListDiscoveredVillager();
        // Going down, a stranger counts as -1: met index 0 against -1 gives 1, negated to -1, so
        // the met one leads. Going up, int.MaxValue does the same without negation.
        int stranger = mIsDownSort ? -1 : int.MaxValue;
        int first = met.IndexOf(a), second = met.IndexOf(b);
        return (first < 0 ? stranger : first).CompareTo(second < 0 ? stranger : second);
    }

    private void SetCategory() =>
        SortPopup.AskKinds((int)VILLAGERLIST_FILTER_CATEGORY.MAX, Villagers.KindOf, mListSelectedCategoryId, chosen =>
        {
            // The choice must be stored before the list is rebuilt, since SetIconList reads it
            // from the field.
            mListSelectedCategoryId = chosen;
            SetIconList();
        });

    private void SetSort() =>
        SortPopup.AskOrder((int)VILLAGERLIST_SORT_CATEGORY.MAX, Villagers.NameOfSort, mSelectedSortId, mIsDownSort, (index, isDown) =>
        {
            (mSelectedSortId, mIsDownSort) = (index, isDown);
            SetIconList();
        });
}
