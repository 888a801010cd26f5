using static Quorel.DefineResource;

namespace Quorel;

/// <summary>What the helpers for models of all kinds have in common: a template, and action files that belong to it.</summary>
internal static class ModelResources
{
    public static void Load(string? model, List<string?> actions, RESOURCE_CATEGORY category = RESOURCE_CATEGORY.TEMP)
    {
        ResourceLoader.Load(model, category);
        LoadActions(actions, category);
    }

    public static void LoadActions(List<string?> actions, RESOURCE_CATEGORY category)
    {
        foreach (string? path in actions)
        {
            if (path is not null) ActionManager.Load(path, category);
        }
    }

    /// <summary>The files of a row of actions, which begin at a model's own index.</summary>
    public static List<string?> ActionPaths(int start, int count, Func<int, string?> pathOf)
    {
        var paths = new List<string?>(count);
        for (int action = 0; action < count; action++) paths.Add(pathOf(start + action));
        return paths;
    }

    /// <summary>The actions behind the paths; none where one isn't loaded.</summary>
    public static List<ActionTimeData?> Actions(List<string?> paths) =>
        paths.ConvertAll(static path => path is null ? null : ActionManager.GetData(path));
}
