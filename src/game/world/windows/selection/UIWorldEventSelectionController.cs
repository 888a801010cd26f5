/*
 * Fills the event map with the fields on offer at a given time, lets the player choose one and
 * lists its stages. SetInfo rebuilds everything through PlaceField and ends in OnClickArea, where
 * later clicks on a field arrive too. Each choice runs ShowDoor, which puts the fitting action
 * into mNextDelegate; the main button and Decide both go through that delegate. A field is known
 * by its place in `fields`, so areas, marker and click handlers must agree on that order. OnStep
 * keeps doors and marker moving between clicks.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.CFieldMinigameEnum;
using static Quorel.CWorldSelectionAreaIconColorEnum;

namespace Quorel;

/// <summary>
/// The fields of the land of events: what is on today, and the minigames. Some fields have a door that the player opens, once a
/// day for nothing and then with a key; it closes again after a while.
/// </summary>
public sealed partial class UIWorldEventSelectionController : UIStageSelectionController
{
    private const string Map = "Map/Scroll_View/Scroll_Contents/Map";

    [Child("Title/Text_Title")] private readonly Text mTextTitle = null!;
    [Child("Title/Icon_FieldCategory")] private readonly Image mImageLand = null!;
    [Child("Map/Scroll_View")] private readonly ScrollView mScrollRectMap = null!;
    [Child(Map + "/Route")] private readonly SceneObject route = null!;
    [Child(Map + "/Route/Sprite_Here")] private readonly SceneObject marker = null!;
    [Child("Difficulty/List/Scroll_View/Scroll_Contents")]
    private readonly SceneObject mTransformDifficultyScrollContents = null!;
    [Child("Button/Button_Get")] private readonly UIButtonController mUIButtonGetItemController = null!;
    [Child("Button/Button_Get/Text_Button", Text = UI_TEXT_FIELD_MENU_MISSION)] private readonly Text mTextGetItem = null!;
    [Child("Button/Button_Get/Sprite_Exclamation")] private readonly SceneObject mObjectGetItemExclamation = null!;
    [Child("Button/Button_OK")] private readonly UIButtonController mUIButtonOKController = null!;
    [Child("Button/Button_OK/Text_Button")] private readonly Text mTextOK = null!;

    private readonly WorldMinigameRankingManager mMinigameRankingManager = new();

    /// <summary>Fields that have appeared before the player's eyes.</summary>
    private readonly HashSet<int> mListAppearedNewStage = [];

    /// <summary>The minigames on offer, by their fields.</summary>
    private readonly Dictionary<int, int> minigames = [];

    private Action<int, int>? mDecideDelegate;
    private Action<int>? mItemDelegate;
    private Action<Action>? mReOpenLandDelegate;

    protected override float MOVE_TIME => 1;

    protected override SceneObject StageList => mTransformDifficultyScrollContents;

    public override void Initialize()
    {
        base.Initialize();
        // The listener is set once and looks up mNextDelegate at the click, so ShowDoor can change
        // what the button does without touching listeners. Until a field has been chosen the
        // delegate is null and a click does nothing.
        mUIButtonOKController.AddListenerOnClick(() => mNextDelegate?.Invoke());
        mMinigameRankingManager.SetClosedFunc(close => mReOpenLandDelegate?.Invoke(new(close)));
    }

    /// <summary>Shows what the land offers now.</summary>
    /// <param name="decide_func">Called with the chosen field and stage.</param>
    /// <param name="item_func">Called with the stage whose details the player wants to see.</param>
    /// <param name="now_date_time">On the <see cref="EventClock"/>.</param>
    /// <param name="time_func">Called when the server has told the time, as after the game was in the background.</param>
    /// <param name="reopen_func">Called when the player leaves the ranking, with what closes its window.</param>
    /// <param name="select_field">The field that is chosen at first; -1 for the one where the player was last.</param>
    public void SetInfo(
        int land_id, Action<int, int>? decide_func, Action<int>? item_func, DateTime now_date_time,
        Action? time_func, Action<Action>? reopen_func, int select_field)
    {
        // Null keeps the callback from an earlier call, so the map can be refreshed without
        // handing them all over again.
        mDecideDelegate = decide_func ?? mDecideDelegate;
        mItemDelegate = item_func ?? mItemDelegate;
        mTimeDelegate = time_func ?? mTimeDelegate;
        mReOpenLandDelegate = reopen_func ?? mReOpenLandDelegate;
        mTextTitle.Value = Names.Land(land_id) ?? "";
        mImageLand.Show(UIManager.AtlasManager.GetLandIcon(land_id));
        mObjectSpriteHere = marker;

        ClearAreas();
        // Must be emptied with the areas: a leftover entry would make TryAdd fail below, and that
        // minigame's field would not be placed.
        minigames.Clear();
        foreach (var row in CFieldStageEventData.mFieldStageEventDataStructDic.Values)
        {
            if (EventSchedule.IsOffered(row, now_date_time)) PlaceField(row.mFieldId);
        }
        if (GameMain.LANGUAGE == BinaryDataSetter.LANGUAGE_TYPE.JP)
        {
            foreach (var row in CFieldStageMinigameData.mFieldStageMinigameDataStructDic.Values)
            {
                if (!EventSchedule.IsOffered(row, now_date_time)) continue;
                // Several rows may name one field. The first one on offer wins, and the field gets
                // a single place on the map.
                if (minigames.TryAdd(row.mFieldId, row.mFIELD_MINIGAME_ID)) PlaceField(row.mFieldId);
            }
        }

        marker.IsActive = fields.Count > 0;
        // Has to come before OnClickArea, whose ShowDoor may switch the main button off again for
        // a closed door when the player has no key.
        SetButtonInteractable(fields.Count > 0);
        if (fields.Count > 0)
        {
            if (select_field == -1 && Player.GetLastChallengingLandId() == land_id)
                select_field = Player.GetLastChallengingAreaId();
            // A field that is not on the map gives -1, raised to 0, so the first field is chosen.
            // Passing true matters because mSelectIndex may hold the same number from the former
            // map, and the click would then be ignored.
            OnClickArea(Math.Max(0, fields.IndexOf(select_field)), true);
        }
        StopRoutines();
        StartRoutine(CheckActiveScroll());
    }

    public void SetButtonInteractable(bool b)
    {
        mUIButtonOKController.SetInteractable(b);
        mUIButtonGetItemController.SetInteractable(b);
    }

    protected override void OnStep()
    {
        // Returns at once while the server's time reads the same as at the last step, so doors are
        // not looked up on each step.
        StepDoors();
        StepMarker();
    }

    /// <summary>
    /// Takes the same way as the main button, so a door that is not open is dealt with here too.
    /// </summary>
    protected override void Decide() => mNextDelegate?.Invoke();

    /// <summary>
    /// Gives the second button its task for the chosen stage: mission details for a normal stage,
    /// the ranking for a minigame. A stage of another kind in a field without a minigame leaves the
    /// button as it was.
    /// </summary>
    protected override void OnClickDifficulty(int button_num, int stage_id)
    {
        base.OnClickDifficulty(button_num, stage_id);
        int kind = CFieldStageData.GetData(stage_id).mMinigameEnum;
        if (kind == (int)FIELD_MINIGAME_ENUM.NORMAL)
        {
            mUIButtonGetItemController.SetSoundSE(COMMON_SE_SOUND_NONE);
            mUIButtonGetItemController.SetInteractable(true);
            mTextGetItem.Value = UIManager.GetCommonUIText(UI_TEXT_FIELD_MENU_MISSION);
            // The stage is fixed by this choice, while mItemDelegate is read only at the click.
            mUIButtonGetItemController.SetListenerOnClick(() => mItemDelegate?.Invoke(stage_id));
        }
        else if (minigames.TryGetValue(mSelectingAreaId, out int minigame))
        {
            mUIButtonGetItemController.SetSoundSE(COMMON_SE_ENTER_01);
            mUIButtonGetItemController.SetInteractable(IsInteractableRankingButton(kind));
            mTextGetItem.Value = UIManager.GetCommonUIText(ID_UI_TEXT_0602002);
            mUIButtonGetItemController.SetListenerOnClick(() =>
            {
                mMinigameRankingManager.SetMinigameFieldId(minigame);
                mMinigameRankingManager.SetStateList();
            });
        }
    }

    /// <summary>There is a ranking for who has played.</summary>
    private static bool IsInteractableRankingButton(int minigame_enum)
    {
        // Looks through the stages of all fields, not just the chosen one: a single stage of the
        // same kind that was played elsewhere is enough.
        foreach (var stage in CFieldStageData.mFieldStageDataStructDic.Values)
        {
            if (stage.mMinigameEnum == minigame_enum && Player.IsChallengeStage(stage.mFIELD_STAGE_ID)) return true;
        }
        return false;
    }

    private void PlaceField(int field_id)
    {
        // Taken before AddArea makes the list longer, so it is the new field's own place, and the
        // click handler below keeps it. Points count from 1: index 0 stands on Point_001, index 9
        // on Point_010. Without a point the field is left out of `fields` altogether.
        int index = fields.Count;
        if (route.Find($"Point_{index + 1:000}") is not { } point)
        {
            Log.ErrorOnce($"The map of events has no place for its field number {index + 1}.");
            return;
        }
        var area = AddArea(point, field_id);
        // Add is true only the first time this controller meets the field. The set outlives
        // SetInfo, so a refresh does not play the appearance again.
        if (mListAppearedNewStage.Add(field_id) && !FieldProgress.IsChallengeStageAny(field_id)) area.AnimationAppear();
        else area.AnimationLoop();
        var look = FieldProgress.IsAttainStageAll(field_id)
            ? ID_AREA_ICON_COLOR.ID_AREA_ICON_COLOR_CLEAR : ID_AREA_ICON_COLOR.ID_AREA_ICON_COLOR_NOT_CLEAR;
        area.SetField(field_id, look, Array.Exists(FieldProgress.StagesOf(field_id), FieldProgress.IsQuestTarget));
        area.SetButtonLister(() => OnClickArea(index, false));
        // Does nothing for a field without a time limit. Otherwise the time display goes over to
        // this field, and is hidden if its door is not open.
        ShowTimeOf(field_id);
    }

    private void OnClickArea(int index, bool is_first)
    {
        if (index == mSelectIndex && !is_first) return;
        // Needs the old mSelectIndex as the starting point, so it must run before the next line
        // overwrites it.
        if (is_first) PlaceMarker(index);
        else SendMarker(mSelectIndex, index, false);
        mSelectIndex = index;
        // ShowDoor and the stage buttons below read this, so it is set ahead of them.
        mSelectingAreaId = fields[index];
        bool isMinigame = minigames.ContainsKey(mSelectingAreaId);
        mObjectGetItemExclamation.IsActive = isMinigame && Player.GetListNotReceivedRank().Count > 0;
        ShowDoor(isMinigame);

        ClearStages();
        int[] stages = FieldProgress.StagesOf(mSelectingAreaId);
        foreach (int stage in stages)
        {
            if (isMinigame)
            {
                AddStage<UIButtonMinigameSelectionController>(UIButtonMinigameSelectionController.Template, stage)
                    .SetInfomation(minigames[mSelectingAreaId]);
            }
            else
            {
                AddStage(stage);
            }
        }
        SelectStage(stages);
    }

    /// <summary>A map with few fields needs no scrolling.</summary>
    private System.Collections.IEnumerator CheckActiveScroll()
    {
        yield return null;
        // Three fields leave scrolling off, a fourth turns it on.
        mScrollRectMap.Enabled = fields.Count > 3;
    }
}
