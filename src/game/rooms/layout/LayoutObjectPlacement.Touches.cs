/*
 * Turns touches into changes of the room's layout, through the Process methods that Execute runs
 * by state. A held press in INACTIVE or a click in NON_SELECTING goes through Lift, which records
 * the object in mListSelectingData and then frees its cells in the map. MOVING shifts the scene
 * object and its floorDest while the finger is down; FLOATING waits for a button, another tap or a
 * new carry. Neither writes the new place into the map, so until it is put down, a lifted object's
 * place is known from the list alone. mPushInstanceId ties a press to its release.
 */
using static Quorel.InputManager;
using static Quorel.TownObjectData;

namespace Quorel;

/// <content>How the player lifts objects and carries them over the cells.</content>
public sealed partial class LayoutObjectPlacement
{
    public const string PATH_CONTROLS = DefineResource.PATH_PREFAB_UI_MYTOWN + "UI_Custom_Button";

    /// <summary>What is lifted, in the order in which it was.</summary>
    private readonly List<SelectingData> mListSelectingData = [];

    private UILayoutControlsController mCustomIcon = null!;
    private WobblingController? mWobblingController;

    /// <summary>The object under the finger.</summary>
    private int mPushInstanceId = DEFAULT_PUSH_INSTANCE_ID;

    /// <summary>
    /// Frames for which the finger has been held on the pressed object; Hold compares it with
    /// LONG_PRESS_FLAME.
    /// </summary>
    private int mLongPressCounter;

    /// <summary>Where what is carried was a step before.</summary>
    private FloorVector mPreMoveFloorPos;

    /// <summary>Whether what is lifted comes from the store, not from the room.</summary>
    private bool mIsPlace;

    /// <summary>What the first finger does. Those that the wheel spreads only zoom.</summary>
    private static TOUCH_STATE Finger => Input.Touches is [{ IsWheel: true }, ..] ? TOUCH_STATE.NONE : GetTouchInfo(0).mState;

    /// <summary>Lets the player change the room; what it was like before is saved, to come back to it.</summary>
    public void SetNonSelectingState()
    {
        if (mFloorRoot.Exists()) mFloorRoot.IsActive = true;
        mCustomIcon.Object.IsActive = true;
        mCustomIcon.ShowName(null);
        SetIdleButtons();
        // Saves only when coming from INACTIVE. A return to this state in the middle of the
        // changes would otherwise replace the saved room with a half-changed one.
        if (mStateManager.GetStateEnum() == LAYOUT_OBJ_PLACEMENT_STATE.INACTIVE) mPlayerDataManager.SavePlayerData();
        mPlayerDataManager.HoldSaving();
        mLayoutObjectGimmick.InformCustomActive();
        mStateManager.SetNextState(LAYOUT_OBJ_PLACEMENT_STATE.NON_SELECTING);
    }

    /// <summary>Lifts an object, or takes up one that comes from the store.</summary>
    /// <param name="index">Its place among what is lifted.</param>
    /// <param name="is_icon">Whether the buttons are shown.</param>
    /// <param name="layout_obj_id">-1 for what stands in the room.</param>
    public void SelectLayoutObject(SceneObject hit_object, int index, bool is_icon, int layout_obj_id, int rot_num, int color_num)
    {
        int floor_id = AnchorOf(hit_object);
        bool isChip = mLayoutObjectUtility.IsFloorChip(hit_object);
        // Without a cell or an entry in the map nothing is lifted and the list stays as it was;
        // Lift relies on that to notice the failure.
        if (GetFloorAny(floor_id) is not { } floor || !MapOf(isChip).TryGetValue(floor_id, out var data)) return;
        // An object from the store takes its id, colour and turn from the arguments, but its
        // anchor must have an entry in the map even so.
        if (layout_obj_id != -1) data = new(layout_obj_id, color_num, rot_num, 0);
        var selected = new SelectingData
        {
            layoutData = new(data, hit_object), floor = floor, floorDest = floor, rotOrigin = data.layoutObjectRot, isChip = isChip,
        };
        // The count may be 1 already when the entry at index 0 is being replaced. An object added
        // at index 1 or later belongs to a group, which can't be turned and shows no name.
        bool isAlone = index == 0 && mListSelectingData.Count <= 1;
        if (is_icon)
        {
            mCustomIcon.Object.IsActive = true;
            if (isAlone)
                mCustomIcon.SetButtonInteractable(IsRotate(data.layoutObjectId, floor_id), true, false, true, false, false, false);
            else mCustomIcon.SetButtonInteractable(false, mCustomIcon.CanPutDown, true, true, false, false, false);
        }
        mCustomIcon.ShowName(isAlone ? NameOf(data) : null);
        SetPanels(selected);
        // The layer is what tells lifted objects from standing ones: ProcessFloating casts a ray
        // at this layer alone to find what can be carried.
        mLayoutObjectUtility.SetLayerAll(hit_object, FRONT_OBJ_LAYER);
        if (index < mListSelectingData.Count) mListSelectingData[index] = selected;
        else mListSelectingData.Add(selected);
    }

