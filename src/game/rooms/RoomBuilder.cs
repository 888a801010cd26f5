namespace Quorel;

/// <summary>Puts up a room's model and gives the layout engine its cells and the materials for its papers.</summary>
public static class RoomBuilder
{
    /// <param name="parent">What the room hangs under.</param>
    /// <param name="engine">Loses the objects of the room before.</param>
    /// <param name="floor_material">Part of the names of materials that take the floor paper.</param>
    /// <param name="wall_material">The same for the wallpaper.</param>
    /// <returns>The room, or none when one of its two templates isn't loaded.</returns>
    public static SceneObject? Build(
        SceneObject parent, LayoutObjectPlacement engine, string? room_path, string? cells_path,
        string? floor_material, string? wall_material, out SceneObject? floor_root)
    {
        floor_root = null;
        engine.RemoveObjects();
        if (ResourceLoader.GetDataAsSceneObject(room_path) is not { } room) return null;
        if (ResourceLoader.GetDataAsSceneObject(cells_path) is not { } cells) return null;
        var ground = Scene.Instantiate(room, parent);
        var (floor, wall) = (new List<Material>(), new List<Material>());
        foreach (var renderer in ground.GetAllBelow<MeshRenderer>(includeHidden: true))
        {
            foreach (var material in renderer.Materials)
            {
                if (material is null) continue;
                if (IsCalled(material, floor_material)) floor.Add(material);
                if (IsCalled(material, wall_material)) wall.Add(material);
            }
        }
        floor_root = Scene.Instantiate(cells, ground);
        engine.SetFloor(floor_root);
        engine.SetMaterialFloorAndWall(floor, wall);
        return ground;
    }

    private static bool IsCalled(Material material, string? part) =>
        !string.IsNullOrEmpty(part) && material.Name.Contains(part, StringComparison.Ordinal);
}
