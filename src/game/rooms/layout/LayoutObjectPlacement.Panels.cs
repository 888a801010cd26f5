/*
 * Sets the drawing order, lays and colours the marks under lifted objects, and empties cells of
 * the layout. SetPanels is the way in for the marks: it makes them on the first call and moves
 * them on later ones, testing the cells as it goes, and then tints object and marks alike.
 * Emptying works on the two layout maps, one for chips and one for everything else, and writes
 * vacant entries without removing keys, since a cell without an entry doesn't count as free.
 */
using static Quorel.LayoutObjectUtility;

namespace Quorel;

/// <content>The drawing order, the marks that show whether something may be put down, and emptying cells.</content>
public sealed partial class LayoutObjectPlacement
{
    /// <summary>
    /// Name of the child that holds the marks; SetPanels, TintPlaceable and UnselectLayoutObject
    /// find it by this name below the object's holder.
    /// </summary>
    private const string Panels = "Panels";

    /// <summary>
    /// Shared by all marks. Half a side is 0.24, so a mark measures 0.48 across.
    /// </summary>
    private static readonly Mesh panel = MakePanel(0.24f);

    private Material? mMaterialPanelValid;
    private Material? mMaterialPanelInvalid;

    /// <summary>Gives every object its place in the drawing order; what lies on the floor comes first.</summary>
    public void UpdateRenderingOrder()
    {
        foreach (var (floor_id, data) in mDictionaryFloorLayout)
        {
            // Filled cells point to the same object as their anchor; without this test they would
            // overwrite its order with one worked out from the wrong cell.
            if (!data.IsAnchor || data.layoutObject is null) continue;
            var size = CLayoutObjectData.GetData(data.layoutObjectId);
            int order = GetRenderingOrderInFloorId(floor_id, size.mSizeX, size.mSizeZ);
            mLayoutObjectUtility.SetChildrenRenderingOrder(data.layoutObject, order);
        }
        foreach (var data in mDictionaryFloorLayoutChip.Values)
        {
            if (data.IsAnchor && data.layoutObject is not null)
                mLayoutObjectUtility.SetChildrenRenderingOrder(data.layoutObject, 0);
        }
    }

    /// <summary>Lays marks under a lifted object, or moves them with it, and colours both.</summary>
    /// <returns>Whether it may be put down there.</returns>
    public bool SetPanels(SelectingData selectingData)
    {
        // An object without a holder or a destination can't be put down, so the answer is false
        // and no colour changes.
        if (selectingData is not { layoutData.layoutObject: { Parent: { } holder } layout_obj, floorDest: { } floor })
            return false;
        var data = selectingData.layoutData;
        var area = Footprint.Of(data.layoutObjectId, data.layoutObjectRot, ToFloorXZ(floor.Name));
        bool isFree = true;
        // Only moved marks test the cells. On the first call the marks are just made and the
        // answer stays true.
        if (holder.Find(Panels) is { } panels) isFree = MovePanels(panels, area, floor, MapOf(selectingData.isChip));
        else MakePanels(holder, area, selectingData.isChip);
        // Comes after the marks are made, because MakePanels gives them no material; they get it
        // here.
        TintPlaceable(layout_obj, isFree);
        return isFree;
    }

    /// <summary>
    /// Takes the anchor's cell. For a vacant or filled cell, or one without an entry, nothing
    /// happens.
    /// </summary>
    public void ClearLayout(int floor_id) => ClearCells(mDictionaryFloorLayout, floor_id);

    public void ClearLayoutChip(int floor_id) => ClearCells(mDictionaryFloorLayoutChip, floor_id);

    /// <summary>Puts everything back into the player's store; the papers stay.</summary>
    public void ResetLayout()
    {
        foreach (bool isChip in (ReadOnlySpan<bool>)[false, true])
        {
            var map = MapOf(isChip);
            // Goes through a copy of the keys, because the loop writes to the map.
            foreach (int floor_id in map.Keys.ToArray())
            {
                // Only anchors are counted, so a piece of 2 by 2 goes back once and not four
                // times.
                if (map[floor_id] is { IsAnchor: true } data) PutAway(data.layoutObjectId, data.layoutObjectColor);
                map[floor_id] = Vacant;
            }
        }
        RemoveObjects();
        mLayoutObjectConnect.Reset();
    }