    /// <summary>Carries what is lifted on to another cell.</summary>
    public void MoveSelecting(SceneObject floor)
    {
        if (floor.Get<TownObjectData>() is not { mObjectSpecies: OBJECT_SPECIES.FLOOR or OBJECT_SPECIES.FLOOR_DISUSE }) return;
        var target = ToFloorXZ(floor.Name);
        // The finger rests on one cell for many frames; work is done only when the cell changes.
        if (target == mPreMoveFloorPos || mListSelectingData.Count == 0) return;
        if (mListSelectingData.Count > 1) MoveGroup(target);
        else if (mLayoutObjectHanging.WallCheck(mListSelectingData[0].layoutData, target, mPreMoveFloorPos))
        {
            // A single object that would stick out is shifted to the nearest place CheckSize
            // offers, whereas MoveGroup refuses such a step.
            if (!CheckSize(mListSelectingData[0].layoutData, target, out var fit)) target = fit;
            MoveSelected(0, target);
        }
        // Set even if the object or group stayed where it was, so the next step is measured from
        // here and not from the object's own cell.
        mPreMoveFloorPos = target;
    }

    /// <summary>Shows after a carry what can be done now.</summary>
    public void SetCustomIcon()
    {
        mCustomIcon.Object.IsActive = true;
        // The pattern matches a list of exactly one, so a group is never offered a turn.
        bool isRotatable = mListSelectingData is [{ floorDest: { } floor } only]
            && IsRotate(only.layoutData.layoutObjectId, ToFloorId(floor.Name));
        // One blocked object keeps the whole group from being put down. What comes from the store
        // has no earlier place in the room, hence the test of mIsPlace.
        mCustomIcon.SetButtonInteractable(isRotatable, mListSelectingData.TrueForAll(IsPlaceable), !mIsPlace, true, false, false, false);
    }

    public void ChangeSelectMode(bool is_on)
    {
        mCustomIcon.ShowMode(is_on);
        ReturnLayoutObject();
    }

    /// <summary>
    /// Gives null when the ray meets nothing on the given layers.
    /// </summary>
    private static SceneObject? GetTouched(int layer_mask = Rays.DefaultMask) =>
        TouchFunctions.GetTouchedRaycastHit(out var hit, layer_mask) ? hit.Object : null;

    private static bool IsFurniture(SceneObject? touched) =>
        touched?.Get<TownObjectData>() is { mObjectSpecies: OBJECT_SPECIES.LAYOUT_OBJECT };

    /// <summary>
    /// The number left excludes what is placed, and this object is added to it: with two more in
    /// the store, the name is shown with 3.
    /// </summary>
    private static string NameOf(LayoutData data)
    {
        var player = PlayerManager.GetPlayerDataManager()!;
        int left = player.GetLayoutObjectNumNotIncludedPlaced(data.layoutObjectId, data.layoutObjectColor);
        return Figures.Counted(Names.Furniture(data.layoutObjectId), left + 1);
    }

