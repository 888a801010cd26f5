/*
 * Builds the map of one land and shows which stages of the chosen field are open. SetLand finds
 * the land's own fields, makes the pages, places the fields and then those of neighbours; the
 * order counts, because a field's index in `fields` also tells its page. Clicks run through
 * OnClickArea to MoveMarker and ShowStages. A field that is just appearing is held in newField,
 * and while it is set the marker and mSelectIndex stay put until OnStep lets the marker go.
 * Initialize has to run before SetLand.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.CFieldStageDifficultyData;
using static Quorel.CWorldSelectionAreaIconColorEnum;

namespace Quorel;

/// <summary>
/// The map of a land with its fields, three to a page, and the stages of the chosen one. Fields come one by one as the player
/// clears them; the first three open each other's harder stages in turn. Ways lead to fields of two neighbouring lands.
/// </summary>
[Child("Button/Button_Get/Text_Button", Text = UI_TEXT_FIELD_MENU_MISSION)]
public sealed class UIWorldSelectionController : UIStageSelectionController
{
    /// <summary>
    /// Also sets the numbers of the points for neighbours' fields, which follow the page's own:
    /// Point_004 and Point_005.
    /// </summary>
    private const int FieldsOnPage = 3;

    /// <summary>The part of a new field's appearance after which the hat sets out for it.</summary>
    private const float Appeared = 0.4f;

    [Child("Title/Text_Title")] private readonly Text mTextLandName = null!;
    [Child("Title/Icon_FieldCategory")] private readonly Image mImageLand = null!;
    [Child("Map/Main/Scroll_View")] private readonly ScrollView mScrollRectMap = null!;
    [Child("Map/Main/Scroll_View")] private readonly UIPagingScrollViewControllerY mPagingScrollController = null!;
    [Child("Map/Main/Scroll_View/Scroll_Contents")] private readonly SceneObject mMapParent = null!;
    [Child("Map/Button_Above")] private readonly UIButtonController mButtonControllerAbove = null!;
    [Child("Map/Button_Below")] private readonly UIButtonController mButtonControllerBelow = null!;
    [Child("Difficulty/List/Scroll_View/Scroll_Contents")] private readonly SceneObject mScrollContentDifficulty = null!;
    [Child("Button/Button_OK")] private readonly UIButtonController mButtonControllerDecide = null!;
    [Child("Button/Button_OK/Text_Button")] private readonly Text mTextButtonDecide = null!;
    [Child("Button/Button_Get")] private readonly UIButtonController mButtonControllerItem = null!;

    private readonly List<MapPage> pages = [];
    private CWorldLandData.SWorldLandData land;
    private Action<int, int>? mDecideDelegate;
    private bool mIsNewAppearStage;

    /// <summary>Place of the field that is just appearing; -1 for none.</summary>
    private int newField = -1;

    /// <summary>
    /// The page last seen by OnStep, counted from 0 at the lower end; the two page buttons take
    /// their limits from it.
    /// </summary>
    private int mNearScrollIndex;

    /// <summary>Whether two lands lie side by side on the world map.</summary>
    public delegate bool IsAdjoinDelegate(int land_id_1, int land_id_2);

    protected override float MOVE_TIME => 0.5f;

    protected override SceneObject StageList => mScrollContentDifficulty;

    /// <summary>
    /// While this holds, OnClickArea shows stages but neither moves the marker nor changes
    /// mSelectIndex.
    /// </summary>
    protected override bool IsWaiting => newField >= 0;

    /// <summary>
    /// Each page has its own road and its own marker. Only the marker on the chosen field's page is
    /// active.
    /// </summary>
    private readonly record struct MapPage(SceneObject Route, SceneObject Marker);

    public override void Initialize()
    {
        base.Initialize();
        mPagingScrollController.Initialize();
        mButtonControllerAbove.AddListenerOnClick(OnClickButtonAbove);
        mButtonControllerBelow.AddListenerOnClick(OnClickButtonBelow);
        mTextButtonDecide.Value = UIManager.GetCommonUIText(Player.HasFieldVillager() ? ID_UI_TEXT_0601005 : ID_UI_TEXT_0000009);
    }

    /// <summary>Shows a land.</summary>
    /// <param name="decide_func">Called with the chosen field and stage.</param>
    /// <param name="item_func">Called with the stage whose details the player wants to see.</param>
    /// <param name="is_new_appear_stage">Whether fields that the player has never been to appear before their eyes.</param>
    /// <param name="select_field">The field that is chosen at first; -1 for the one where the player was last.</param>
    public void SetLand(
        int land_id, Action<int, int>? decide_func, Action<int>? item_func, IsAdjoinDelegate? adjoin_func,
        bool is_new_appear_stage, int select_field)
    {
        if (decide_func is not null)
        {
            mDecideDelegate = decide_func;
            mButtonControllerDecide.SetListenerOnClick(Decide);
        }
        // The callback is fixed here, but the stage is read at the click, so it is the one chosen
        // by then. With null the former listener stays.
        if (item_func is not null) mButtonControllerItem.SetListenerOnClick(() => item_func(mSelectingDifficultyId));
        land = CWorldLandData.GetData(land_id);
        mIsNewAppearStage = is_new_appear_stage;
        // Reset before the fields are placed, since PlaceField sets it.
        newField = -1;
        mTextLandName.Value = Names.Land(land_id) ?? "";
        mImageLand.Show(UIManager.AtlasManager.GetLandIcon(land_id));

        ClearAreas();
        var own = OwnFields();
        // Rounds up: 4 fields give (4 + 2) / 3 = 2 pages. Even without fields there is one page,
        // because ShowThread and the neighbours use page 0.
        MakePages(land_id, Math.Max(1, (own.Count + FieldsOnPage - 1) / FieldsOnPage));
        // The fourth field, i = 3, goes to Point_001 of the second page.
        for (int i = 0; i < own.Count; i++) PlaceField(pages[i / FieldsOnPage].Route, i % FieldsOnPage + 1, own[i], false);
        ShowThread(own.Count);
        // Neighbours come after the land's own fields, so that own fields keep the indices from 0
        // on which PageOf relies.
        PlaceNeighbour(land.mConnectLandId1, land.mConnectOpenFieldId1, FieldsOnPage + 1);
        PlaceNeighbour(land.mConnectLandId2, land.mConnectOpenFieldId2, FieldsOnPage + 2);

        mButtonControllerDecide.SetInteractable(fields.Count > 0);
        mButtonControllerItem.SetInteractable(fields.Count > 0);
        if (fields.Count > 0)
        {
            if (select_field == -1 && Player.GetLastChallengingLandId() == land_id)
                select_field = Player.GetLastChallengingAreaId();
            int appearing = newField;
            // Put aside for the first click, because IsWaiting would otherwise keep the marker
            // from being placed. Afterwards it is restored, and the new field's stages are shown
            // but cannot be pressed yet.
            newField = -1;
            OnClickArea(Math.Max(0, fields.IndexOf(select_field)), true, true);
            newField = appearing;
            if (newField >= 0) ShowStages(newField, false);
        }
        StopRoutines();
        StartRoutine(CheckActiveScroll());

        void PlaceNeighbour(int neighbour, int field, int point)
        {
            // A negative number means no neighbour. Without adjoin_func the comparison gives null
            // != true, so no neighbour is placed either.
            if (neighbour < 0 || field < 0 || adjoin_func?.Invoke(land_id, neighbour) != true) return;
            if (Chapter.HasLand(neighbour)) PlaceField(pages[0].Route, point, field, true);
        }
    }

    /// <summary>Chooses a stage at once, whichever field has just appeared or was the last one.</summary>
    public void ChooseStage(int stage_id)
    {
        // Searches only the fields on the map and their open stages; if the stage is not among
        // them, nothing changes.
        int index = fields.FindIndex(field => OpenStages(field).Contains(stage_id));
        if (index < 0) return;
        // Ends the wait for an appearing field, or the click below would leave the marker where it
        // is.
        newField = -1;
        OnClickArea(index, true, true);
        OnClickDifficulty(OpenStages(fields[index]).IndexOf(stage_id), stage_id);
    }

    protected override void Decide() => mDecideDelegate?.Invoke(mSelectingAreaId, mSelectingDifficultyId);

    protected override void OnStep()
    {
        // The page is asked for on each step because scrolling changes it as well as the buttons.
        int page = mPagingScrollController.GetPageIndex();
        if (page != mNearScrollIndex) ChangeNearScrollIndex(page);
        if (newField < 0)
        {
            StepMarker();
            return;
        }
        if (mListTransformArea[newField].GetAnimator().NormalisedTime < Appeared) return;
        int field = newField;
        // Cleared before the click, since OnClickArea would not send the marker while IsWaiting
        // holds. The marker sets out from mSelectIndex, the field chosen in SetLand or since.
        newField = -1;
        OnClickArea(field, false, true);
    }

    /// <summary>
    /// True as well when the field has no stage of that difficulty, so a missing stage does not
    /// hold the player up.
    /// </summary>
    private static bool IsDone(DIFFICULTY difficulty, int field_id)
    {
        foreach (int stage in FieldProgress.StagesOf(field_id))
        {
            if (CFieldStageData.GetData(stage).mDifficulty == (int)difficulty && !Player.IsAttainStage(stage)) return false;
        }
        return true;
    }

    /// <summary>The land's own fields, up to the first after one of which no stage is cleared.</summary>
    private List<int> OwnFields()
    {
        // A negative number ends the row. A field is added before its progress is checked, so the
        // next one to be played is on the map: with stages cleared in the first two fields and
        // none in the third, three are shown and the fourth is not. A repeated number is added
        // once.
        int[] all = [land.mFieldId1, land.mFieldId2, land.mFieldId3, land.mFieldId4, land.mFieldId5, land.mFieldId6];
        var open = new List<int>();
        foreach (int field in all)
        {
            if (field < 0) break;
            if (!open.Contains(field)) open.Add(field);
            if (!FieldProgress.IsAttainStageAny(field)) break;
        }
        return open;
    }

    private bool IsNeighbours(int field) => field == land.mConnectOpenFieldId1 || field == land.mConnectOpenFieldId2;

    /// <summary>The stages that are open in a field.</summary>
    private List<int> OpenStages(int field_id)
    {
        int[] all = FieldProgress.StagesOf(field_id);
        var open = new List<int>();
        foreach (int stage in all)
        {
            // The first stage needs no condition. The first closed one ends the list, even if a
            // later one would pass, so an index here is also the index in StagesOf.
            if (open.Count > 0 && !IsOpen(open.Count)) break;
            open.Add(stage);
        }
        return open;

        // Place counts from 0, so 1 is the second stage; all later places share the condition of
        // the third. Field 1 looks at field 3, field 2 at field 1 and field 3 at field 2. For
        // example, the third stage of field 2 needs each BATTLE_02 stage of field 1 cleared. A
        // neighbour's field goes by its own previous stage, and the land's other fields offer only
        // their first.
        bool IsOpen(int place)
        {
            bool isSecond = place == 1;
            if (field_id == land.mFieldId1)
                return IsDone(isSecond ? DIFFICULTY.GATHER_01 : DIFFICULTY.BATTLE_01, land.mFieldId3);
            var easier = isSecond ? DIFFICULTY.BATTLE_01 : DIFFICULTY.BATTLE_02;
            if (field_id == land.mFieldId2) return IsDone(easier, land.mFieldId1);
            if (field_id == land.mFieldId3) return IsDone(easier, land.mFieldId2);
            return IsNeighbours(field_id) && Player.IsNextStageOpened(all[place - 1]);
        }
    }

    private void MakePages(int land_id, int count)
    {
        mMapParent.Clear();
        pages.Clear();
        string[] templates = WorldLandWindowManager.MapsOf(land_id);
        var atlases = UIManager.AtlasManager;
        for (int i = 0; i < count; i++)
        {
            // When there are more pages than templates, the last template serves for the rest:
            // with one template, both of two pages use it.
            var map = UIManager.Make(templates[Math.Min(i, templates.Length - 1)], $"Map_{i + 1:00}", mMapParent).Find("Controller")!;
            map.Get<Image>("Icon_Map")!.Show(atlases.GetAreaMapIcon(land_id));
            for (int k = 1; k <= 3; k++) map.Get<Image>($"Obj/Sprite_Obj_{k:000}")!.Show(atlases.GetAreaMapObjIcon(land_id, k));
            pages.Add(new(map.Find("Route")!, map.Find("Route/Sprite_Here")!));
        }
    }

    private void PlaceField(SceneObject route, int number, int field_id, bool is_connect)
    {
        // A map without this point leaves the field out, and it gets no index.
        if (route.Find($"Point_{number:000}") is not { } point) return;
        int index = fields.Count;
        var area = AddArea(point, field_id);
        bool isAppearing = mIsNewAppearStage && !FieldProgress.IsChallengeStageAny(field_id);
        if (isAppearing) area.AnimationAppear();
        else area.AnimationLoop();
        // Only an own field is waited for, and not the first, as the marker needs another field to
        // come from. If several appear at once, the last one placed is kept.
        if (isAppearing && !is_connect && index > 0) newField = index;
        var look = FieldProgress.IsAttainStageAll(field_id) ? ID_AREA_ICON_COLOR.ID_AREA_ICON_COLOR_CLEAR
            : is_connect ? ID_AREA_ICON_COLOR.ID_AREA_ICON_COLOR_CONNECT : ID_AREA_ICON_COLOR.ID_AREA_ICON_COLOR_NOT_CLEAR;
        area.SetField(field_id, look, IsQuestTarget(field_id));
        area.SetButtonLister(() => OnClickArea(index, false, true));
    }

    /// <summary>Whether a quest leads to a stage of a field that is open as far as its easier ones are cleared.</summary>
    private static bool IsQuestTarget(int field_id)
    {
        foreach (int stage in FieldProgress.StagesOf(field_id))
        {
            // Checked before the player's progress, so a quest in the first stage not yet passed
            // still counts, but one beyond it does not.
            if (FieldProgress.IsQuestTarget(stage)) return true;
            if (!Player.IsNextStageOpened(stage)) return false;
        }
        return false;
    }

    /// <summary>Shows the thread along the road, as far as the player has come.</summary>
    private void ShowThread(int field_count)
    {
        Show(0, 1);
        int page = 0, line = 2;
        for (int step = 0; step < field_count - pages.Count; step++)
        {
            if (step is 2 or 4 && page + 1 < pages.Count)
            {
                Show(page++, line);
                Show(page, 1);
                line = 2;
            }
            Show(page, line++);
        }

        void Show(int on, int number)
        {
            // Threads are only switched on here, never off; that works because MakePages has just
            // made the pages anew. A line missing from the map is passed over.
            if (pages[on].Route.Find($"Line/Sprite_Line_{number:000}") is { } thread) thread.IsActive = true;
        }
    }

    private void OnClickArea(int index, bool is_first, bool is_interactable)
    {
        if (!IsWaiting)
        {
            if (index == mSelectIndex && !is_first) return;
            // Must see the old mSelectIndex, where the marker starts.
            MoveMarker(mSelectIndex, index, is_first);
            mSelectIndex = index;
        }
        ShowStages(index, is_interactable);
    }

    /// <summary>The hat walks the road between the land's own fields; to and from those of neighbours it goes straight.</summary>
    private void MoveMarker(int from, int to, bool is_first)
    {
        var marker = pages[PageOf(to)].Marker;
        // Compared before mObjectSpriteHere is overwritten. The marker can only walk within its
        // page; if the target is on another page, that page's marker is put straight onto the
        // field.
        bool isHere = marker.Is(mObjectSpriteHere);
        mObjectSpriteHere = marker;
        foreach (var page in pages) page.Marker.IsActive = page.Marker.Is(marker);
        // At the first click `from` may still be an index from the former land, so it is not used
        // then.
        if (is_first || !isHere) PlaceMarker(to);
        else SendMarker(from, to, IsNeighbours(fields[from]) || IsNeighbours(fields[to]));
    }

    /// <summary>
    /// Neighbours' fields stand on the first page whatever their index: after 3 own fields a
    /// neighbour has index 3, and 3 / 3 would name a second page that does not exist.
    /// </summary>
    private int PageOf(int index) => IsNeighbours(fields[index]) ? 0 : index / FieldsOnPage;

    private void ShowStages(int index, bool is_interactable)
    {
        mSelectingAreaId = fields[index];
        ClearStages();
        var stages = OpenStages(mSelectingAreaId);
        foreach (int stage in stages)
        {
            var button = AddStage(stage);
            // The order decides: a stage that has opened the next looks cleared, one only tried
            // looks plain, and the rest look new.
            if (Player.IsNextStageOpened(stage)) button.SetStateClear();
            else if (Player.IsChallengeStage(stage)) button.SetActiveImageState(false);
            else button.SetStateNew();
            button.SetButtonInteractable(is_interactable);
        }
        SelectStage(stages);
    }

    /// <summary>Lets a map of several pages scroll. It opens at its lower end.</summary>
    private System.Collections.IEnumerator CheckActiveScroll()
    {
        yield return null;
        bool isLong = pages.Count > 1;
        mScrollRectMap.Enabled = mPagingScrollController.Enabled = isLong;
        mButtonControllerAbove.Object.IsActive = mButtonControllerBelow.Object.IsActive = isLong;
        mPagingScrollController.SetPageIndex(0);
        // Called directly because OnStep reacts only to a change of page; if the page was 0
        // already, the buttons would keep the limits of the former land.
        ChangeNearScrollIndex(0);
    }

    private void ChangeNearScrollIndex(int index)
    {
        mNearScrollIndex = index;
        mButtonControllerAbove.SetInteractable(index < pages.Count - 1);
        mButtonControllerBelow.SetInteractable(index > 0);
    }

    private void OnClickButtonAbove() => Turn(1);

    private void OnClickButtonBelow() => Turn(-1);

    private void Turn(int pages_up)
    {
        // At either end the clamp gives the same page and nothing moves. mNearScrollIndex is left
        // alone here, as OnStep follows the page.
        int page = Math.Clamp(mNearScrollIndex + pages_up, 0, pages.Count - 1);
        if (page != mNearScrollIndex) mPagingScrollController.SetPageIndexWithAnimation(page);
    }
}
