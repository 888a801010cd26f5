using static Quorel.LayoutObjectPlacement;

namespace Quorel;

/// <summary>
/// Lets fences join up. A fence looks at the cells to its left and right, at x + 1 and z - 1, and shows a piece towards each that
/// holds another one.
/// </summary>
public sealed class LayoutObjectConnect
{
    private readonly Dictionary<int, FENCE_STATE> mDictionaryFenceState = [];
    private readonly List<int> fences = [];
    private LayoutObjectUtility? mLayoutObjectUtility;

    /// <summary>Towards which neighbours a fence leads.</summary>
    [Flags]
    public enum FENCE_STATE : byte
    {
        SINGLE = 0,
        Z = 1,
        X = 4,
        XZ = X | Z,
    }

    public void Initialize(LayoutObjectUtility layout_obj_utility)
    {
        mDictionaryFenceState.Clear();
        mLayoutObjectUtility = layout_obj_utility;
    }

    /// <summary>Forgets what the fences show, so that the next update sets them all.</summary>
    public void Reset() => mDictionaryFenceState.Clear();

    /// <param name="dictionary">What stands in the room.</param>
    /// <param name="selectingData">What the player carries; a fence among it stands alone until it is put down.</param>
    /// <param name="apply_layout_dictionary">Whether it has been put down.</param>
    public void UpdateConnect(Dictionary<int, LayoutData> dictionary, SelectingData selectingData, bool apply_layout_dictionary)
    {
        fences.Clear();
        foreach (var (floor_id, data) in dictionary)
        {
            if (IsFence(data)) fences.Add(floor_id);
            else mDictionaryFenceState.Remove(floor_id);
        }
        foreach (int floor_id in fences)
        {
            var state = (fences.Contains(GetOffsetFloorId(floor_id, 1, 0)) ? FENCE_STATE.X : FENCE_STATE.SINGLE)
                | (fences.Contains(GetOffsetFloorId(floor_id, 0, -1)) ? FENCE_STATE.Z : FENCE_STATE.SINGLE);
            var fence = dictionary[floor_id].layoutObject;
            if (!mDictionaryFenceState.TryGetValue(floor_id, out var shown) || shown != state) ChangeResource(fence, state);
            mDictionaryFenceState[floor_id] = state;
            if (fence?.GetBelow<MeshRenderer>() is { } renderer) renderer.Enabled = true;
        }
        if (!apply_layout_dictionary && selectingData.layoutData.layoutObject is { } carried && IsFence(selectingData.layoutData))
            ChangeResource(carried, FENCE_STATE.SINGLE);
    }

    public void ChangeResource(SceneObject? layout_obj, FENCE_STATE state)
    {
        if (layout_obj is not null)
            mLayoutObjectUtility?.SetConnect(layout_obj, state.HasFlag(FENCE_STATE.X), state.HasFlag(FENCE_STATE.Z));
    }

    private static bool IsFence(LayoutData data) =>
        data.IsAnchor && LayoutObjectUtility.IsCategory(data.layoutObjectId, CLayoutObjectCategoryData.LAYOUT_OBJ_CATEGORY.FENCE);
}
