/*
 * Shows the player's eggs as a scrolling row and keeps the texts, arrows and animations in step
 * with the egg that the table reports as nearest. Initialize gives the table one callback that
 * prepares a cell and one that fills it; SetEggList then collects the land ids and has the table
 * lay out the row. After that OnStep asks for the nearest index and calls Select when it has
 * changed. The confirm button looks up its land in mListEggId by selected, so the two must always
 * fit together.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>The player's eggs in a row; the one in the middle is the chosen one, and a button hands its land over.</summary>
[Child("Title/Text_Title", Text = ID_UI_TEXT_0600003)]
[Child("Information/Choice/Text_Choice", Text = ID_UI_TEXT_0600004)]
[Child("Information/Button_Set/Text_Button", Text = ID_UI_TEXT_0000020)]
public sealed class UIWorldEggController : UIWindowController
{
    [Child("Egg/List/Table_View")] private readonly UITableViewController mUITableViewController = null!;
    [Child("Egg/Arrow/Button_Arrow_R")] private readonly Button mButtonControllerRight = null!;
    [Child("Egg/Arrow/Button_Arrow_L")] private readonly Button mButtonControllerLeft = null!;
    [Child("Information/Egg_Status/Sprite_BaseName/Text_Name")] private readonly Text mTextName = null!;
    [Child("Information/Egg_Status/Message/Text_Message")] private readonly Text mTextDescription = null!;
    [Child("Information/Choice/Sprite_Base/Text_ChoiceNum")] private readonly Text mTextEggNum = null!;
    [Child("Information/Choice/Sprite_Base/Text_ChoiceNum_Max")] private readonly Text mTextEggNumMax = null!;
    [Child("Information/Button_Set")] private readonly UIButtonController mButtonControllerConfirm = null!;

    private readonly List<int> mListEggId = [];
    private readonly List<UIButtonWorldEggController> mListEggController = [];
    /// <summary>
    /// An index into mListEggId, not a land id; -1 while nothing is chosen.
    /// </summary>
    private int selected = -1;

    public delegate void DecideDelegate(int land_id);

    public override void Initialize()
    {
        base.Initialize();
        mUITableViewController.Initialize();
        mUITableViewController.SetArrowButton(mButtonControllerLeft, mButtonControllerRight);
        mUITableViewController.SetScrollSound(COMMON_SE_CURSOR_01);
        // The second callback relies on the first: it fetches with Get the component that GetOrAdd
        // put on the cell, and would fail on a cell that wasn't prepared.
        mUITableViewController.Setup(
            (_, cell) =>
            {
                var egg = cell.GetOrAdd<UIButtonWorldEggController>();
                egg.Initialize();
                mListEggController.Add(egg);
            },
            (index, cell) =>
            {
                cell.Name = $"egg{mListEggId[index]}";
                cell.Get<UIButtonWorldEggController>()!.SetEgg(index, mListEggId[index]);
            });
        ShowEgg("", "", 0);
    }

    /// <summary>Called with the land of the chosen egg.</summary>
    public void SetFunctions(DecideDelegate? decide_func)
    {
        // The lambda reads selected at the click, not here, so one listener serves whichever egg
        // is chosen later.
        if (decide_func is not null) mButtonControllerConfirm.SetListenerOnClick(() => decide_func(mListEggId[selected]));
    }

    /// <summary>Fills the row with the eggs that the player has.</summary>
    public void SetEggList()
    {
        mListEggId.Clear();
        // Has to come before SetData: a cell made there adds itself to this list, and clearing
        // later would drop it from the loop in Select.
        mListEggController.Clear();
        mListEggId.AddRange(PlayerManager.GetPlayerDataManager()!.GetListLandEgg().Where(Chapter.HasLand));
        mUITableViewController.SetData(mListEggId.Count, 0);
        mButtonControllerConfirm.SetInteractable(mListEggId.Count > 0);
        mTextEggNumMax.Value = mListEggId.Count.ToString();
        ShowEgg("", "", 0);
        // With an empty list this stays -1; the confirm button is off and OnStep returns early, so
        // the list isn't indexed.
        selected = -1;
        if (mListEggId.Count > 0) Select(0);
    }

    protected override void OnStep()
    {
        if (mListEggId.Count == 0) return;
        int near = mUITableViewController.GetNearIndex();
        // While the row rests on the same egg, nothing is written again.
        if (near != selected) Select(near);
    }

    private void Select(int index)
    {
        selected = index;
        int land = mListEggId[index];
        ShowEgg(Names.Egg(land) ?? "",
            CWorldEggDescriptionText.GetData(CWorldLandData.GetData(land).mEggDescriptionId).mEggDescription ?? "", index + 1);
        // Cells are matched by the index they were last filled with, because their order in this
        // list is only the order in which they were made.
        foreach (var egg in mListEggController)
        {
            if (egg.GetIndex() == index) egg.PlayAnimation();
            else egg.StopAnimation();
        }
    }

    private void ShowEgg(string name, string description, int number)
    {
        mTextName.Value = name;
        mTextDescription.Value = description;
        mTextEggNum.Value = number.ToString();
        // The number counts from 1, and 0 means no egg. With three eggs, 1 shows only the right
        // arrow, 2 shows both, 3 only the left one, and 0 hides both.
        mButtonControllerLeft.Object.IsActive = number > 1;
        mButtonControllerRight.Object.IsActive = number > 0 && number < mListEggId.Count;
    }
}
