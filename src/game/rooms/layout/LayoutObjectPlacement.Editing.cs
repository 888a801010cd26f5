/*
 * Carries out the player's orders for lifted objects: turning, putting down, putting back and
 * storing them, and the dialogs for emptying the room and finishing. The list of lifted objects is
 * the shared state; the public methods hand its entries to the Sub methods and then tidy the list.
 * Putting down and putting back both go through Replace, which writes the object's cells into the
 * layout, and then UnselectLayoutObject, which takes off the marks. OpenDialog stops the camera
 * and makes the state machine wait; GoOn sets both going again.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.CEffectDefine.EFFECT_ENUM;

namespace Quorel;

/// <content>What the buttons do while the player changes the room.</content>
public sealed partial class LayoutObjectPlacement
{
    public void RotateLayoutObject()
    {
        // Goes on only when exactly one object is lifted and its entry still has a scene object;
        // with none or several lifted, nothing happens.
        if (mListSelectingData is not [{ layoutData: { layoutObject: { } layout_obj } data } selected]) return;
        var utility = mLayoutObjectUtility.GetUtilityData(data.layoutObjectId);
        if (!utility.isRotate) return;
        // Steps to the next rotation and wraps round: with a rotateNum of 4, 2 becomes 3 and 3
        // becomes 0.
        data.layoutObjectRot = data.layoutObjectRot + 1 < utility.rotateNum ? data.layoutObjectRot + 1 : 0;
        selected.layoutData = data;
        mListSelectingData[0] = selected;
        // The new rotation must be in the entry by now, because SetPanels works out the covered
        // cells from it. A turned object may no longer fit, so the buttons are set again from the
        // answer.
        bool isFree = SetPanels(selected);
        mCustomIcon.Object.IsActive = true;
        mCustomIcon.SetButtonInteractable(true, isFree, !mIsPlace, true, false, false, false);
        mLayoutObjectUtility.SetRotate(layout_obj, data.layoutObjectId, data.layoutObjectRot);
    }

    /// <summary>Puts down what is lifted. Pieces for laying in rows go on with the next one from the store.</summary>
    public void DecideLayoutObject()
    {
        // Entries without a destination are passed over and stay lifted. Those put down lose their
        // scene object in UnselectLayoutObject, and that is how the next line finds the ones to
        // drop.
        for (int i = 0; i < mListSelectingData.Count; i++) DecideLayoutObjectSub(i);
        mListSelectingData.RemoveAll(static s => s.layoutData.layoutObject is null);
        mLayoutObjectConnect.UpdateConnect(mDictionaryFloorLayout, new(), true);
    }

    /// <summary>Puts everything back where it was lifted.</summary>
    public void ReturnLayoutObject()
    {
        for (int i = 0; i < mListSelectingData.Count; i++) ReturnLayoutObjectSub(i);
        mListSelectingData.Clear();
        mLayoutObjectConnect.UpdateConnect(mDictionaryFloorLayout, new(), true);
        SetIdleButtons();
    }

    /// <summary>Puts what is lifted into the store.</summary>
    public void RemoveLayoutObject()
    {
        foreach (var selected in mListSelectingData) RemoveLayoutObjectSub(selected.layoutData);
        mListSelectingData.Clear();
        SetIdleButtons();
        mCustomIcon.ShowName(null);
        mIsPlace = false;
    }

    /// <summary>
    /// Without a delegate the state stays as it is, so nothing waits for a window that doesn't
    /// open.
    /// </summary>
    public void OpenLayoutWindow()
    {
        if (mOpenCustomWindowDelegate is null) return;
        mOpenCustomWindowDelegate();
        mStateManager.SetNextState(LAYOUT_OBJ_PLACEMENT_STATE.WAITING_UI);
    }

    public void ClearAllLayoutObject()
    {
        if (OpenDialog() is not { } dialog) return;
        dialog.Ask(Words(UI_TEXT_DIALOG_02_CUSTOM_CLEEN), () =>
        {
            // The order matters: storing first would keep the layout as it was before it was
            // emptied.
            ResetLayout();
            StoreLayout();
            GoOn(LAYOUT_OBJ_PLACEMENT_STATE.NON_SELECTING);
        }, () => GoOn(LAYOUT_OBJ_PLACEMENT_STATE.NON_SELECTING));
    }

    /// <summary>Asks whether the room stays as it is now, becomes again what it was, or is changed further.</summary>
    public void FinishLayout()
    {
        if (OpenDialog() is not { } dialog) return;
        dialog.Ask(Words(UI_TEXT_DIALOG_02_CUSTOM_CONFIRM), Words(ID_UI_TEXT_0000022), Words(ID_UI_TEXT_0000002), () =>
        {
            mPlayerDataManager.ResumeSaving();
            VisitUtility.NetworkRequestSendLayout(null);
            mCustomIcon.Object.IsActive = false;
            if (mFloorRoot.Exists()) mFloorRoot.IsActive = false;
            mLayoutObjectGimmick.InformCustomInactive(mDictionaryFloorLayout, mDictionaryFloorLayoutChip);
            GoOn(LAYOUT_OBJ_PLACEMENT_STATE.INACTIVE);
        }, () => GoOn(LAYOUT_OBJ_PLACEMENT_STATE.NON_SELECTING));
        dialog.SetButtonThree();
        dialog.SetTextButtonCenter(Words(ID_UI_TEXT_0000023));
        dialog.SetFuncButtonCenter(() =>
        {
            // The player data is loaded again before the delegate runs, so that the room is set up
            // from that data and not from the changes just made.
            mPlayerDataManager.LoadPlayerData();
            if (mSetupLayoutDelegate is not null) mSetupLayoutDelegate();
            else SystemLog.OutputLogError("LayoutObjectPlacement:SetupLayoutDelegate is null");
            mCameraController?.SetCameraMoveMode(true);
            mCustomIcon.Object.IsActive = false;
        });
    }

    private static string Words(CCommonUiText.COMMON_UI_TEXT text) => UIManager.GetCommonUIText(text);

    /// <summary>
    /// Chosen by the number of covered cells: 1 by 3 is small, 2 by 2 makes 4 and is medium, 3 by 5
    /// makes 15 and is large.
    /// </summary>
    private static CEffectDefine.EFFECT_ENUM DustOf(int cells) =>
        cells <= 3 ? FURNITURE_SMALL : cells <= 14 ? FURNITURE_MEDIUM : FURNITURE_LARGE;

    /// <summary>
    /// Returns null when there is no dialog, and then leaves the camera and the state alone, so a
    /// caller can just return.
    /// </summary>
    private UIWindowDialog02Controller? OpenDialog()
    {
        if (UIManager.Open<UIWindowDialog02Manager>()?.GetWindowDialog02Controller() is not { } dialog) return null;
        mCameraController?.SetCameraMoveMode(false);
        mStateManager.SetNextState(LAYOUT_OBJ_PLACEMENT_STATE.WAITING_UI);
        return dialog;
    }

    private void GoOn(LAYOUT_OBJ_PLACEMENT_STATE state)
    {
        mCameraController?.SetCameraMoveMode(true);
        mStateManager.SetNextState(state);
    }

    /// <summary>
    /// Puts down one entry and, for a row, lifts a new copy in its place in the list. Without a
    /// next piece it ends with the idle buttons.
    /// </summary>
    private void DecideLayoutObjectSub(int index)
    {
        var selected = mListSelectingData[index];
        var data = selected.layoutData;
        if (data.layoutObject is null || selected.floorDest is not { } floor) return;
        int id = data.layoutObjectId, floor_id = ToFloorId(floor.Name);
        var size = CLayoutObjectData.GetData(id);
        // Comes before FindNext, so that the cells of the piece just put down already count as
        // taken in the search.
        Replace(selected, floor, floor_id);
        if (mIsPlace) RaiseDust(data.layoutObject, DustOf(size.mSizeX * size.mSizeZ));
        // A row goes on only for a single piece fresh from the store, put on the floor, of a kind
        // marked as continuous, and with at least one more left.
        bool hasMore = mIsPlace && mListSelectingData.Count == 1 && !IsWall(floor_id) && size.mContinuously
            && mPlayerDataManager.GetLayoutObjectNumNotIncludedPlaced(id, data.layoutObjectColor) != 0;
        int next = hasMore ? FindNext(size, ToFloorXZ(floor_id), MapOf(selected.isChip)) : -1;
        UnselectLayoutObject(index);
        if (next < 0 || Place(id, data.layoutObjectColor, next) is not { } copy)
        {
            SetIdleButtons();
            return;
        }
        // Counted as placed only once the copy exists; if Place fails, the method has already
        // returned and the player's stock is unchanged.
        mPlayerDataManager.PlaceLayoutObject(id, data.layoutObjectColor, 1);
        mLayoutObjectUtility.SetChildrenRenderingOrder(copy, 0);
        SelectLayoutObject(copy, index, true, id, 0, data.layoutObjectColor);
        mPreMoveFloorPos = ToFloorXZ(next);
        mPushInstanceId = copy.Id;
    }

    /// <summary>The free place beside a piece where the next one in the row goes; -1 if there is none.</summary>
    private static int FindNext(in CLayoutObjectData.SLayoutObjectData size, FloorVector at, Dictionary<int, LayoutData> map)
    {
        // Steps by the piece's own size, so that neighbours touch without overlapping. A piece 2
        // wide and 1 deep at (50, 50) tries (52, 50), (50, 51), (48, 50) and (50, 49), and the
        // first free one wins.
        ReadOnlySpan<FloorVector> ways = [new(size.mSizeX, 0), new(0, size.mSizeZ), new(-size.mSizeX, 0), new(0, -size.mSizeZ)];
        foreach (var way in ways)
        {
            if (IsFree(new(at + way, size.mSizeX, size.mSizeZ), map)) return ToFloorId(at + way);
        }
        return -1;
    }

    /// <summary>
    /// Needs the cell the object was lifted from; without it, or without a scene object, the entry
    /// is skipped.
    /// </summary>
    private void ReturnLayoutObjectSub(int index)
    {
        var selected = mListSelectingData[index];
        if (selected.layoutData.layoutObject is not { } layout_obj || selected.floor is not { } floor) return;
        mLayoutObjectUtility.SetRotate(layout_obj, selected.layoutData.layoutObjectId, selected.rotOrigin);
        // Restored before Replace, which works out the cells to fill from this rotation; the one
        // chosen while carrying could fill the wrong cells.
        selected.layoutData.layoutObjectRot = selected.rotOrigin;
        selected.floorDest = floor;
        mListSelectingData[index] = selected;
        Replace(selected, floor, ToFloorId(floor.Name));
        UnselectLayoutObject(index);
    }

    private void RemoveLayoutObjectSub(LayoutData data)
    {
        // The piece goes back into the count even if its entry has no scene object.
        mPlayerDataManager.PutAwayLayoutObject(data.layoutObjectId, data.layoutObjectColor, 1);
        if (data.layoutObject is null) return;
        CheckStopSound(data.layoutObject.Id);
        // Destroys the holder that Place made, and the object goes with it.
        data.layoutObject.Parent!.Destroy();
    }

    /// <summary>Enters a lifted object into the layout at a cell.</summary>
    private void Replace(SelectingData selecting_data, SceneObject dest_floor, int dest_floor_id)
    {
        var data = selecting_data.layoutData;
        if (data.layoutObject is not { } layout_obj) return;
        MoveTo(layout_obj, dest_floor);
        var place = ToFloorXZ(dest_floor_id);
        mLayoutObjectHanging.WallCheck(data, place, default);
        mPushInstanceId = layout_obj.Id;
        // Keeps the tag in step with the move, because AnchorOf trusts it before it looks for the
        // nearest cell.
        if (layout_obj.GetBelow<TownObjectData>() is { } tag) tag.mFloorId = dest_floor_id;
        var map = MapOf(selecting_data.isChip);
        var area = Footprint.Of(data.layoutObjectId, data.layoutObjectRot, place);
        // The first cell of the footprint is the anchor and alone holds the piece's id and
        // rotation; the others are only marked as filled. A piece of 2 by 2 thus makes one anchor
        // and three filled cells, which share one scene object.
        for (int i = 0; i < area.Count; i++) map[ToFloorId(area[i])] = i == 0 ? data : new(LayoutData.FLOOR_FILLED, layout_obj);
        UpdateRenderingOrder();
    }

    /// <summary>Gives an object its usual looks again; its entry stays without it.</summary>
    private void UnselectLayoutObject(int index)
    {
        var selected = mListSelectingData[index];
        if (selected.layoutData.layoutObject is not { } layout_obj) return;
        mCustomIcon.ShowName(null);
        layout_obj.Parent?.Find(Panels)?.Destroy();
        Tint(layout_obj, Engine.Colour.White);
        mLayoutObjectUtility.SetLayerAll(layout_obj, DEFAULT_LAYER);
        // An entry without a scene object counts as done: DecideLayoutObject drops it, and the
        // other methods here pass over it.
        selected.layoutData.layoutObject = null;
        mListSelectingData[index] = selected;
    }

    /// <summary>Plays where the middle of the object meets the floor.</summary>
    private void RaiseDust(SceneObject layout_obj, CEffectDefine.EFFECT_ENUM dust)
    {
        if (EffectManager.Play(dust) is not { } effect || !mCameraController.Exists()) return;
        // The collider's centre is dropped to the object's own height and turned with it. With no
        // rotation, an object at (5, 0, 5) and a centre of (1, 0.8, 0) give (6, 0, 5).
        if (layout_obj.Get<BoxCollider>() is { Centre: var middle })
            effect.Position = layout_obj.Position + Vector3.Transform(middle with { Y = 0 }, layout_obj.Rotation);
    }
}