    private void SetupControls()
    {
        mCustomIcon = UIManager.Place<UILayoutControlsController>(PATH_CONTROLS, "UI_Custom_Button");
        mCustomIcon.SetFunctions(ChangeSelectMode, RotateLayoutObject, DecideLayoutObject, ReturnLayoutObject, RemoveLayoutObject,
            OpenLayoutWindow, ClearAllLayoutObject, FinishLayout);
        mCustomIcon.Object.IsActive = false;
    }

    /// <summary>The buttons while nothing is lifted.</summary>
    private void SetIdleButtons() => mCustomIcon.SetButtonInteractable(false, false, false, false, true, true, true);

    /// <summary>
    /// Tells a tap, which sets off the object's own action, from a long press, which lifts it and
    /// begins the changes.
    /// </summary>
    private void ProcessInactive()
    {
        var touch = Finger;
        if (touch == TOUCH_STATE.PUSH)
        {
            mLongPressCounter = 0;
            // A finger on a window has nothing to do with the room behind it.
            if (IsEnable() && GetTouched() is { } pressed && IsFurniture(pressed))
            {
                mPushInstanceId = pressed.Id;
                StopWobbling();
                mWobblingController = pressed.Add<WobblingController>();
            }
        }
        if (mPushInstanceId == DEFAULT_PUSH_INSTANCE_ID) return;
        switch (touch)
        {
            case TOUCH_STATE.STAY or TOUCH_STATE.MOVE:
                Hold(GetTouched());
                break;
            case TOUCH_STATE.RELEASE:
                StopWobbling();
                // The finger must come up over the same object on which it went down.
                if (IsClick(0) && GetTouched() is { } tapped && tapped.Id == mPushInstanceId) Tap(tapped);
                LetGo();
                break;
            case TOUCH_STATE.NONE or TOUCH_STATE.CANCEL:
                StopWobbling();
                LetGo();
                break;
        }
    }

    /// <summary>
    /// Leaving all objects ends the press. Straying onto another one only pauses the count: at 12
    /// it stays 12, and goes on to 13 once the finger is back.
    /// </summary>
    private void Hold(SceneObject? held)
    {
        if (held is null)
        {
            StopWobbling();
            LetGo();
            return;
        }
        // The counter rises only if the ids match, as the first test cuts the rest short. The 30th
        // such frame passes; without a floor root nothing is ever lifted.
        if (held.Id != mPushInstanceId || ++mLongPressCounter < LONG_PRESS_FLAME || !mFloorRoot.Exists()) return;
        // Must come before Lift, which takes the object out of the map; the saved room still has
        // it in place.
        mPlayerDataManager.SavePlayerData();
        mPlayerDataManager.HoldSaving();
        StopWobbling();
        mFloorRoot.IsActive = true;
        mCustomIcon.SetGroupMode(false);
        Lift(held, 0, is_icon: false);
        mCameraController?.SetCameraMoveMode(false);
        mLayoutObjectGimmick.InformCustomActive();
        // The finger is still down, so the carry starts at once, without FLOATING in between.
        mStateManager.SetNextState(LAYOUT_OBJ_PLACEMENT_STATE.MOVING);
        mLongPressCounter = 0;
    }

    private void LetGo()
    {
        mLongPressCounter = 0;
        mPushInstanceId = DEFAULT_PUSH_INSTANCE_ID;
    }

    private void StopWobbling()
    {
        // The wobbling may have gone together with its object, so its existence is checked before
        // it is destroyed.
        if (mWobblingController.Exists()) mWobblingController.Destroy();
        mWobblingController = null;
    }

    private void Tap(SceneObject layout_obj)
    {
        // The action gets the map itself, and the layout is handed over afterwards so that a
        // change made to it is kept.
        mLayoutObjectGimmick.Tapped(AnchorOf(layout_obj), MapOf(mLayoutObjectUtility.IsFloorChip(layout_obj)), mLayoutObjectUtility);
        StoreLayout();
    }

    private void ProcessWaitingLoad()
    {
        // Asked anew each frame; the objects are built only when no load is pending.
        if (!ResourceLoader.IsEndAll()) return;
        InstantiateLayoutAll(mIsRemoveUnqualified, null);
        mStateManager.SetNextState(LAYOUT_OBJ_PLACEMENT_STATE.INACTIVE);
    }

