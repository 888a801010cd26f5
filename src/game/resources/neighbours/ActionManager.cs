/*
 * Passes loads on to ResourceLoader and keeps no state of its own: GetData gives null and
 * IsLoadEnd true whatever was loaded before.
 */
using static Quorel.DefineResource;

namespace Quorel.Borrowed;

/// <summary>A recorded movement.</summary>
public class ActionTimeData;

/// <summary>The cache of action files.</summary>
public static class ActionManager
{
    /// <summary>
    /// Named from the global namespace, so that no ResourceLoader inside Quorel.Borrowed can be
    /// picked instead.
    /// </summary>
    public static void Load(string path, RESOURCE_CATEGORY category = RESOURCE_CATEGORY.TEMP) =>
        global::Quorel.ResourceLoader.Load(path, category);

    public static ActionTimeData? GetData(string path) => null;

    public static bool IsLoadEnd() => true;

    public static void ReleaseByCategory(RESOURCE_CATEGORY category) { }

    public static void CheckOldTempResource() { }
}
