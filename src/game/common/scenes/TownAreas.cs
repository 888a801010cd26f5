using static Quorel.CTownData;

namespace Quorel;

/// <summary>What the tables say of the town's areas, found on its ground.</summary>
internal static class TownAreas
{
    /// <summary>Where the camera stands when it shows an area; none where the area has no place of its own.</summary>
    public static SceneObject? FindCameraAnchor(SceneObject ground, in STownData area) =>
        area.mTownResourceId < 0 ? null : ground.Find(CTownResourceData.GetData(area.mTownResourceId).mCameraAnchorName);

    /// <summary>Whether arriving there opens a shop.</summary>
    public static bool IsShopArea(int town_id) => (TOWN_AREA)town_id is
        TOWN_AREA.CARPENTER or TOWN_AREA.FURNITURE or TOWN_AREA.ITEM or TOWN_AREA.LOTTERY or TOWN_AREA.COLOR;
}