    private void ProcessWaitingLoadInPlace()
    {
        // Whoever presses a button meanwhile has changed his mind.
        if (!ResourceLoader.IsEndAll() || mStateManager.IsRegistNextState()) return;
        TouchFunctions.SetRaycastEnable(true);
        PlaceLayoutObject(mLoadingLayoutObjectId, mLoadingColorNum);
    }

    private void ProcessNonSelecting()
    {
        if (Finger == TOUCH_STATE.PUSH)
        {
            // Forgetting the last press first means that one on a button or on empty floor can't
            // be completed by a release over furniture.
            mPushInstanceId = DEFAULT_PUSH_INSTANCE_ID;
            if (mCustomIcon.IsPushed()) return;
            if (GetTouched() is { } pressed && IsFurniture(pressed)) mPushInstanceId = pressed.Id;
        }
        if (!IsClick(0) || GetTouched() is not { } tapped || tapped.Id != mPushInstanceId) return;
        // What hangs on a wall can't join a group, so group mode doesn't lift it.
        if (mCustomIcon.IsGroupMode && IsWall(AnchorOf(tapped))) return;
        Lift(tapped, 0, is_icon: true);
        mStateManager.SetNextState(LAYOUT_OBJ_PLACEMENT_STATE.FLOATING);
    }

    private void ProcessMoving()
    {
        var touch = Finger;
        if (touch is TOUCH_STATE.MOVE or TOUCH_STATE.STAY)
        {
            // Only the floor's layer is tested, so the carried object doesn't hide the cell
            // beneath it. Off the floor, it stays over its last cell.
            if (GetTouched(FLOOR_LAYER_MASK) is not { } floor) return;
            if (touch == TOUCH_STATE.STAY) mCameraController?.TouchPosMove();
            MoveSelecting(floor);
            return;
        }
        // Any other touch state ends the carry, also the NONE that Finger gives for the wheel. The
        // object remains lifted and isn't put down.
        SetCustomIcon();
        mCameraController?.SetCameraMoveMode(true);
        mStateManager.SetNextState(LAYOUT_OBJ_PLACEMENT_STATE.FLOATING);
    }

    private void ProcessFloating()
    {
        // The list is empty once everything was put down, returned or removed, or if a lift
        // failed; the layout is then handed over.
        if (mListSelectingData.Count == 0)
        {
            StoreLayout();
            // A button that was pressed at once may lead elsewhere already.
            if (!mStateManager.IsRegistNextState()) mStateManager.SetNextState(LAYOUT_OBJ_PLACEMENT_STATE.NON_SELECTING);
            return;
        }
        if (Finger == TOUCH_STATE.PUSH)
        {
            mPushInstanceId = DEFAULT_PUSH_INSTANCE_ID;
            if (mCustomIcon.IsPushed()) return;
            // Lifted objects are looked for first, so they can be grasped even behind standing
            // furniture.
            if (GetTouched(FRONT_OBJ_LAYER_MASK) is { } lifted)
            {
                CarryBy(lifted);
                return;
            }
            // Any object is remembered here, not just furniture, which is why the click below
            // tests for furniture itself.
            if (GetTouched() is { } pressed) mPushInstanceId = pressed.Id;
        }
        if (!IsClick(0) || GetTouched() is not { } tapped || tapped.Id != mPushInstanceId || !IsFurniture(tapped)) return;
        // What is lifted already stays so, wherever the press was.
        if (tapped.Layer == FRONT_OBJ_LAYER) return;
        if (mCustomIcon.IsGroupMode && (IsWall(AnchorOf(tapped)) || IsOverlaped(tapped))) return;
        // What hangs can't be carried with others.
        if (!mCustomIcon.IsGroupMode || mListSelectingData.Exists(static s => IsWall(s.floorDest!))) ReturnLayoutObject();
        // Read after the possible return, so a single lift starts again at 0 and a group's new
        // member goes to the end.
        int index = mListSelectingData.Count;
        Lift(tapped, index, is_icon: true);
        // The count has grown only if Lift succeeded.
        if (index > 0 && index < mListSelectingData.Count) TintPlaceable(tapped, IsPlaceable(mListSelectingData[0]));
    }