    private static void ClearCells(Dictionary<int, LayoutData> map, int floor_id)
    {
        if (!map.TryGetValue(floor_id, out var data) || !data.IsAnchor) return;
        // Worked out before the loop, whose first step overwrites the anchor's entry with its id
        // and rotation.
        var area = Footprint.Of(data.layoutObjectId, data.layoutObjectRot, ToFloorXZ(floor_id));
        for (int i = 0; i < area.Count; i++) map[ToFloorId(area[i])] = Vacant;
    }

    /// <summary>
    /// Borrows the material from a short-lived copy of the template, destroyed once the material is
    /// taken. Null if the template isn't there or has no renderer.
    /// </summary>
    private static Material? MaterialOf(string template_path)
    {
        if (ResourceLoader.GetDataAsSceneObject(template_path) is not { } template) return null;
        var sample = Scene.Instantiate(template);
        var material = sample.GetBelow<MeshRenderer>()?.Material;
        sample.Destroy();
        return material;
    }

    /// <summary>A square on the ground, a little smaller than a cell.</summary>
    private static Mesh MakePanel(float half)
    {
        // Takes -1 or 1 for each side, which gives positions of -half or half and texture
        // coordinates of 0 or 1.
        MeshVertex Corner(float x, float z) => new()
        {
            Position = new(x * half, 0, z * half),
            Normal = Vector3.UnitY,
            UV = new((x + 1) / 2, (z + 1) / 2),
            Colour = uint.MaxValue,
        };
        // Two triangles that share the diagonal from corner 0 to corner 2.
        return new("Panel", [Corner(-1, -1), Corner(-1, 1), Corner(1, 1), Corner(1, -1)], [0, 1, 2, 0, 2, 3]);
    }

    private void MakePanels(SceneObject holder, Footprint area, bool isChip)
    {
        var panels = SceneObject.Create(Panels, holder);
        for (int i = 0; i < area.Count; i++)
        {
            // Cells outside the room get no mark, so there can be fewer marks than cells.
            if (GetFloor(ToFloorId(area[i])) is not { } floor) continue;
            var mark = SceneObject.Create("Panel", panels);
            var renderer = mark.Add<MeshRenderer>();
            renderer.Mesh = panel;
            if (isChip)
            {
                // What covers the floor would hide a mark below it.
                mark.Layer = FRONT_OBJ_LAYER;
                renderer.SortingOrder = 1;
            }
            Lay(mark, floor);
        }
    }

    private bool MovePanels(SceneObject panels, Footprint area, SceneObject anchor, Dictionary<int, LayoutData> map)
    {
        bool isFree = true;
        int next = 0;
        for (int i = 0; i < area.Count && next < panels.Children.Count; i++)
        {
            int floor_id = ToFloorId(area[i]);
            var floor = GetFloor(floor_id);
            // One missing or taken cell is enough for a no, but the loop runs on so that the
            // remaining marks still move along.
            isFree &= floor is not null && IsVacant(map, floor_id);
            // Over a cell that isn't in use the mark lies there all the same; where there is no
            // cell at all, it goes to the anchor.
            Lay(panels.Children[next++], floor ?? GetFloorDisuse(floor_id) ?? anchor);
        }
        return isFree;
    }

    private static void Lay(SceneObject mark, SceneObject floor)
    {
        // Takes over the cell's rotation as well, so that a mark lies flat against whatever the
        // cell faces.
        mark.Position = floor.Position + PANEL_ADJUST;
        mark.Rotation = floor.Rotation;
    }

    private static bool IsVacant(Dictionary<int, LayoutData> map, int floor_id) =>
        map.TryGetValue(floor_id, out var on) && on.layoutObjectId == LayoutData.FLOOR_VACANT;

    /// <summary>Shows on a lifted object and its marks whether it may be put down.</summary>
    private void TintPlaceable(SceneObject layout_obj, bool isFree)
    {
        Tint(layout_obj, isFree ? Engine.Colour.White : INVALID_COLOR);
        if (layout_obj.Parent?.Find(Panels) is not { } panels) return;
        foreach (var mark in panels.Children)
        {
            if (mark.Get<MeshRenderer>() is { } renderer)
                renderer.SharedMaterials = [isFree ? mMaterialPanelValid : mMaterialPanelInvalid];
        }
    }

    private static void Tint(SceneObject layout_obj, Colour colour)
    {
        // Hidden parts are tinted too, or they would show an old colour once they appear.
        foreach (var renderer in layout_obj.GetAllBelow<MeshRenderer>(includeHidden: true))
        {
            foreach (var material in renderer.Materials)
            {
                if (material is not null) material.Colour = colour;
            }
        }
    }
}
