/*
 * Finds a place for an object, makes it there and tells which cell an object belongs to. A choice
 * from the store enters at PlaceLayoutObject, which waits if resources are still loading;
 * PlaceOnVacant then either changes a paper or asks GetPossibleFloorId for a cell, has Place make
 * the object and selects it as lifted. Place itself neither counts the piece nor enters it into
 * the layout, so callers do that. Each object sits in a holder of its own, and moving the object
 * means moving the holder.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.CLayoutObjectCategoryData;

namespace Quorel;

/// <content>Where an object may stand, and how it gets there.</content>
public sealed partial class LayoutObjectPlacement
{
    /// <summary>The middle of every room, which counts when the camera looks at a wall.</summary>
    private const int Middle = 5050;

    /// <summary>How steeply a room's camera looks down where none is set.</summary>
    private const float UsualPitch = 30;

    /// <summary>
    /// The piece and colour chosen while resources were still loading, kept for when the waiting is
    /// over.
    /// </summary>
    private int mLoadingLayoutObjectId;
    private int mLoadingColorNum;

    /// <summary>Makes an object at a cell; the layout stays as it is.</summary>
    /// <returns>None when there is no such cell or the object isn't loaded.</returns>
    public SceneObject? Place(int layout_obj_id, int color_num, int floor_id)
    {
        // Checked before anything is made, so that a missing cell leaves no stray object in the
        // scene.
        if (GetFloorAny(floor_id) is not { } floor) return null;
        float pitch = mCameraController.Exists() ? mCameraController.Object.LocalAngles.X : UsualPitch;
        if (mLayoutObjectUtility.InstantiateLayoutObject(layout_obj_id, color_num, pitch) is not { } layout_obj) return null;
        layout_obj.GetBelow<TownObjectData>()!.mFloorId = floor_id;
        // MoveTo shifts the parent, so the holder must be in place before it is called.
        var holder = SceneObject.Create("LayoutObject", Object);
        layout_obj.SetParent(holder);
        MoveTo(layout_obj, floor);
        mLayoutObjectGimmick.InitGimmick(layout_obj, layout_obj_id, GetFloor, mLayoutObjectUtility);
        mLayoutObjectHanging.WallCheck(new(layout_obj_id, layout_obj), ToFloorXZ(floor_id), default);
        return layout_obj;
    }

    /// <summary>The player has chosen something from the store: a paper is put up, an object hangs over the room's middle.</summary>
    public void PlaceLayoutObject(int layout_obj_id, int color_num)
    {
        // Nothing is placed or counted yet: the choice is noted, touches are switched off and the
        // state waits for the loading to end.
        if (!ResourceLoader.IsEndAll())
        {
            (mLoadingLayoutObjectId, mLoadingColorNum) = (layout_obj_id, color_num);
            TouchFunctions.SetRaycastEnable(false);
            mStateManager.SetNextState(LAYOUT_OBJ_PLACEMENT_STATE.WAITING_LOAD_PLACE);
            return;
        }
        if (mFloorRoot.Exists()) mFloorRoot.IsActive = true;
        // There are three outcomes: an object, which then floats; true without an object, when a
        // paper was changed and only needs storing; and false, when the player is told that it
        // failed.
        bool isDone = PlaceOnVacant(layout_obj_id, color_num, out _, out _, out var layout_obj);
        if (layout_obj is not null)
        {
            mPushInstanceId = layout_obj.Id;
            // Marks the piece as fresh from the store; DecideLayoutObjectSub raises dust and goes
            // on with a row only for such pieces.
            mIsPlace = true;
            mStateManager.SetNextState(LAYOUT_OBJ_PLACEMENT_STATE.FLOATING);
        }
        else
        {
            if (isDone) StoreLayout();
            else UIManager.Open<UIInformationManager>()?.GetInformationController().SetMessage(Words(UI_TEXT_INFORMATION_CUSTOM_FAILED));
            mStateManager.SetNextState(LAYOUT_OBJ_PLACEMENT_STATE.NON_SELECTING);
        }
        SoundManager.PlaySE(COMMON_SE_CUSTOM_PUT);
    }

    /// <returns>False when there is no room for it.</returns>
    public bool PlaceOnVacant(int layout_obj_id, int color_num, out int floor_id, out int rot_num, out SceneObject? layout_obj)
    {
        (floor_id, rot_num, layout_obj) = (-1, 0, null);
        // Papers cover the whole room and need no cell, so they are done here and leave floor_id
        // at -1 and layout_obj at null.
        switch ((LAYOUT_OBJ_CATEGORY)CLayoutObjectData.GetData(layout_obj_id).mObjectCategory)
        {
            case LAYOUT_OBJ_CATEGORY.WALL_PAPER:
                ChangePaper(ref mWallPaper, mListMaterialWall, new(layout_obj_id, color_num));
                return true;
            case LAYOUT_OBJ_CATEGORY.FLOOR_PAPER:
                ChangePaper(ref mFloorPaper, mListMaterialFloor, new(layout_obj_id, color_num));
                return true;
        }
        GetPossibleFloorId(layout_obj_id, out floor_id, out rot_num);
        if (floor_id < 0) return false;
        layout_obj = Place(layout_obj_id, color_num, floor_id);
        if (layout_obj is null) return false;
        // Counted only after both the search and Place have succeeded, so a failure takes nothing
        // from the store.
        mPlayerDataManager.PlaceLayoutObject(layout_obj_id, color_num, 1);
        mLayoutObjectUtility.SetChildrenRenderingOrder(layout_obj, 0);
        // Objects on a wall aren't turned, even if the search swapped width and depth to make them
        // fit.
        if (IsWall(floor_id)) rot_num = 0;
        if (rot_num != 0) mLayoutObjectUtility.SetRotate(layout_obj, layout_obj_id, rot_num);
        SelectLayoutObject(layout_obj, 0, true, layout_obj_id, rot_num, color_num);
        mPreMoveFloorPos = ToFloorXZ(floor_id);
        // Lets the neighbours join up with the piece while it is still only lifted and not in the
        // layout.
        if (mListSelectingData is [var selected, ..]) mLayoutObjectConnect.UpdateConnect(mDictionaryFloorLayout, selected, false);
        return true;
    }

    /// <summary>Finds the free place nearest to the middle of the view.</summary>
    /// <param name="possible_floor_id">The anchor's cell, -1 if there is none.</param>
    /// <param name="rot_num">1 if the object fits only when it is turned.</param>
    public void GetPossibleFloorId(int layout_obj_id, out int possible_floor_id, out int rot_num)
    {
        var data = CLayoutObjectData.GetData(layout_obj_id);
        var map = MapOf(IsChip(layout_obj_id));
        bool isHanging = mLayoutObjectUtility.IsHanging(layout_obj_id), canStand = mLayoutObjectUtility.IsPlaceFloor(layout_obj_id);
        // Holds the vacant cells of a suitable kind: wall cells only for what hangs, floor cells
        // only for what can stand. A piece that only stands therefore can't reach onto a wall.
        var free = new HashSet<int>();
        foreach (int floor_id in mDictionaryFloor.Keys)
        {
            bool isFree = map.TryGetValue(floor_id, out var on) && on.layoutObjectId == LayoutData.FLOOR_VACANT;
            if (isFree && (IsWall(floor_id) ? isHanging : canStand)) free.Add(floor_id);
        }
        int centre = GetViewCentre();
        // Sorted once for both tries, so the first cell that fits is also the nearest.
        int[] nearest = [.. free.OrderBy(c => GetFloorsDistance(centre, c))];
        rot_num = 0;
        possible_floor_id = Fit(data.mSizeX, data.mSizeZ);
        // Turning a square piece changes nothing, so there is no second try. A piece of 3 by 1 is
        // first tried 3 wide and 1 deep over all cells, then 1 wide and 3 deep; a nearer turned
        // place doesn't beat a farther unturned one.
        if (possible_floor_id >= 0 || data.mSizeX == data.mSizeZ) return;
        possible_floor_id = Fit(data.mSizeZ, data.mSizeX);
        if (possible_floor_id >= 0) rot_num = 1;

        int Fit(int width, int depth)
        {
            foreach (int floor_id in nearest)
            {
                if (IsFree(new(ToFloorXZ(floor_id), width, depth))) return floor_id;
            }
            return -1;
        }

        // Looks only in the set built above, so a cell outside the room fails just as a taken one
        // does.
        bool IsFree(Footprint area)
        {
            for (int i = 0; i < area.Count; i++)
            {
                if (!free.Contains(ToFloorId(area[i]))) return false;
            }
            return true;
        }
    }

    /// <summary>Whether a placed object lies under one of those that the player carries.</summary>
    public bool IsOverlaped(SceneObject hit_object)
    {
        if (mListSelectingData.Count == 0) return false;
        int anchor = AnchorOf(hit_object);
        bool isChip = mLayoutObjectUtility.IsFloorChip(hit_object);
        // The two maps are kept apart, so a chip and a piece of furniture may share a cell; only
        // objects of the same kind are compared.
        if (!MapOf(isChip).TryGetValue(anchor, out var hit)) return false;
        var below = Footprint.OnFloor(hit.layoutObjectId, hit.layoutObjectRot, ToFloorXZ(anchor));
        foreach (var selected in mListSelectingData)
        {
            if (selected.floorDest is null || IsChip(selected.layoutData.layoutObjectId) != isChip) continue;
            var (id, rot) = (selected.layoutData.layoutObjectId, selected.layoutData.layoutObjectRot);
            // Carried objects count where they are now, at their destination, and not where they
            // were lifted. One shared cell is enough.
            if (below.Meets(Footprint.OnFloor(id, rot, ToFloorXZ(selected.floorDest.Name)))) return true;
        }
        return false;
    }

    /// <summary>The cell for furniture that is nearest to an object's holder.</summary>
    public void SearchNearestFloor(SceneObject layout_obj_holder, out SceneObject? nearest_floor)
    {
        // Takes off the offset that MoveTo adds, so that the distance is zero for an object
        // standing exactly on its cell. The result is null if the room has no cells.
        var place = layout_obj_holder.Position - LayoutObjectUtility.PLACE_FLOOR_OFFSET;
        nearest_floor = mDictionaryFloor.Values.MinBy(f => Vector3.DistanceSquared(f.Position, place));
    }

    /// <summary>
    /// The object must already have a holder.
    /// </summary>
    private static void MoveTo(SceneObject layout_obj, SceneObject floor) =>
        layout_obj.Parent!.Position = floor.Position + LayoutObjectUtility.PLACE_FLOOR_OFFSET;

    /// <summary>
    /// Follows a ray through the middle of the screen, at (960, 540) on a screen of 1920 by 1080.
    /// Without a camera, without a hit or with a wall in view, the room's middle is used instead.
    /// </summary>
    private static int GetViewCentre()
    {
        if (Camera.Main is not { } camera) return Middle;
        var ray = camera.RayThrough(new(Screen.Width / 2f, Screen.Height / 2f));
        return Rays.Cast(ray, out var hit, layerMask: FLOOR_LAYER_MASK) && ToFloorId(hit.Object.Name) is var cell && !IsWall(cell)
            ? cell : Middle;
    }

    /// <summary>The cell of an object's anchor.</summary>
    private int AnchorOf(SceneObject layout_obj)
    {
        // The tag is exact because Place and Replace both write it; the nearest cell is only a
        // substitute for objects without one. -1 means that no cell was found.
        if (layout_obj.GetBelow<TownObjectData>() is { } tag) return tag.mFloorId;
        SearchNearestFloor(layout_obj.Parent!, out var floor);
        return floor is null ? -1 : ToFloorId(floor.Name);
    }

    private void ChangePaper(ref Paper paper, List<Material> materials, Paper chosen)
    {
        // Without materials there is nothing to paper, and the store's counts must then stay as
        // they are too.
        if (materials.Count == 0) return;
        mPlayerDataManager.PlaceLayoutObject(chosen.Id, chosen.Color, 1);
        // Needs the old paper, so the field is overwritten only at the end. Choosing the same
        // paper again takes one and gives one back.
        mPlayerDataManager.PutAwayLayoutObject(paper.Id, paper.Color, 1);
        HangPaper(chosen, materials);
        paper = chosen;
    }
}