    /// <summary>The finger is on one of the lifted objects, and the others go along.</summary>
    private void CarryBy(SceneObject lifted)
    {
        mPushInstanceId = lifted.Id;
        mCustomIcon.Object.IsActive = false;
        mCameraController?.SetCameraMoveMode(false);
        // If the touched object isn't found in the list, the first one leads.
        int index = Math.Max(0, mListSelectingData.FindIndex(s => lifted.Is(s.layoutData.layoutObject)));
        var carried = ToFloorXZ(mListSelectingData[index].floorDest!.Name);
        for (int i = 0; i < mListSelectingData.Count; i++)
        {
            var selected = mListSelectingData[i];
            // With the leader at (3, 4) and another at (5, 3) the offset is (2, -1); when the
            // leader goes to (6, 4), the other goes to (8, 3).
            selected.offset = ToFloorXZ(selected.floorDest!.Name) - carried;
            // SelectingData is a struct, so the changed copy has to be written back.
            mListSelectingData[i] = selected;
        }
        mStateManager.SetNextState(LAYOUT_OBJ_PLACEMENT_STATE.MOVING);
    }

    /// <summary>Takes an object off its cells.</summary>
    private void Lift(SceneObject layout_obj, int index, bool is_icon)
    {
        SelectLayoutObject(layout_obj, index, is_icon, -1, 0, 0);
        if (index >= mListSelectingData.Count) return;
        var selected = mListSelectingData[index];
        int floor_id = ToFloorId(selected.floor!.Name);
        // Comes after SelectLayoutObject, which reads the entry. With its cells freed, the object
        // doesn't block its own way back.
        ClearCells(MapOf(selected.isChip), floor_id);
        if (!selected.isChip) mLayoutObjectConnect.UpdateConnect(mDictionaryFloorLayout, selected, false);
        mPushInstanceId = layout_obj.Id;
        mIsPlace = false;
        // The first step of a carry counts only when the finger leaves this cell.
        mPreMoveFloorPos = ToFloorXZ(floor_id);
    }

    /// <summary>A group moves as a whole or not at all, and never onto a wall.</summary>
    private void MoveGroup(FloorVector target)
    {
        if (IsWall(target)) return;
        // All members are checked before any moves, so a refusal can't tear the group apart.
        foreach (var selected in mListSelectingData)
        {
            if (!CheckSize(selected.layoutData, target + selected.offset, out _)) return;
        }
        bool isFree = true;
        // The &= doesn't cut short: after one member is blocked the rest still move, and then all
        // are tinted.
        for (int i = 0; i < mListSelectingData.Count; i++) isFree &= MoveSelected(i, target + mListSelectingData[i].offset);
        if (isFree) return;
        foreach (var selected in mListSelectingData) TintPlaceable(selected.layoutData.layoutObject!, false);
    }

    /// <returns>Whether the object may be put down there.</returns>
    private bool MoveSelected(int index, FloorVector target)
    {
        var selected = mListSelectingData[index];
        // Where there is no such cell the object stays, and the answer is false.
        if (GetFloorAny(target.x, target.z) is not { } floor) return false;
        MoveTo(selected.layoutData.layoutObject!, floor);
        selected.floorDest = floor;
        mListSelectingData[index] = selected;
        return SetPanels(selected);
    }

    /// <summary>Whether every cell under a lifted object is free.</summary>
    private bool IsPlaceable(SelectingData selected)
    {
        var data = selected.layoutData;
        var area = Footprint.Of(data.layoutObjectId, data.layoutObjectRot, ToFloorXZ(selected.floorDest!.Name));
        // Floor pieces are tested only against floor pieces, and other objects only against their
        // own map, so furniture can stand on a floor piece.
        return IsFree(area, MapOf(selected.isChip));
    }

    private static bool IsFree(Footprint area, Dictionary<int, LayoutData> map)
    {
        for (int i = 0; i < area.Count; i++)
        {
            if (!IsVacant(map, ToFloorId(area[i]))) return false;
        }
        return true;
    }
}
