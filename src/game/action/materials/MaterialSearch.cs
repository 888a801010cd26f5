namespace Quorel;

/// <summary>Finds the materials that components on models animate.</summary>
internal static class MaterialSearch
{
    /// <summary>A material of the object's own renderer.</summary>
    /// <param name="complaint">Written into the log when there is no material of that number.</param>
    public static Material? ByNumber(SceneObject item, int number, string complaint)
    {
        var materials = item.Get<MeshRenderer>()?.Materials ?? [];
        if (number >= 0 && number < materials.Length) return materials[number];
        SystemLog.OutputLogError(complaint);
        return null;
    }

    /// <summary>The first material of the first renderer at or below the object whose name contains a text.</summary>
    public static Material? ByName(SceneObject item, string part)
    {
        var materials = item.GetBelow<MeshRenderer>()?.Materials ?? [];
        return Array.Find(materials, m => m?.Name.Contains(part, StringComparison.Ordinal) ?? false);
    }
}
