/*
 * Builds a list of house ids from the building table and lets the player pick one of them.
 * SetupBuild and SetupRebuild both go through SetupScrollView, which filters the table, refills
 * the view and selects the first row. The table view calls back to create and fill cells, and the
 * row number ties the id list, the cells and mSelectingButtonNum together. A decision only goes to
 * the delegate from SetDecideFunc; nothing is paid or built here.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>
/// The houses that the carpenter can build. A touch chooses one and shows what it takes; a second touch or the button decides.
/// </summary>
[Child("Button_Confirmation/Text_Button", Text = ID_UI_TEXT_0000005)]
[Child("Above/Text_Title", Text = CARPENTER_REBUILD_TEXT_01)]
[Child("Below/Text_Title", Text = CARPENTER_REBUILD_TEXT_02)]
public sealed class UICarpenterShoppingController : UIWindowController
{
    /// <summary>The plain house that stories give to those who have none.</summary>
    public const int DEFAULT_BUILDING_ID = 2000001;

    private readonly List<int> mListBuildingId = [];
    /// <summary>
    /// Cells in the order in which the table view created them; past the first, nothing here takes
    /// a position in it for a row number.
    /// </summary>
    private readonly List<UIButtonBuildingListController> mListItemController = [];
    [Child] private readonly UIAnimator mAnimator = null!;
    [Child("Table_View")] private readonly UITableViewMultiController mTableView = null!;
    [Child("Above/Text_Name")] private readonly Text mTextName = null!;
    [Child("Above/Money/Text_Value")] private readonly Text mTextMoney = null!;
    [Child("Above/Time/Text_Value")] private readonly Text mTextTime = null!;
    [Child("Above/Need/Text_Value")] private readonly Text mTextDwarfNum = null!;
    [Child("Below/Site")] private readonly UICarpenterSiteController mPresent = null!;
    [Child("Button_Confirmation")] private readonly UIButtonController mButtonControllerConfirm = null!;
    private DecideDelegate? mDecideDelegate;
    /// <summary>
    /// Index into mListBuildingId, not a building id; -1 while nothing is chosen.
    /// </summary>
    private int mSelectingButtonNum = -1;

    /// <summary>Receives the building that the player has decided on.</summary>
    public delegate void DecideDelegate(int building_id);

    public override void Initialize()
    {
        base.Initialize();
        mPresent.SetResidentTitle(CARPENTER_REBUILD_TEXT_03);
        mTableView.Initialize();
        mTableView.Setup(CreateBuildingListItem, UpdateBuildingListItem);
        mButtonControllerConfirm.SetListenerOnClick(Decide);
    }

    /// <summary>Lays the catalogue out for a new house.</summary>
    public void SetupBuildAnimation() => mAnimator.Play("UI_Carpenter_Shopping_Controller_Architecture");

    /// <summary>Lays it out for a house that takes the place of another one, which is shown, too.</summary>
    public void SetupRebuildAnimation() => mAnimator.Play("UI_Carpenter_Shopping_Controller_Rebuilding");

    /// <summary>Offers all houses.</summary>
    public void SetupBuild() => SetupScrollView(-1);

    /// <summary>Offers all houses but those in the style of the one that stands on a site.</summary>
    public void SetupRebuild(int anchor_id)
    {
        int present = PlayerManager.GetPlayerDataManager()!.GetBuildingParam(anchor_id).mBuildingId;
        SetupScrollView(CTownBuildingData.GetData(present).mBuildingSpeciesId);
        mPresent.Show(anchor_id);
    }

    public void SetDecideFunc(DecideDelegate decide_func) => mDecideDelegate = decide_func;

    private void SetupScrollView(int omit_building_species_id)
    {
        mListBuildingId.Clear();
        mListItemController.Clear();
        foreach (var building in CTownBuildingData.mTownBuildingDataStructDic.Values)
        {
            // A house has to pass every test: first level, villagers' house, another style, not
            // the plain one, known, and its chapter open. The plain house therefore stays out even
            // when SetupBuild leaves out no style.
            if (building.mBuildingLv == 1 && Carpentry.IsVillagersHouse(building.mBUILDING_ID)
                && building.mBuildingSpeciesId != omit_building_species_id && building.mBUILDING_ID != DEFAULT_BUILDING_ID
                && Carpentry.IsKnown(building) && Chapter.IsOpen(building.mChapterId, building.mChapterIdEn))
            {
                mListBuildingId.Add(building.mBUILDING_ID);
            }
        }
        // Has to come before OnClickItem(0, ...): if row 0 were still selected from the last
        // setup, that call would count as a second touch and decide at once.
        mSelectingButtonNum = -1;
        mTableView.SetData(mListBuildingId.Count, 0);
        bool isEmpty = mListBuildingId.Count == 0;
        mButtonControllerConfirm.SetInteractable(!isEmpty);
        // Relies on SetData having created at least one cell by now, as mListItemController was
        // emptied above. An empty list leaves the selection at -1, which is why the button is
        // disabled: Decide would index with -1.
        if (isEmpty) mTextName.Value = mTextMoney.Value = mTextTime.Value = mTextDwarfNum.Value = "";
        else OnClickItem(0, mListItemController[0]);
    }

    private void CreateBuildingListItem(int index, SceneObject cell)
    {
        var house = cell.GetOrAdd<UIButtonBuildingListController>();
        house.Initialize();
        mListItemController.Add(house);
    }

    private void UpdateBuildingListItem(int index, SceneObject cell)
    {
        var house = cell.Get<UIButtonBuildingListController>()!;
        // Row and cell are bound anew each time a cell is filled, so a cell that is used again for
        // another row answers for that row, and the comparison gives it the right cursor.
        house.Show(mListBuildingId[index], Carpentry.CanPay(CTownBuildingData.GetData(mListBuildingId[index])),
            index == mSelectingButtonNum, () => OnClickItem(index, house));
    }

    private void OnClickItem(int button_num, UIButtonBuildingListController controller)
    {
        if (button_num == mSelectingButtonNum)
        {
            Decide();
            return;
        }
        foreach (var house in mListItemController) house.SetActiveCursor(house.Is(controller));
        mSelectingButtonNum = button_num;
        var building = CTownBuildingData.GetData(mListBuildingId[button_num]);
        mTextName.Value = Names.TownBuilding(building.mBUILDING_ID) ?? "";
        mTextMoney.Value = building.mDevMoney.ToStringMoney();
        // Gold equal to the price is enough: 500 for a price of 500 stays in ink. The colour only
        // informs; the house can be chosen and decided on all the same.
        mTextMoney.Colour = PlayerManager.GetPlayerDataManager()!.GetGold() >= building.mDevMoney
            ? Palette.Get("ink") : DefineColor.COMMON_NOT_ENOUGH;
        mTextTime.Value = Figures.Minutes(building.mDevTime);
        mTextDwarfNum.Value = building.mDevDwarf.ToString();
        SoundManager.PlaySE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_CURSOR_01);
    }

    private void Decide() => mDecideDelegate?.Invoke(mListBuildingId[mSelectingButtonNum]);
}
